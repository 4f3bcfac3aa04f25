import { fileServer } from '../../../../platform/fileServer';

const lowestPort = 6666;
const ports = 16666;
const mostRetries = 5;

/** For the whole run of the app. */
let retries = 0;
let port: number | undefined;

/** The phone's own file server, from which the reader's page and its book come. */
export const readerServer = {
  /** Starts it at a port of its own and answers its address. */
  async getServer(): Promise<string> {
    for (;;) {
      await readerServer.clearServer();
      port = lowestPort + Math.round(Math.random() * ports);
      try {
        return await fileServer.start(port);
      } catch (error) {
        if (retries >= mostRetries) throw error;
        retries += 1;
      }
    }
  },
  async restartServer(): Promise<string> {
    if (port === undefined) throw new Error('no server');
    return fileServer.start(port);
  },
  async clearServer(): Promise<void> {
    if (port === undefined) return;
    port = undefined;
    await fileServer.stop().catch(() => {});
  },
};
