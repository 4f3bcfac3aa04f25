/*
 * Drives request from its address and options to the data or error that the caller gets, with the
 * phone's HTTP client replaced by a mock. A test sets what the mock answers, calls request, and
 * looks at the result, at the arguments the mock received or at networkRecord. The login comes
 * from the real store, so signing in and out here changes the headers of later requests and ends
 * those under way. The store, the environment and the queue of exchanges are shared by all tests,
 * which is why each starts with a fresh environment and login.
 */
import { connectionType, type ConnectionType } from '~/platform/connection';
import { send } from '~/platform/http';
import type { HttpReply } from '~/platform/http.types';
import * as types from '~/store/actions';
import { loadData } from '~/store/actions';
import { store } from '~/store/store';
import { setConfig as setEnvironment } from '../environment';
import { encode, formatQuery, segment, withQuery } from './query';
import { mask } from './record';
import { isServerAddress, networkRecord, onLoginExpired, request } from './request';

jest.mock('~/platform/http');
jest.mock('~/platform/connection', () => ({ connectionType: jest.fn(async () => 'other') }));
const http = jest.mocked(send);

const server = 'http://server.test/dj';
/**
 * A string goes out as it is, so that a test can also answer with a web page, an empty body or
 * JSON that is no record.
 */
const answer = (status: number, body: unknown, url = `${server}/api/x`) => ({
  url,
  status,
  headers: {},
  text: typeof body === 'string' ? body : JSON.stringify(body),
});
const signIn = (token: string) => store.dispatch(loadData(types.SAVE_TOKEN, token));
const logout = jest.fn();
onLoginExpired(logout);

// clearAllMocks forgets the calls but keeps the implementations, so a test has to set its own
// answer. Signing in again matters because some tests leave the login "next" behind.
beforeEach(() => {
  setEnvironment({ server, im: '', updateServer: '', goldMaster: '', appName: '', cid: '1' });
  jest.clearAllMocks();
  void signIn('secret');
});

test('queries are written as the servers read them', () => {
  expect(formatQuery({ name: 'a b', ids: [1, 2] }).join('&')).toBe('name=a+b&ids=[1,2]');
  expect(formatQuery({ a: undefined, b: null, c: true, d: '党&员' }).join('&')).toBe(
    'b=null&c=true&d=%E5%85%9A%26%E5%91%98',
  );
  expect(encode('a@b:c$d,e')).toBe('a@b:c$d,e');
  expect(withQuery('/x?a=1', 'b=2')).toBe('/x?a=1&b=2');
  // Only an undefined query leaves the address untouched; an empty record still adds the question
  // mark.
  expect(withQuery('/x', {})).toBe('/x?');
  // A list of records may repeat a key, which a single record can't.
  expect(withQuery('/x', [{ a: 1 }, { a: 2, b: 3 }])).toBe('/x?a=1&a=2&b=3');
});

// Null means "missing" for a field and for a row among records, but in a list of values it holds a
// place: dropping it from [1, null, 3] would shift the 3. Null as the whole answer stays null, so
// that callers can tell that there is no record.
test('what a server sends as null is missing, in records of every depth and among their rows; values keep their places', async () => {
  const row = { id: '1', name: null, owner: { name: '李文', phone: null }, points: [1, null, 3] };
  http.mockResolvedValueOnce(answer(200, { success: true, data: { records: [row, null], total: null } }));
  const { data } = await request('/api/rows', { method: 'GET' });
  expect(data).toStrictEqual({ records: [{ id: '1', owner: { name: '李文' }, points: [1, null, 3] }] });
  http.mockResolvedValueOnce(answer(200, { success: true, data: null }));
  expect((await request('/api/row', { method: 'GET' })).data).toBeNull();
});

test('sums that a server sends with more places than they have are whole again', async () => {
  // The time and the longitude must come through unchanged: cutting every number to a few places
  // would repair the score but spoil the longitude.
  const sums = { score: 99.89999999999999, parts: [4.300000000000001, 7], at: 1766561234567, longitude: 121.473701234 };
  http.mockResolvedValueOnce(answer(200, { success: true, data: sums }));
  const { data } = await request('/api/score', { method: 'GET' });
  expect(data).toStrictEqual({ ...sums, score: 99.9, parts: [4.3, 7] });
  http.mockResolvedValueOnce(answer(200, { success: true, data: 99.89999999999999 }));
  expect((await request('/api/score', { method: 'GET' })).data).toBe(99.9);
});

