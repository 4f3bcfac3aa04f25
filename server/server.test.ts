/*
 * Runs one real server for the whole suite and checks it from outside, over HTTP and WebSocket.
 * The helpers send requests to the app's addresses under /dj or to the /dev controls, which reset
 * data, set rules for paths, push notices and steer sockets. Data is reset after each test, while
 * the server and its logins live on. Tests therefore sign in first, mostly compare against counts
 * read beforehand, and take tokens and ids from earlier replies.
 */
import { constants, publicEncrypt } from 'node:crypto';
import { WebSocket } from 'ws';
import { customerServer, type Area } from './core/routes';
import { startServer } from './testing';

type Server = Awaited<ReturnType<typeof startServer>>;
let server: Server;
let base: string;
beforeAll(async () => {
  // Port 0 lets the system choose a free port, so the address is known only after the start and
  // base has to be built here.
  server = await startServer({ port: 0 });
  base = `${server.address}/dj`;
});
afterAll(() => server.stop());

/**
 * Puts the HTTP status and the fields of the JSON reply into one object, so that a single
 * toMatchObject can check both. The reply is spread last: a status field of its own would replace
 * the HTTP one. A reply that is not JSON makes the call reject.
 */
const send = async (method: string, address: string, { body, token = '' }: { body?: object; token?: string } = {}) => {
  const reply = await fetch(address, { method, headers: { authorization: token }, body: body && JSON.stringify(body) });
  return { status: reply.status, ...(await reply.json()) };
};
/**
 * These controls sit beside /dj, not under it, hence server.address instead of base.
 */
const dev = (name: string, body: object = {}) => send('POST', `${server.address}/dev/${name}`, { body });
const signIn = async (loginName: string, password = 'Pavona123') =>
  send('POST', `${base}/api/auth/login`, { body: { loginName, password, from: 'app' } });
// Undoes what a test has changed, so that none depends on the order in which they run.
afterEach(() => dev('reset'));

test('signs in with a password as typed or under the published key, and with no other', async () => {
  expect(await signIn('member')).toMatchObject({ success: true, data: { loginName: 'member' } });
  // Differs from the right password only in the case of its first letter.
  expect(await signIn('member', 'pavona123')).toMatchObject({ success: false, errorMsg: '参数校验失败' });

  const { data } = await send('GET', `${base}/storage/public/public.json`);
  // The server publishes the bare key text; Node needs the PEM lines around it to read it as a
  // public key.
  const key = `-----BEGIN PUBLIC KEY-----\n${data}\n-----END PUBLIC KEY-----`;
  // Encrypts the whole login record as JSON, not just the password, and sends it as base64 in the
  // single field authWord.
  const lock = (record: object) =>
    publicEncrypt({ key, padding: constants.RSA_PKCS1_PADDING }, Buffer.from(JSON.stringify(record))).toString(
      'base64',
    );
  const login = (authWord: string) => send('POST', `${base}/api/auth/login`, { body: { authWord } });
  const right = { loginName: 'secretary', password: 'Pavona123', from: 'app' };
  expect(await login(lock(right))).toMatchObject({ success: true, data: { userName: '周启明' } });
  expect(await login(lock({ ...right, password: 'no' }))).toMatchObject({ errorMsg: '参数校验失败' });
  // Text that cannot be decrypted gets the same message as a wrong password.
  expect(await login('nonsense')).toMatchObject({ errorMsg: '参数校验失败' });
});

test('answers 401 without a login, and keeps logins through a reset', async () => {
  const address = `${base}/api/user/myself`;
  expect(await send('GET', address, { token: 'no_token' })).toMatchObject({ status: 401, error: 'Unauthorized' });
  // The token is taken before the reset and used after it; that order is what shows that the login
  // survives.
  const { token } = (await signIn('admin')).data;
  await dev('reset');
  const reply = await send('GET', address, { token });
  expect(reply).toMatchObject({ status: 200, data: { loginName: 'admin' } });
  expect(reply.data.password).toBeUndefined();
});

