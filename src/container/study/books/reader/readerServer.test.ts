/*
 * Walks the server object through one run of the app: no server yet, ports taken, a start that
 * succeeds, a restart and a clearing. It is one single test because the current server and the
 * count of retries live in the module and carry over.
 */
import { fileServer } from '~/platform/fileServer';
import { readerServer } from './readerServer';

jest.mock('~/platform/files');
jest.mock('~/platform/fileServer', () => ({
  fileServer: { start: jest.fn(), stop: jest.fn(async () => {}) },
}));
const start = jest.mocked(fileServer.start);
const ports = () => start.mock.calls.map(([port]) => port);

test('a taken port is tried five times again in one run of the app, each time another', async () => {
  await expect(readerServer.restartServer()).rejects.toThrow('no server');
  start.mockRejectedValue(new Error('taken'));
  let drawn = 0;
  // Draws 0, 0.1, 0.2 and so on, which makes the ports 6666, 8333, 9999.
  jest.spyOn(Math, 'random').mockImplementation(() => (drawn++ % 10) / 10); // by chance two could be the same
  await expect(readerServer.getServer()).rejects.toThrow('taken');
  expect(new Set(ports()).size).toBe(6);
  expect(ports().every((port) => port >= 6666 && port <= 6666 + 16666)).toBe(true);
  // The five retries are used up and don't come back, so this call starts once and gives up: 1 + 5
  // + 1 = 7.
  await expect(readerServer.getServer()).rejects.toThrow('taken');
  expect(start).toHaveBeenCalledTimes(7);
  // All apps of the phone can fetch what is served: nothing but the books, and never the documents around them.
  expect(new Set(start.mock.calls.map(([, folder]) => folder))).toEqual(new Set(['/documents/books']));

  start.mockImplementation(async (port) => `http://127.0.0.1:${port}`);
  const address = await readerServer.getServer();
  expect(await readerServer.restartServer()).toBe(address);
  await readerServer.clearServer();
  await expect(readerServer.restartServer()).rejects.toThrow('no server');
});