test('what a record has no id for is not asked for', async () => {
  const { id }: { id?: string } = {};
  // segment turns the missing id into the text "undefined", and request has to reject such an
  // address before anything is sent.
  await expect(request(`/api/rows/${segment(id)}/files`, { method: 'GET' })).rejects.toThrow('数据不完整');
  expect(http).not.toHaveBeenCalled();
});

// The address must keep its four parts: the empty one before the first slash, "api", the value and
// "end". A ".." encoded once would still be resolved by URL, so segment writes %252E%252E.
test.each(['~/api/logout', '..', 'a/b?c#d'])('%s stays one segment of a path', (value) => {
  const { pathname, search } = new URL(`http://h/api/${segment(value)}/end`);
  expect(pathname.split('/')).toHaveLength(4);
  expect(pathname.startsWith('/api/')).toBe(true);
  expect(search).toBe('');
});

// The login may go only to addresses under the server's own path, judged after they are resolved.
// "/../old" leaves /dj though the host is the same, and so do the spellings with %2E, a backslash
// or a tab, which URL parsers read as the same steps. Dots within a name, or after the question
// mark, lead nowhere.
test.each([
  [`${server}/api/a`, true],
  [`${server}?a=1`, true],
  [server, true],
  [`${server}x/api/a`, false],
  ['http://server.test.evil.test/dj/api', false],
  [`${server}/../old/storage/a.jpg`, false],
  [`${server}/.%2E\\old/a.jpg`, false],
  [`${server}/a/.\t./../old/a.jpg`, false],
  [`${server}/..hidden/a..jpg?from=/../b`, true],
  ['http://elsewhere.test/a', false],
])('the login goes to %s: %s', async (address, own) => {
  expect(isServerAddress(address)).toBe(own);
  http.mockResolvedValue(answer(200, { success: true }));
  await request(address, { method: 'get' });
  const { headers, method } = http.mock.calls[0]![0];
  expect(method).toBe('GET');
  expect(headers.Authorization).toBe(own ? 'secret' : 'not an in-system api');
  expect(headers.spareTire).toBe(headers.Authorization);
});

test.each([
  [200, { success: false, errorMsg: '不行' }, '不行'],
  [200, { success: false }, '错误：未找到错误信息'],
  [200, 'null', '错误：未找到错误信息'],
  [200, '', '200:网络环境异常'],
  [404, '<html>', '404:网络环境异常'],
  [404, {}, '404'],
  [403, {}, '没有权限'],
  [401, {}, '401:网络环境异常'],
  [413, {}, '413:文件大小超出限制'],
  [500, {}, '500:服务异常，请稍后重试'],
  [502, {}, '网络异常，请稍后重试'],
])('a reply %i %j reads "%s"', async (status, body, message) => {
  http.mockResolvedValue(answer(status, body));
  await expect(request('/api/x', { method: 'GET' })).rejects.toThrow(message);
});

const html = '<html>';
const broken = new TypeError('Network request failed');
const noReply = () => new Promise<never>(() => {});
const file = { form: [{ name: 'file', path: '/a.jpg', type: 'image/jpeg', fileName: 'a.jpg' }] };
// An outcome is unclear only if a request that may change something was sent and no readable
// answer came back. Reading changes nothing, a phone that was offline sent nothing, and a clear
// status such as 404 or 413 counts as an answer even with a web page as its body.
test.each<
  [what: string, isUnclear: boolean, reply: () => Promise<HttpReply>, options?: object, network?: ConnectionType]
