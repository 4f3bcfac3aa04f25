// The photos of a post to send: through the app, and through the browser alone.
import { uploadMedia } from '../../src/container/interaction/compose/api';
import { getBaseConfig } from '../../src/core/environment';
import { localAddress } from '../../src/platform/web/localAddress';
import { uploadPictures } from '../../src/service/files/uploadPictures';
import { store } from '../../src/store/store';
import { takePhotos } from './photos';

/** As large as the picker makes them. */
const size = 600_000;

async function time(run: () => Promise<unknown>): Promise<number> {
  const began = performance.now();
  await run();
  return performance.now() - began;
}

type Held = { url: string }[];
/**
 * The keys are also the last part of the storage address that the bare upload posts to, so
 * renaming one changes that request too.
 */
const ways = {
  redShare: (held: Held) => uploadMedia(held, 'photo'),
  activity: (held: Held) =>
    uploadPictures(
      held.map(({ url }, place) => ({ path: url, fileName: `${place}.jpg` })),
      size,
    ),
};

async function measureUpload(way: keyof typeof ways, ownFirst: boolean): Promise<{ own: number; bare: number }> {
  // Nine photos of 600,000 bytes, 5.4 million in all. Both ways send these same photos, and making
  // them stays outside both clocks.
  const photos = takePhotos(9, size);
  const held = photos.map((photo) => ({ url: localAddress(photo, photo.name) }));
  const own = () => time(() => ways[way](held));
  const bare = () =>
    time(async () => {
      const body = new FormData();
      for (const photo of photos) body.append('file', photo);
      const headers = { Authorization: store.getState().token! };
      const reply = await fetch(`${getBaseConfig()}/api/storage/${way}`, { method: 'POST', headers, body });
      const { data } = await reply.json();
      // A reply with fewer entries than photos ends the run, since a partial upload would give a
      // time that cannot be compared.
      if (data.length !== photos.length) throw new Error('Photos were lost');
    });
  // Properties of an object literal are evaluated in order, so the two uploads never overlap, and
  // the first one written runs first. The caller chooses which that is.
  return ownFirst ? { own: await own(), bare: await bare() } : { bare: await bare(), own: await own() };
}

Object.assign(globalThis, { measureUpload });
