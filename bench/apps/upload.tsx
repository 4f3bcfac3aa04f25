// The app itself, and the photos of a post to send: through it, and through the browser alone.
import App from '../../src/app/App';
import { uploadMedia } from '../../src/container/interaction/compose/api';
import { getBaseConfig } from '../../src/core/environment';
import { localAddress } from '../../src/platform/web/localAddress';
import { uploadPictures } from '../../src/service/files/uploadPictures';
import { store } from '../../src/store/store';

/** As large as the picker makes them. */
function takePhoto(place: number): File {
  const bytes = new Uint8Array(600_000);
  for (let start = 0; start < bytes.length; start += 65536)
    crypto.getRandomValues(bytes.subarray(start, start + 65536));
  return new File([bytes], `${place}.jpg`, { type: 'image/jpeg' });
}

async function time(run: () => Promise<unknown>): Promise<number> {
  const began = performance.now();
  await run();
  return performance.now() - began;
}

const photos = Array.from({ length: 9 }, (_photo, place) => takePhoto(place));
const held = photos.map((photo) => ({ url: localAddress(photo, photo.name) }));

const ways = {
  redShare: () => uploadMedia(held, 'photo'),
  activity: () =>
    uploadPictures(
      held.map(({ url }, place) => ({ path: url, fileName: `${place}.jpg` })),
      600_000,
    ),
};

async function measureUpload(way: keyof typeof ways, ownFirst: boolean): Promise<{ own: number; bare: number }> {
  const own = () => time(ways[way]);
  const bare = () =>
    time(async () => {
      const body = new FormData();
      for (const photo of photos) body.append('file', photo);
      const headers = { Authorization: store.getState().token! };
      const reply = await fetch(`${getBaseConfig()}/api/storage/${way}`, { method: 'POST', headers, body });
      const { data } = await reply.json();
      if (data.length !== photos.length) throw new Error('Photos were lost');
    });
  return ownFirst ? { own: await own(), bare: await bare() } : { bare: await bare(), own: await own() };
}

Object.assign(window, { measureUpload });

export default App;
