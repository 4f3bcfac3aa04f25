/*
 * Passes start and stop on to the host module FileServer; being async, both turn an error thrown
 * by the call into a rejected promise.
 */
import type { FileServer } from './fileServer.types';
import { nativeModule } from './nativeModule';

interface HostFileServer {
  start(port: number, folder: string): Promise<string>;
  stop(): Promise<void>;
}

const native = nativeModule<HostFileServer>('FileServer');

export const fileServer: FileServer = {
  start: async (port, folder) => native.start(port, folder),
  stop: async () => native.stop(),
};
