import { startServer } from '../server/index.ts';
import { node } from './node.ts';
import { boot } from './standIn.ts';

export const bundle = process.env.BUNDLE ?? 'dist/android/index.android.bundle';

/** The build names the emulator's way to this machine. */
export const onServer = (url: string, { address }: { address: string }): string =>
  url.replace(/^http:\/\/10\.0\.2\.2:8090/, address);

/** A value that the page didn't have has become a word of the address. */
const saysNothing = /[/=](undefined|NaN)([/&?]|$)/;

/** The bundle in the stand-in host, with a local server of its own. `stored` is made for the server's address. */
export async function phoneWithServer(stored?: (address: string) => Promise<Record<string, string>>) {
  const server = await startServer({ port: 0 });
  const calls = { open: 0 };
  const send = globalThis.fetch;
  globalThis.fetch = async (input, options) => {
    calls.open++;
    if (saysNothing.test(String(input))) phone.faults.push(`asks for ${String(input)}`);
    try {
      return await send(onServer(String(input), server), options);
    } finally {
      calls.open--;
    }
  };
  const phone = await boot(node(bundle), { stored: await stored?.(server.address) });
  return { phone, server, calls };
}