test('other websites neither read nor steer it, and no address ends it', async () => {
  const from = (address: string, origin: string) => fetch(server.address + address, { headers: { origin } });
  expect((await from('/dev/log', 'http://elsewhere.test')).status).toBe(403);
  // Browsers send the origin "null" for pages without a usable origin, such as sandboxed frames,
  // so it has to be refused like a foreign one.
  expect((await from('/dev/log', 'null')).status).toBe(403);
  expect((await from('/dev/log', server.address)).status).toBe(200);
  // An encoded null byte must be answered with 400; the request after it also shows that the
  // server is still running.
  expect((await fetch(`${server.address}/a%00b`)).status).toBe(400);
  // A client that builds a path from a missing value sends the word "undefined" as the id.
  expect((await fetch(`${base}/api/user/undefined`)).status).toBe(400);
});

test('pages and drawings that users bring are shown, but never run as the app', async () => {
  const { token } = (await signIn('member')).data;
  const upload = async (name: string) => {
    // No content-type is set by hand, because fetch adds it for FormData together with the
    // boundary that separates the parts.
    const body = new FormData();
    body.append('file', new File(['<script>1</script>'], name));
    const headers = { authorization: token };
    const reply = await fetch(`${base}/api/storage/record`, { method: 'POST', headers, body });
    return ((await reply.json()) as { data: { url: string } }).data.url;
  };
  // The third address needs no upload: its file name itself holds markup, encoded to fit into one
  // path segment.
  const named = `/storage/document/${encodeURIComponent('<img src=x onerror=1>.html')}`;
  for (const url of [await upload('a.html'), await upload('a.svg'), named]) {
    // With the bare value "sandbox" a browser runs no scripts in the page and gives it an origin
    // of its own, apart from the app's.
    expect((await fetch(base + url)).headers.get('content-security-policy')).toBe('sandbox');
  }
});

test('follows rules for a path: counted ones first, then the lasting one, until they are taken back', async () => {
  const rule = (effect: object) => dev('rule', { method: 'GET', path: '/api/sys/info', ...effect });
  const ask = () => send('GET', `${base}/api/sys/info`);
  await rule({ status: 503 });
  // Set after the lasting rule yet used before it, and used up by one request, so the next two
  // asks meet the 503.
  await rule({ body: { success: true, data: { devVer: '9' } }, times: 1 });
  expect(await ask()).toMatchObject({ status: 200, data: { devVer: '9' } });
  expect(await ask()).toMatchObject({ status: 503, success: false });
  expect(await ask()).toMatchObject({ status: 503 });
  // A new lasting rule replaces the 503. It only delays, so the usual data comes back.
  await rule({ delay: 60 });
  const start = Date.now();
  expect(await ask()).toMatchObject({ data: { devVer: '2.1.0' } });
  // Allows 5 ms less than the delay, since timers and the clock round differently.
  expect(Date.now() - start).toBeGreaterThanOrEqual(55);
  // Status 0 gives no HTTP reply at all, so fetch itself rejects.
  await rule({ status: 0 });
  await expect(ask()).rejects.toThrow();
  await rule({ delay: 60_000 });
  // Deliberately not awaited: the reply is held back for a minute unless the rule goes first.
  const held = ask();
  const seen = async () => (await fetch(`${server.address}/dev/log`)).json();
  // Polls until the held request, the sixth ask of this test, is in the log. Taking the rule back
  // earlier could let that request arrive with no rule to hold it.
  while ((await seen()).length < 6);
  // A rule without any effect takes the lasting one back and also releases the request being held.
  await rule({});
  expect(await held).toMatchObject({ status: 200 });
  const log = await seen();
  // Still six: the calls to /dev, including the polling, are not logged.
  expect(log).toHaveLength(6);
  expect(log[0]).toMatchObject({ method: 'GET', path: '/api/sys/info', headers: { authorization: '' } });
});

/** A socket that is bound, with a way to wait for a frame. */
async function connect(token: string) {
  // Replacing the first "http" turns http into ws and would turn https into wss.
  const socket = new WebSocket(`${base.replace('http', 'ws')}/im`);
  const frames: any[] = [];
  // Resolves with the first frame that fits and removes it, so asking twice needs two frames.
  // Frames that do not fit stay in the list for later calls, which lets a test wait for them in an
  // order other than that of arrival.
  const next = async (wanted: (frame: any) => boolean): Promise<any> => {
    for (;;) {
      const found = frames.findIndex(wanted);
      if (found >= 0) return frames.splice(found, 1)[0];
      await new Promise((resolve) => socket.once('message', resolve));
    }
  };
  // Listens before the wait for the opening, so that no early frame is lost.
  socket.on('message', (data) => frames.push(JSON.parse(String(data))));
  // A refused handshake raises error instead of open; rejecting here lets a test expect the
  // refusal.
  await new Promise((resolve, reject) => socket.once('open', resolve).once('error', reject));
  const write = (frame: object) => socket.send(JSON.stringify({ time: Date.now(), ...frame }));
  // Sends the token but does not wait for an answer; tests that need the binding done wait for a
  // frame with cmd 5.
  write({ cmd: 92, seq: 'bind', token });
  return { socket, frames, next, write };
}

