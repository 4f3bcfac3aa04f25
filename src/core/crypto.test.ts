/*
 * Checks the codec, the digests and above all when a password may leave unencrypted. Downloads are
 * mocked: `answers` switches to a new customer and queues one outcome per expected attempt, while
 * `readText` supplies the body of the key file. A real RSA pair made at the start lets `decrypt`
 * read what `Crypto` wrote. Each test with downloads must call `answers` first, because keys are
 * held per customer for the whole run.
 */
import { constants, generateKeyPairSync, privateDecrypt } from 'node:crypto';
import { files } from '../platform/files';
import { md5, sha1, uuid } from './ciphers';
import { Crypto } from './crypto';
import { setConfig } from './environment';

jest.mock('../platform/files', () => ({
  files: {
    cachesDirectory: '/c',
    makeDirectory: jest.fn(),
    download: jest.fn(),
    readText: jest.fn(),
    stopDownload: jest.fn(),
  },
}));
const download = jest.mocked(files.download);
const readText = jest.mocked(files.readText);

const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength: 1024 });
const body = publicKey.export({ type: 'spki', format: 'der' }).toString('base64');

let customer = 0;
const answers = (...statuses: (number | Error)[]) => {
  // A number not used before means that no key from an earlier test is held, so a download really
  // sets out.
  setConfig({ server: 'http://s', im: '', updateServer: '', goldMaster: '', appName: '', cid: String(++customer) });
  download.mockReset();
  for (const status of statuses) {
    const done = status instanceof Error ? Promise.reject(status) : Promise.resolve({ statusCode: status });
    // A second failure waits in the queue until the first has been dealt with; without a handler
    // Node would report it as an unhandled rejection meanwhile.
    done.catch(() => {});
    download.mockReturnValueOnce({ jobId: 1, done: done as Promise<{ statusCode: number }> });
  }
  readText.mockResolvedValue(JSON.stringify({ data: body }));
};

/** Takes the filling off by hand: newer Node versions refuse to. */
function decrypt(text: string): string {
  // Without padding removal the whole block comes back: 0, 2, random bytes other than zero, a 0,
  // then the text. The search for that 0 therefore starts at index 2.
  const block = privateDecrypt({ key: privateKey, padding: constants.RSA_NO_PADDING }, Buffer.from(text, 'base64'));
  expect([...block.subarray(0, 2)]).toEqual([0, 2]);
  return block.subarray(block.indexOf(0, 2) + 1).toString('utf8');
}

test('the codec gives back what it took, and always writes the same text', () => {
  expect(Crypto.OCDecrypt(Crypto.OCEncryp('客户号 1001 ✓'))).toBe('客户号 1001 ✓');
  // Even an empty text is filled up to one block of 16 bytes, which makes 24 characters of base64.
  expect(Crypto.OCEncryp('')).toHaveLength(24);
  expect(Crypto.OCEncryp('a')).toBe(Crypto.OCEncryp('a'));
  expect(() => Crypto.OCDecrypt('bm90IGEgY2lwaGVyIHRleHQ=')).toThrow();
});

test('digests and ids', () => {
  expect(md5('党a')).toBe(require('node:crypto').createHash('md5').update('党a').digest('hex'));
  expect(sha1('党a')).toBe(require('node:crypto').createHash('sha1').update('党a').digest('hex'));
  expect(uuid()).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/);
});

test('one download serves everybody who asks, and the server can read what is sent', async () => {
  answers(200);
  // Both calls find the same entry in `running`, since the second comes before the first download
  // has ended.
  await Promise.all([Crypto.getPublicKey(), Crypto.requirePublicKey()]);
  expect(download).toHaveBeenCalledTimes(1);
  expect(Crypto.canEncryption()).toBe(true);
  const [first, second] = [Crypto.getEncryptedString('密码 1'), Crypto.getEncryptedString('密码 1')];
  expect(decrypt(first)).toBe('密码 1');
  // The filling is random, so equal passwords give different cipher texts.
  expect(first).not.toBe(second);
  // A 1024-bit key has 128 bytes, of which the filling takes at least 11. That leaves 117, and 60
  // characters of 3 bytes each need 180.
  expect(() => Crypto.getEncryptedString('长'.repeat(60))).toThrow('内容过长');
});

test('a server that never sends its key is not waited for without end', async () => {
  answers();
  let stop!: (reason: Error) => void;
  // Stays pending until `stopDownload` rejects it, as an aborted download would.
  download.mockReturnValueOnce({ jobId: 7, done: new Promise((_resolve, reject) => (stop = reject)) });
  jest.mocked(files.stopDownload).mockImplementationOnce(() => stop(new Error('Download has been aborted')));
  jest.useFakeTimers();
  const asked = Crypto.getPublicKey();
  // The async form also lets promises run: the time limit is set only after `makeDirectory` has
  // been awaited.
  await jest.advanceTimersByTimeAsync(15_000);
  jest.useRealTimers();
  await asked;
  expect(files.stopDownload).toHaveBeenCalledWith(7);
  expect(Crypto.canEncryption()).toBe(false);
});

describe('a password leaves as typed', () => {
  test.each([
    [403, ''],
    [404, ''],
    [200, '{"data":null}'],
    [200, '{"success":true}'],
    [200, '{"data":""}'],
  ])('when the server has no key: %i %s', async (status, text) => {
    // One outcome is enough: an answer that there is no key is a success for `requirePublicKey`,
    // so it doesn't ask again.
    answers(status);
    readText.mockResolvedValue(text);
    await Crypto.requirePublicKey();
    expect(Crypto.canEncryption()).toBe(false);
    expect(Crypto.getEncryptedString('a')).toBe('a');
  });

  test.each<[string, (number | Error)[], string]>([
    ['never while the server fails', [500, 503], '503:服务异常，请稍后重试'],
    ['never while it is asked too often', [429, 429], '429:服务异常，请稍后重试'],
    ['never without a network', [new Error('fetch failed'), new Error('fetch failed')], '网络连接失败!'],
  ])('%s', async (_name, statuses, message) => {
    // Two outcomes, because a failure is tried once more; the message comes from the second, hence
    // 503 after 500.
    answers(...statuses);
    await expect(Crypto.requirePublicKey()).rejects.toThrow(message);
  });

  test.each(['<html>请先登录</html>', 'null', '{"data":{}}'])('never for %s in place of the key', async (text) => {
    // A status of 200 isn't enough: without a record, or with `data` that is no text, the answer
    // counts as a failure and not as "no key".
    answers(200, 200);
    readText.mockResolvedValue(text);
    await expect(Crypto.requirePublicKey()).rejects.toThrow('服务器公钥无效');
  });

  test('but the key is asked for once more first', async () => {
    answers(new Error('reset'), 200);
    await Crypto.requirePublicKey();
    expect(Crypto.canEncryption()).toBe(true);
  });
});
