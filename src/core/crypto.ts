import { files } from '../platform/files';
import { aesDecrypt, aesEncrypt, rsaEncrypt } from './ciphers';
import { getCidValue, setCidValue } from './customerValues';
import { getBaseConfig, getConfig } from './environment';
import { jsonRecord } from './jsonRecord';
import { failureText } from './request/failure';
import { settings } from './settings';

const keyName = 'gongYue';
const folder = `${files.cachesDirectory}/fileCache`;
const localCopy = `${folder}/public.json`;

/** Milliseconds; signing in and the home page wait for the key. */
const longestWait = 15_000;

/** Refusals for a moment: they don't say that there is no key. */
const passing = new Set([408, 429]);

const running = new Map<string, Promise<void>>();

/** Asks the customer's server for its key. Ends without one only when the server says that it has none. */
async function fetchKey(cid: string): Promise<void> {
  await files.makeDirectory(folder);
  const { jobId, done } = files.download({
    from: `${getBaseConfig()}/storage/public/public.json`,
    to: localCopy,
  });
  const limit = setTimeout(() => files.stopDownload(jobId), longestWait);
  const { statusCode } = await done.finally(() => clearTimeout(limit));
  if (statusCode >= 500 || passing.has(statusCode)) throw new Error(`${statusCode}:服务异常，请稍后重试`);
  if (statusCode >= 400) return;
  const answer = jsonRecord(await files.readText(localCopy).catch(() => ''));
  const key: unknown = answer && (answer.data ?? '');
  if (typeof key !== 'string') throw new Error('服务器公钥无效，请稍后重试');
  if (key) setCidValue(keyName, key, cid);
}

function shareKey(): Promise<void> {
  const { cid } = getConfig();
  if (Crypto.canEncryption()) return Promise.resolve();
  let fetching = running.get(cid);
  if (!fetching) {
    fetching = fetchKey(cid).finally(() => running.delete(cid));
    running.set(cid, fetching);
  }
  return fetching;
}

export const Crypto = {
  /** Gets the server's key if it can be had; a failure only leaves none held. */
  getPublicKey: (): Promise<void> => shareKey().catch(() => {}),

  /**
   * For whoever is about to send a password: afterwards a key is held, or the server has none. Any other outcome
   * fails with a text for the user, so that no password leaves in the clear because of a bad connection.
   */
  async requirePublicKey(): Promise<void> {
    try {
      await shareKey().catch(shareKey);
    } catch (error) {
      throw new Error(failureText(error, '网络连接失败!'), { cause: error });
    }
  },

  canEncryption: (): boolean => !!getCidValue(keyName),

  /** The text under the server's key, or as it is when the server has none. Fails for a text too long for the key. */
  getEncryptedString(text: string): string {
    const key = getCidValue<string>(keyName);
    return key ? rsaEncrypt(text, key) : text;
  },

  /** The update server's codec. */
  OCEncryp: (text: string): string => aesEncrypt(text, settings.codec),
  OCDecrypt: (text: string): string => aesDecrypt(text, settings.codec),
};
