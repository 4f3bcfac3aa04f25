// Stands in for the phone's local file server: answers from a folder of src/platform/files.web.ts.
const scope = '/reader-files/';
/**
 * Comes from the query of the worker's own script address, so one worker serves one folder for as
 * long as it lives.
 */
const folder = new URL(self.location.href).searchParams.get('folder');

// With the claim below, a new worker takes over at once, pages already open included, without a
// reload.
self.addEventListener('install', () => self.skipWaiting());
self.addEventListener('activate', (event) => event.waitUntil(self.clients.claim()));

const read = (path) =>
  new Promise((resolve, reject) => {
    const opening = indexedDB.open('phone-files', 1);
    // Runs when the database doesn't exist yet; without the store, starting the transaction below
    // would throw.
    opening.onupgradeneeded = () => opening.result.createObjectStore('files');
    opening.onerror = () => reject(opening.error);
    opening.onsuccess = () => {
      const database = opening.result;
      const request = database.transaction('files').objectStore('files').get(path);
      request.onsuccess = () => resolve(request.result);
      request.onerror = () => reject(request.error);
      // Closing waits for the transaction that has begun, so the request still gets its answer.
      database.close();
    };
  });

async function answer(name) {
  const file = await read(`${folder}/${name}`);
  if (!file) return new Response('Not found', { status: 404 });
  const type = name.endsWith('.html') ? 'text/html; charset=utf-8' : 'application/octet-stream';
  return new Response(file.content, { headers: { 'content-type': type, 'cache-control': 'no-store' } });
}

self.addEventListener('fetch', (event) => {
  const { pathname, origin } = new URL(event.request.url);
  if (origin === self.location.origin && pathname.startsWith(scope)) {
    // For example, /reader-files/a%20b.html asks for the file named "a b.html" in the folder.
    event.respondWith(answer(decodeURIComponent(pathname.slice(scope.length))));
  }
});