test('delivers messages to persons and groups, and keeps them', async () => {
  const [member, secretary] = (await Promise.all([signIn('member'), signIn('secretary')])).map(({ data }) => data);
  const [one, other] = [await connect(member.token), await connect(secretary.token)];
  await Promise.all([one, other].map(({ next }) => next(({ cmd }) => cmd === 5)));

  one.write({ cmd: 1, seq: 'a', to: secretary.id, content: '您好', msgType: 't' });
  one.write({ cmd: 3, seq: 'b', to: 'chat-1', content: '大家好', msgType: 't' });
  one.write({ cmd: 3, seq: 'c', to: 'chat-2', content: '我不在这个群', msgType: 't' });
  expect(await one.next(({ ack }) => ack === 'a')).toMatchObject({ cmd: 91, ok: true });
  expect(await one.next(({ ack }) => ack === 'c')).toMatchObject({ ok: false });
  expect(await other.next(({ cmd }) => cmd === 2)).toMatchObject({ from: member.id, content: '您好' });
  // A group message also comes back to its sender, and the seq "b" it was sent with has become its
  // msgId.
  for (const side of [one, other]) {
    expect(await side.next(({ cmd }) => cmd === 4)).toMatchObject({ to: 'chat-1', msgId: 'b', content: '大家好' });
  }
  // A personal message does not come back to its sender. Frames that next has not taken are still
  // in the list, so an echo received by now would show.
  expect(one.frames.some(({ cmd }) => cmd === 2)).toBe(false);

  const { token } = secretary;
  // Ends in an open msgId: -1 asks for the newest page, and the id of the oldest record shown asks
  // for the page before it. Records within a page run from old to new.
  const path = `${base}/api/im/p2pMessage/list?friendId=${member.id}&offset=2&msgId=`;
  const newest = (await send('GET', `${path}-1`, { token })).data;
  expect(newest.records.map(({ content }: any) => content)).toEqual(['好的，签到表已经扫描了。', '您好']);
  expect((await send('GET', path + newest.records[0].msgId, { token })).data.records).toHaveLength(2);
  expect(await send('GET', `${base}/api/im/list?groupId=chat-2`, { token: member.token })).toMatchObject({
    status: 403,
  });

  // Refusing concerns new connections only; the other user's open socket must outlast both this
  // and the drop.
  await dev('sockets', { action: 'refuse' });
  await dev('sockets', { action: 'drop', loginName: 'member' });
  await new Promise((resolve) => one.socket.once('close', resolve));
  expect(other.socket.readyState).toBe(WebSocket.OPEN);
  await expect(connect(member.token)).rejects.toThrow('503');
  await dev('sockets', { action: 'accept' });
  (await connect(member.token)).socket.close();
});

test('a pushed notice is unread until it is opened', async () => {
  const { token } = (await signIn('member')).data;
  const { next } = await connect(token);
  await next(({ cmd }) => cmd === 5);
  const unread = async () => (await send('GET', `${base}/api/push/pushNotice`, { token })).data;
  const before = await unread();
  const frame = { topicCode: 'TOPIC_CODE_XXKS', title: '学习考试', intro: '{"id":"exam-1"}' };
  expect(await dev('notice', { loginName: 'member', frame })).toMatchObject({ sockets: 1 });
  const { id } = await next(({ cmd }) => cmd === 6);
  expect(await unread()).toBe(before + 1);
  await send('GET', `${base}/api/push/pushNotice/details?noticeId=${id}`, { token });
  expect(await unread()).toBe(before);
});

