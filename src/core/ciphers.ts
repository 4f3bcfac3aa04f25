import type Forge from 'node-forge';
import { randomBytes } from '../platform/random';

// The parts of the library are loaded when they are first needed, the large ones not before a password is sent.
const forge = (): typeof Forge => require('node-forge/lib/forge');
const aes = () => (require('node-forge/lib/aes'), forge());
const rsa = () => (require('node-forge/lib/rsa'), forge());
const sha1Part = () => (require('node-forge/lib/sha1'), forge());
const md5Part = () => (require('node-forge/lib/md5'), forge());

export interface AesKey {
  key: string;
  iv: string;
}

/** AES-128-CBC with PKCS #7 filling; base64 text of the cipher bytes alone. */
export function aesEncrypt(text: string, { key, iv }: AesKey): string {
  const { cipher, util } = aes();
  const run = cipher.createCipher('AES-CBC', key);
  run.start({ iv });
  run.update(util.createBuffer(text, 'utf8'));
  run.finish();
  return util.encode64(run.output.getBytes());
}

export function aesDecrypt(text: string, { key, iv }: AesKey): string {
  const { cipher, util } = aes();
  const run = cipher.createDecipher('AES-CBC', key);
  run.start({ iv });
  run.update(util.createBuffer(util.decode64(text)));
  if (!run.finish()) throw new Error('Not a cipher text of this key');
  return util.decodeUtf8(run.output.getBytes());
}

/** RSA with PKCS #1 v1.5 filling under the base64 body of a public key. */
export function rsaEncrypt(text: string, publicKey: string): string {
  const { asn1, pki, util } = rsa();
  const key = pki.publicKeyFromAsn1(asn1.fromDer(util.decode64(publicKey))) as Forge.pki.rsa.PublicKey;
  const bytes = util.encodeUtf8(text);
  if (bytes.length > Math.ceil(key.n.bitLength() / 8) - 11) throw new Error('内容过长，无法加密');
  return util.encode64(key.encrypt(bytes, 'RSAES-PKCS1-V1_5'));
}

export const md5 = (text: string): string => md5Part().md.md5.create().update(text, 'utf8').digest().toHex();

export const sha1 = (text: string): string => sha1Part().md.sha1.create().update(text, 'utf8').digest().toHex();

/** A version-4 UUID. */
export function uuid(): string {
  const bytes = randomBytes(16);
  bytes[6] = (bytes[6]! & 0x0f) | 0x40;
  bytes[8] = (bytes[8]! & 0x3f) | 0x80;
  const hex = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
  return hex.replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
}
