import { randomUUID } from 'node:crypto';
import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';
import type { UploadedFile } from '../../src/service/files/uploadFile';
import { picture } from '../core/pictures';
import { Refusal, type OpenCall, type Routes } from '../core/routes';
import { fileHeaders, typeOf } from '../core/web';
import { seed } from '../core/world';

interface StoredFile {
  name: string;
  type: string;
  bytes: Uint8Array<ArrayBuffer>;
}

/** What users uploaded, by its server path. */
const uploads = seed('uploads', () => new Map<string, StoredFile>());

const largest = 100 * 1024 * 1024;

async function keep({ c, world }: OpenCall) {
  const { file: parts } = await c.req.parseBody({ all: true });
  const files = [parts ?? []].flat().filter((part) => part instanceof File);
  if (!files.length) throw new Refusal('请选择要上传的文件');
  if (files.some((file) => file.size > largest)) throw new Refusal('文件大小超出限制', 413);
  return Promise.all(
    files.map(async (file) => {
      const extension = /\.\w{1,8}$/.exec(file.name)?.[0].toLowerCase() ?? '';
      const url = `/storage/upload/${randomUUID()}${extension}`;
      const bytes = new Uint8Array(await file.arrayBuffer());
      const type = typeOf(extension);
      uploads(world).set(url, { name: file.name, type, bytes });
      // Nothing here can draw a film's first picture: its own landscape stands for it.
      const still = type.startsWith('video/')
        ? { thumbnail: '', picture: `/storage/picture/${path.basename(url, extension)}.jpg` }
        : { thumbnail: url };
      return { url, ...still, size: file.size, originalName: file.name };
    }),
  );
}

/** The whole file, or the part that a player asked for. */
function answer({ c }: OpenCall, { bytes, type }: Pick<StoredFile, 'bytes' | 'type'>): Response {
  const headers = { ...fileHeaders(type), 'accept-ranges': 'bytes' };
  const range = /^bytes=(\d+)-(\d*)$/.exec(c.req.header('range') ?? '');
  if (!range) return c.body(bytes, 200, headers);
  const start = Number(range[1]);
  const end = Math.min(bytes.length - 1, range[2] ? Number(range[2]) : Infinity);
  if (start > end) return c.body(null, 416, { 'content-range': `bytes */${bytes.length}` });
  const part = { ...headers, 'content-range': `bytes ${start}-${end}/${bytes.length}` };
  return c.body(bytes.slice(start, end + 1), 206, part);
}

const images = path.resolve('src/images');

/** Uploads, and every picture that the sample data names: nothing is stored for those, they are drawn from their names. */
export function storage({ post, open }: Routes): void {
  for (const kind of ['record', 'avatar', 'cms']) {
    post<UploadedFile | undefined>(`/api/storage/${kind}`, async (call) => (await keep(call))[0]);
  }
  for (const kind of ['activity', 'redShare']) post<UploadedFile[]>(`/api/storage/${kind}`, keep);

  open.get('/storage/upload/:name', (call) => {
    // Thumbnails of uploads are the pictures themselves.
    const url = `/storage/upload/${call.param('name')}`.replace(/x(256|512)(?=\.\w+$)/, '');
    const file = uploads(call.world).get(url);
    if (!file) throw new Refusal('文件不存在', 404);
    return answer(call, file);
  });

  /** Any name is the same short film. */
  open.get('/storage/video/:name', (call) =>
    answer(call, { type: 'video/webm', bytes: new Uint8Array(readFileSync('server/files/sample.webm')) }),
  );

  /** The app's own icons in the customer's hands: "/storage/icon/mine-lodge.png". */
  open.get('/storage/icon/:name{[\\w-]+\\.png}', (call) => {
    const file = path.join(images, call.param('name').replace('-', '/').replace('.png', '@3x.png'));
    if (!existsSync(file)) throw new Refusal('文件不存在', 404);
    return answer(call, { type: 'image/png', bytes: new Uint8Array(readFileSync(file)) });
  });

  /** "/storage/picture/news-5.jpg" and its thumbnails "news-5x256.jpg" and "news-5x512.jpg". */
  open.get('/storage/:folder{picture|avatar}/:name{.+\\.(jpg|png)}', (call) => {
    const [, name = '', size] = /^(.*?)(?:x(256|512))?\.\w+$/.exec(call.param('name'))!;
    return answer(call, { type: 'image/png', bytes: new Uint8Array(picture(name, Number(size ?? 0))) });
  });
}
