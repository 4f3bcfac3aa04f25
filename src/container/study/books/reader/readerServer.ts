import { fileServer } from '~/platform/fileServer';
import { booksFolder } from '../bookFiles';

const lowestPort = 6666;
const ports = 16666;
const mostRetries = 5;

/** The phone's own file server at one port; the reader's page and its book come from there. */
export class ReaderServer {
  constructor(private readonly port = lowestPort + Math.round(Math.random() * ports)) {}

  /** Answers its address, also when it serves already. */
  start = (): Promise<string> => fileServer.start(this.port, booksFolder);
  restart = (): Promise<string> => this.start();
  stop = (): Promise<void> => fileServer.stop();
  /** Whether it could be started or not. */
  kill = (): Promise<void> => this.stop().catch(() => {});
}

let current: ReaderServer | undefined;
/** For the whole run of the app. */
let retries = 0;

export const readerServer = {
  /** Makes one at a port of its own, which is the current one from now on. */
  createServer(): ReaderServer {
    current = new ReaderServer();
    return current;
  },
  startServer: (server: ReaderServer): Promise<string> => server.start(),
  /** Starts a new one in place of the last, and answers its address. */
  async getServer(): Promise<string> {
    for (;;) {
      await readerServer.clearServer();
      try {
        return await readerServer.startServer(readerServer.createServer());
      } catch (error) {
        if (retries >= mostRetries) throw error;
        retries += 1;
      }
    }
  },
  async restartServer(): Promise<string> {
    if (!current) throw new Error('no server');
    return current.restart();
  },
  async clearServer(): Promise<void> {
    const last = current;
    current = undefined;
    await last?.kill();
  },
};
