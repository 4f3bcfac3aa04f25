import { startServer } from '../server/index.ts';
import { makeClock } from './clock.ts';
import { node } from './node.ts';
import { boot } from './standIn.ts';

export const bundle = process.env.BUNDLE ?? 'dist/android/index.android.bundle';

/** The build names the emulator's way to this machine. */
export const onServer = (url: string, { address }: { address: string }): string =>
  url.replace(/^http:\/\/10\.0\.2\.2:8090/, address);

/** A value that the page didn't have has become a word of the address. */
const saysNothing = /[/=](undefined|NaN)([/&?]|$)/;
/** Nobody looks at them here, and the server would paint each. */
const isPicture = /\/storage\/(picture|avatar)\//;

/** The first entries of the key-value store, made for the server's address. */
type Stored = (address: string) => Promise<Record<string, string>>;

/**
 * The bundle in the stand-in host, with a local server of its own. `timeless`: time passes as soon as nothing else is left
 * to do, and never while the server is asked.
 */
export async function phoneWithServer(stored?: Stored, { timeless = false } = {}) {
  const server = await startServer({ port: 0 });
  const entries = await stored?.(server.address);
  const send = globalThis.fetch;
  /** What the app has asked for. */
  const asked: { method: string; path: string }[] = [];
  /** What the server has no answer for. */
  const unknown = new Set<string>();
  /** `change` says what the app gets in the place of a reply's data. */
  const replies: { change?: (path: string, data: unknown) => unknown } = {};
  const received = (path: string, body: string) => {
    if (!replies.change || !body.startsWith('{')) return body;
    const reply = JSON.parse(body);
    return JSON.stringify({ ...reply, data: replies.change(path, reply.data) });
  };
  let open = 0;
  const clock = makeClock(setImmediate, () => open > 0);
  globalThis.fetch = async (input, options) => {
    const url = onServer(String(input), server);
    if (isPicture.test(url)) return new Response('');
    const path = new URL(url).pathname.replace(/^\/(dj|old)/, '');
    asked.push({ method: options?.method ?? 'GET', path });
    if (saysNothing.test(url)) phone.faults.push(`asks for ${url.replace(server.address, '')}`);
    open++;
    try {
      const reply = await send(url, options);
      const text = await reply.text();
      if (text.includes('没有这个接口：')) unknown.add(`The server doesn't know ${options?.method ?? 'GET'} ${path}`);
      const body = received(path, text);
      return Object.assign(reply, { text: async () => body });
    } finally {
      open--;
      clock.go();
    }
  };
  const phone = await boot(node(bundle), { stored: entries, ...(timeless && { clock }) });
  /** Steers the server, as `POST /dev/rule` does. */
  const dev = (name: string, body: object = {}) =>
    send(`${server.address}/dev/${name}`, { method: 'POST', body: JSON.stringify(body) });
  return { phone, asked, unknown, dev, replies };
}
