import type { FileServer } from './fileServer.types';

/** A service worker answers in the server's place; browsers allow it on localhost and over https only. */
export const fileServer: FileServer = {
  async start(_port, folder) {
    const script = `/bookFiles.js?folder=${encodeURIComponent(folder)}`;
    const registration = await navigator.serviceWorker.register(script, { scope: '/reader-files/' });
    const worker = registration.installing ?? registration.waiting ?? registration.active;
    if (worker && worker.state !== 'activated') {
      await new Promise<void>((resolve, reject) => {
        worker.addEventListener('statechange', () => {
          if (worker.state === 'activated') resolve();
          if (worker.state === 'redundant') reject(new Error('The service worker did not start'));
        });
      });
    }
    return `${window.location.origin}/reader-files`;
  },
  stop: async () => {},
};
