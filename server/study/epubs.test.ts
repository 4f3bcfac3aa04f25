import ePub from 'epubjs';
import JSZip from 'jszip';
import { startServer } from '../testing';

type Server = Awaited<ReturnType<typeof startServer>>;
let server: Server;
beforeAll(async () => void (server = await startServer({ port: 0 })));
afterAll(() => server.stop());

const ask = (name: string) => fetch(`${server.address}/dj/storage/book/${name}.epub`);

test.each([
  ['a long book', 'book-2', '', 120, 120],
  ['a book with pictures', 'book-3', '正文/', 8, 11],
])('%s opens, and its contents lead to pages that are there', async (_case, name, folder, chapters, sections) => {
  const reply = await ask(name);
  const bytes = await reply.arrayBuffer();
  expect(Number(reply.headers.get('content-length'))).toBe(bytes.byteLength);
  const book = ePub(bytes);
  await book.ready;
  expect(book.packaging.metadata.language).toBe('zh-CN');
  expect(await book.loaded.spine).toHaveLength(sections);

  const zip = await JSZip.loadAsync(bytes);
  const contents = await zip.file(`OEBPS/${folder}nav.xhtml`)!.async('string');
  const targets = [...contents.matchAll(/<a href="([^"#]+)/g)].map(([, target]) => `OEBPS/${folder}${target}`);
  expect(new Set(targets).size).toBe(chapters);
  expect(targets.filter((target) => !zip.file(target))).toEqual([]);
});

test('one book is damaged, one has no file', async () => {
  const broken = await ask('book-11');
  expect(broken.status).toBe(200);
  await expect(JSZip.loadAsync(await broken.arrayBuffer())).rejects.toThrow();
  expect((await ask('book-12')).status).toBe(404);
});