>([
  ['no reply', true, () => Promise.reject(broken)],
  ['a time-out', true, noReply, { timeout: 5 }],
  ['502', true, async () => answer(502, {})],
  ['502 as a web page', true, async () => answer(502, html)],
  ['200 as a web page', true, async () => answer(200, html)],
  ["the server's own no", false, async () => answer(200, { success: false, errorMsg: '不行' })],
  ['a no without words', false, async () => answer(200, { success: false })],
  ['404', false, async () => answer(404, {})],
  ['413 as a web page', false, async () => answer(413, html)],
  ['no reply on a phone that was offline before', false, () => Promise.reject(broken), {}, 'none'],
  ['an upload without a reply', false, () => Promise.reject(broken), file],
  ['a question without a reply', false, () => Promise.reject(broken), { method: 'GET' }],
])('after %s the server may have done it: %s', async (_what, isUnclear, reply, ...[options, network = 'other']) => {
  // Set for each row, as "none" would otherwise last into the following ones.
  jest.mocked(connectionType).mockResolvedValue(network);
  http.mockImplementation(reply);
  await expect(request('/api/x', { method: 'POST', ...options })).rejects.toMatchObject({ isUnclear });
});

test('a dead network has a text of its own', async () => {
  http.mockRejectedValue(new TypeError('Network request failed'));
  await expect(request('/api/x', { method: 'GET' })).rejects.toThrow('网络连接失败!');
  // The record keeps the engine's own words, while the user gets the text above.
  expect(networkRecord.at(-1)!.error).toBe('Network request failed');
});

test('the record only counts a long reply, and still tells whether it worked', async () => {
  // 60,000 characters are beyond the 50,000 that keepReply stores, so the entry holds a count and
  // the result's success alone. The caller still gets the whole article.
  const article = answer(200, { success: true, data: { content: '图'.repeat(60_000) } });
  http.mockResolvedValueOnce(article);
  const { data } = await request<{ content: string }>('/api/article', { method: 'GET' });
  expect(data!.content).toHaveLength(60_000);
  const { response, result } = networkRecord.at(-1)!;
  expect(response).toMatchObject({ status: 200, text: `(${article.text.length} characters)` });
  expect(result).toEqual({ success: true });
});

describe('an expired login', () => {
  // The status alone doesn't end a login: a 401 with an empty body gets the general text in the
  // table above. Here the body says "Unauthorized" as well.
  const expired = answer(401, { success: false, error: 'Unauthorized' });

  test('signs the user out once', async () => {
    http.mockResolvedValue(expired);
    await expect(request('/api/x', { method: 'GET' })).rejects.toThrow('登录过期，请重新登录');
    expect(logout).toHaveBeenCalledTimes(1);
  });

  test('counts only from the own server', async () => {
    http.mockResolvedValue(expired);
    await expect(request('http://else.test/a', { method: 'GET' })).rejects.toThrow('401:网络环境异常');
    expect(logout).not.toHaveBeenCalled();
  });
});

describe('what was begun under a login that has ended', () => {
  // One function for each call that reached the mock, in order; calling it delivers the reply,
  // even long after the request was aborted.
  const ends: ((status: number) => void)[] = [];
  const settled = jest.fn();
  const ask = (options = {}) =>
    void request('/api/x', { method: 'GET', ...options }).then(
      () => settled('answered'),
      ({ message }) => settled(message),
    );
  const leave = async () => {
    void store.dispatch(loadData(types.RM_TOKEN));
    void signIn('next');
    // Lets the promise callbacks that the change of login has set off run before the test goes on.
    await new Promise(setImmediate);
  };
  beforeEach(() => {
    ends.length = 0;
    http.mockImplementation(
      () => new Promise((end) => ends.push((status) => end(answer(status, { success: true, error: 'Unauthorized' })))),
    );
  });

  test.each([200, 401, 500])('is never told a reply of %i, and holds up nobody', async (status) => {
    // Four of the six start and two wait. After the change of login the four are aborted and the
    // two are never sent, so the fifth call to the mock is already the new login's.
    for (let asked = 0; asked < 6; asked++) ask();
    await leave();
    const before = http.mock.calls;
    expect(before.map(([, signal]) => signal.aborted)).toEqual([true, true, true, true]);
    ask();
    expect(http.mock.calls.slice(4).map(([{ headers }]) => headers.Authorization)).toEqual(['next']);
    ends.forEach((end) => end(status));
    await new Promise(setImmediate);
    // Of all seven requests only the last one settles; those of the old login stay silent,
    // whatever reply comes late.
    expect(settled).toHaveBeenCalledTimes(1);
    expect(logout).toHaveBeenCalledTimes(status === 401 ? 1 : 0); // by the new login's own
  });

  // Neither request depends on the login in the store: one began when there was none, the other
  // brought its own token. So a new login must not abort them.
  test.each([
    ['without a login', () => void store.dispatch(loadData(types.RM_TOKEN)), {}],
    ['with one that was given to it', () => {}, { token: 'secret' }],
  ])('a request %s is answered whoever has come meanwhile', async (_what, begin, options) => {
    begin();
    ask(options);
    await leave();
    ends[0]!(200);
    await new Promise(setImmediate);
    expect(settled.mock.calls).toEqual([['answered']]);
  });
});

