import { runInThisContext } from 'node:vm';
import { WebSocket } from 'ws';

// Jest's preset puts the phone's stand-ins for fetch and its kin into every test. They can carry no real server, so
// Node's own take their places.
const names = ['fetch', 'Headers', 'Request', 'Response', 'FormData', 'File', 'Blob', 'URL', 'URLSearchParams'];
const rest = ['AbortController', 'AbortSignal', 'ReadableStream', 'TextDecoder', 'TextEncoder'];
const node = runInThisContext('globalThis') as Record<string, unknown>;

for (const [name, value] of [...names, ...rest]
  .map((name) => [name, node[name]] as const)
  .concat([['WebSocket', WebSocket]])) {
  Object.defineProperty(globalThis, name, { value, configurable: true, writable: true });
}
