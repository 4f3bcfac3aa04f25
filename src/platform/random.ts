import { nativeModule } from './nativeModule';

const native = nativeModule<{ bytes(count: number): number[] }>('SecureRandom');

/** Random bytes that nobody can guess; the script engine has none of its own. */
export const randomBytes = (count: number): Uint8Array => Uint8Array.from(native.bytes(count));

// Cipher libraries look for the browser's source.
const scope = globalThis as { crypto?: { getRandomValues?: unknown } };
scope.crypto ??= {};
scope.crypto.getRandomValues ??= (target: ArrayBufferView) => {
  new Uint8Array(target.buffer, target.byteOffset, target.byteLength).set(randomBytes(target.byteLength));
  return target;
};