test('four exchanges run at once, and a time-out counts from the start', async () => {
  jest.useFakeTimers();
  const ends: (() => void)[] = [];
  http.mockImplementation(() => new Promise((end) => ends.push(() => end(answer(200, { success: true, data: 1 })))));
  const calls = Array.from({ length: 5 }, () => request('/api/x', { method: 'GET', timeout: 1000 }));
  // Handlers are attached before the clock moves, or the time-outs would count as unhandled
  // rejections.
  calls.forEach((call) => call.catch(() => {}));
  expect(http).toHaveBeenCalledTimes(4);
  await jest.advanceTimersByTimeAsync(900);
  ends[0]!();
  await jest.advanceTimersByTimeAsync(0);
  expect(http).toHaveBeenCalledTimes(5);
  // The clock now stands at 1800. Calls two to four began at 0 and ended at 1000; the fifth began
  // at 900, when the first made room, and has 100 left.
  await jest.advanceTimersByTimeAsync(900);
  await expect(calls[1]).rejects.toThrow('网络连接超时，请稍后重试');
  const aborted = http.mock.calls.map(([, signal]) => signal.aborted);
  expect(aborted).toEqual([false, true, true, true, false]);
  ends[4]!();
  await expect(calls[4]).resolves.toMatchObject({ data: 1 });
  // The next test waits on setImmediate, which would never fire under the fake clock.
  jest.useRealTimers();
});

test('files go up two at a time beside everything else, and all together hold five places at most', async () => {
  const running: { kind: string; end: () => void }[] = [];
  http.mockImplementation(
    ({ form }) =>
      new Promise((end) => {
        running.push({ kind: form ? 'F' : 'q', end: () => end(answer(200, { success: true })) });
      }),
  );
  const form = [{ name: 'file', path: '/a.jpg', type: 'image/jpeg', fileName: 'a.jpg' }];
  const send = (kind: string) => request('/api/x', { method: 'POST', form: kind === 'F' ? form : undefined });
  const onTheWay = () => running.map(({ kind }) => kind).sort();
  const calls = [...'FFFF'].map(send);
  expect(onTheWay().join('')).toBe('FF');
  calls.push(...[...'qqqqqF'].map(send));
  // Two uploads and three others fill the five places, though four others could run if no upload
  // did.
  expect(onTheWay().join('')).toBe('FFqqq');
  for (; running.length; await new Promise(setImmediate)) {
    // The pattern holds each kind to its own limit but would let two and four through together, so
    // the total needs the check below.
    expect(onTheWay().join('')).toMatch(/^F{0,2}q{0,4}$/);
    expect(running.length).toBeLessThanOrEqual(5);
    running.shift()!.end();
  }
  await Promise.all(calls);
});

test('secrets are blotted out wherever they hide', () => {
  const shown = JSON.stringify(
    mask({
      url: 'http://h/a?token=abc&id=5',
      headers: { Authorization: 'abc', spareTire: 'abc' },
      body: JSON.stringify({ loginName: 'li', password: 'a"bc' }),
      result: { data: { token: 'abc', name: '李' } },
      text: '{"success":true,"data":{"token":"abc"}}',
    }),
  );
  expect(shown).not.toContain('abc');
  // The password holds a quote. Had masking stopped there, "bc" would remain, followed by the
  // backslash that the outer stringify puts before the closing quote; the check for "abc" would
  // miss it.
  expect(shown).not.toContain('bc\\');
  expect(shown).toContain('李');
  expect(shown).toContain('id=5');
});
