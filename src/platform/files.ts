/*
 * Passes file operations on to the host module Files and keeps the books for downloads. Each
 * download gets a number of its own, under which the host reports progress and can be told to
 * stop. The two folder paths are read once, when this code loads.
 */
import { NativeEventEmitter, NativeModules } from 'react-native';
import type { Downloaded, Files } from './files.types';
import { nativeModule } from './nativeModule';

interface HostFiles {
  exists(path: string): Promise<boolean>;
  makeDirectory(path: string): Promise<void>;
  list(path: string): Promise<{ name: string; path: string; isDirectory: boolean; size: number }[]>;
  readText(path: string): Promise<string>;
  writeText(path: string, text: string): Promise<void>;
  move(from: string, to: string): Promise<void>;
  remove(path: string): Promise<void>;
  download(jobId: number, from: string, to: string, headers: Record<string, string>): Promise<Downloaded>;
  stopDownload(jobId: number): void;
}

interface Progress {
  jobId: number;
  bytesWritten: number;
  contentLength: number;
}

const native = nativeModule<HostFiles>('Files');
/**
 * The fallback to an empty object keeps the two folder lookups below from throwing where the host
 * has no such constants.
 */
const folders = (NativeModules.Files?.getConstants?.() ?? {}) as {
  cachesDirectory?: string;
  documentsDirectory?: string;
};
let lastJob = 0;

// async, so that a missing host module fails the promise and not the caller
export const files: Files = {
  cachesDirectory: folders.cachesDirectory ?? '',
  documentsDirectory: folders.documentsDirectory ?? '',
  exists: async (path) => native.exists(path),
  makeDirectory: async (path) => native.makeDirectory(path),
  list: async (path) => native.list(path),
  readText: async (path) => native.readText(path),
  writeText: async (path, text) => native.writeText(path, text),
  move: async (from, to) => native.move(from, to),
  remove: async (path) => native.remove(path),
  download({ from, to, headers = {}, onProgress }) {
    const jobId = ++lastJob;
    // Listens before the transfer starts, so that no early step is missed; without onProgress
    // there is no listener at all.
    const progress =
      onProgress &&
      new NativeEventEmitter(NativeModules.Files).addListener('FilesDownloadProgress', (step: Progress) => {
        // The event is shared by all downloads, so steps of other jobs are passed over.
        if (step.jobId === jobId) onProgress(step.bytesWritten, step.contentLength);
      });
    const run = async () => {
      try {
        return await native.download(jobId, from, to, headers);
      } finally {
        // Runs after success and failure alike; otherwise the listener would outlive its transfer.
        progress?.remove();
      }
    };
    // The transfer starts right here, and the number is returned at once, so that the caller can
    // stop it while `done` is still open.
    return { jobId, done: run() };
  },
  stopDownload: (jobId) => native.stopDownload(jobId),
  // In an address "%", "#" and "?" mean something else than in the name of a file.
  uriOf: (path) => `file://${encodeURI(path).replace(/[#?]/g, encodeURIComponent)}`,
};