test('what a user has done shows in the lists of another area', async () => {
  const { token } = (await signIn('member')).data;
  const ask = async (path: string) => (await send('GET', base + path, { token })).data;
  const act = (path: string, body = {}) => send('POST', base + path, { token, body });

  const enrolled = async () => (await ask('/api/activity/list?apply=true&size=100')).records;
  const open = (await ask('/api/volunteerService/pc/list?status=enroll_ing')).records;
  const own = new Set((await enrolled()).map(({ id }: any) => id));
  // Takes a service the user has not joined yet, as one already in the list would prove nothing.
  const { id, name } = open.find((service: any) => !own.has(service.id));
  await act(`/api/volunteerService/vsEnroll?id=${id}`);
  expect(await enrolled()).toContainEqual(expect.objectContaining({ id, subject: name, type: 'VOLUNTEER' }));

  const dueToday = async () => (await ask('/api/remind/task/self?index=true')).some(({ type }: any) => type === 'PAY');
  expect(await dueToday()).toBe(true);
  const months: any[] = (await ask('/api/pay/myself/user')).myselfDuesPaymentBaseVos;
  // Picks the latest month that has begun. The months are timestamps in ascending order, so in May
  // this passes over June and later and takes May.
  const payDateVoList = [months.map(({ month }) => Number(month)).findLast((month) => month <= Date.now())];
  const order = { paymentAmount: 10_000, payDateVoList, type: 'Android', paymentMethod: 'WECHATPAY' };
  const { pmdId } = (await act('/api/pay/unifiedorder/user-1', order)).data;
  // Plays the outcome of the payment; the reminder must be gone after it.
  await act(`/pay/settle/${pmdId}?outcome=PAY_SUCCESS`);
  expect(await dueToday()).toBe(false);
});

test('who moves to another branch takes no samples along, and is called to what goes on there', async () => {
  const [member, secretary] = (await Promise.all([signIn('member'), signIn('secretary')])).map(
    ({ data }) => data.token,
  );
  const ask = async (path: string, token: string) => (await send('GET', base + path, { token })).data;
  const approve = async (id: string) => {
    const step = { token: secretary, body: { approvedContent: '同意', result: 'P' } };
    // A transfer may need several approvals, so the same step is repeated until the server no
    // longer reports success.
    while ((await send('POST', `${base}/api/member/transfer/${id}/apply`, step)).success);
  };
  const samples = async () => [
    (await ask('/api/amActivity/list', member)).total,
    (await ask('/api/attd/theme', secretary)).total,
    (await ask('/api/appointment/currentOrganization', secretary)).length,
  ];
  // Counts first, then resets, so that the transfer is approved before these lists are asked for
  // again. The counts must come out the same either way.
  const before = await samples();
  await dev('reset');
  await approve('transfer-1'); // the member's own, away from here
  expect((await ask('/api/user/myself', member)).orgName).toBe('产品设计党支部');
  expect(await samples()).toEqual(before);

  const here = async () => [
    (await ask('/api/im/groupUser/chat-1', secretary)).length,
    (await ask('/api/amUser2activity/statusNum?activityId=activity-2', secretary)).sum,
  ];
  const [talking, called] = await here();
  await approve('transfer-8'); // somebody else's, to here
  expect(await here()).toEqual([talking + 1, called + 1]);
});

test('nobody books what has begun today', async () => {
  const { token } = (await signIn('member')).data;
  const [today] = (await send('GET', `${base}/api/service/space/dayGroups?id=venue-2`, { token })).data;
  for (const { groupStartTime, groupFlag } of today.timeGroups) {
    // A date and time without a zone is read as local time.
    const hasBegun = new Date(`${today.day}T${groupStartTime}`).getTime() < Date.now();
    // The start time stands on both sides only so that a failure names the group concerned.
    if (hasBegun) expect([groupStartTime, Number(groupFlag)]).toEqual([groupStartTime, 2]);
  }
});

test.each(['/api/dues/:id', '/api/dues/:no', '/api/dues/total'])(
  'a route that an earlier one hides stops the start and names both: %s',
  (path) => {
    // The constant's name matters: it becomes the function's name, which the expected message
    // quotes.
    const dues: Area = ({ get }) => get('/api/dues/:id', () => {});
    const money: Area = ({ open }) => open.get(path, () => {});
    const start = (...areas: Area[]) => customerServer(areas, () => undefined!);
    expect(() => start(dues, money)).toThrow(`GET ${path} of money would never be asked: /api/dues/:id of dues`);
    // In the other order the fixed path is asked first and both can be reached. The first two
    // cases clash in either order, so only this one is tried.
    if (path.endsWith('total')) start(money, dues);
  },
);
