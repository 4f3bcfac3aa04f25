/*
 * Tests the account routes over real HTTP against one server that is started for all tests here:
 * password recovery, sign-in by SMS, single sign-on, the photo and the bound phone. The tests read
 * SMS codes from the server's development inbox, as a person would from the phone. After each test
 * the clock is restored and the server is reset, so changes such as a new password do not reach
 * the next one.
 */
import { startServer } from '../testing';

type Server = Awaited<ReturnType<typeof startServer>>;
let server: Server;
let base: string;
beforeAll(async () => {
  // Port 0 lets the system choose a free port, which is why the base address is known only after
  // the start.
  server = await startServer({ port: 0 });
  base = `${server.address}/dj`;
});
afterAll(() => server.stop());

const send = async (method: string, path: string, body?: object, headers: Record<string, string> = {}) =>
  (await fetch(base + path, { method, headers, body: body && JSON.stringify(body) })).json();
const signIn = (password: string) => send('POST', '/api/auth/login', { loginName: 'member', password, from: 'app' });
/**
 * Takes the first entry as the newest message, so it has to be read right after ordering a code
 * and before ordering another.
 */
const inbox = async () => (await (await fetch(`${server.address}/dev/sms`)).json())[0];
const refused = (errorMsg: string | RegExp) => ({
  success: false,
  errorMsg: typeof errorMsg === 'string' ? errorMsg : expect.stringMatching(errorMsg),
});
afterEach(async () => {
  jest.restoreAllMocks();
  // The tests sign in with the seeded password and an unbound phone, both of which some of them
  // change.
  await fetch(`${server.address}/dev/reset`, { method: 'POST' });
});

test('a forgotten password is replaced by way of the phone on record', async () => {
  expect(await send('POST', '/api/user/sms/nobody')).toMatchObject(refused('登录名不存在'));
  expect((await send('POST', '/api/user/sms/member')).data).toBe('199****0001');
  const { code, cellphone } = await inbox();
  expect(cellphone).toBe('19900000001');
  const check = (typed: string) => send('GET', `/api/user/sms/member?code=${typed}`);
  expect(await check('wrong!')).toMatchObject(refused('验证码错误'));
  const { data: securityCode } = await check(code);
  // The right code was used up by the check above and cannot yield a second security code.
  expect(await check(code)).toMatchObject(refused('请先获取验证码'));

  const save = (password: string) => send('PUT', `/api/user/sms/${securityCode}?password=${password}`);
  // A weak password must not use up the security code: the next line saves with the same one. Only
  // that success ends it, as the third attempt shows.
  expect(await save('onlysmall1')).toMatchObject(refused(/^密码强度不足/));
  expect(await save('NewPass1')).toMatchObject({ success: true });
  expect(await save('NewPass2')).toMatchObject(refused(/超时/));
  expect(await signIn('Pavona123')).toMatchObject({ success: false });
  expect(await signIn('NewPass1')).toMatchObject({ success: true });
});

test('a code by SMS signs in once, within five minutes and five tries', async () => {
  const order = async () => (await send('POST', '/api/auth/sms/code?cellPhone=19900000001')).data as string;
  const enter = (code: string, uuid: string) => send('POST', '/api/auth/sms/login', { code, uuid });
  const first = await order();
  const { code: old } = await inbox();
  const uuid = await order();
  const { code } = await inbox();
  // A second order replaces the first, so even the matching pair of old code and old uuid is
  // refused.
  expect(await enter(old, first)).toMatchObject(refused('请先获取验证码'));
  // An empty code is refused as a bad parameter and leaves the order usable, since the right code
  // still works next.
  expect(await enter('', uuid)).toMatchObject(refused('参数校验失败'));
  expect(await enter(code, uuid)).toMatchObject({ data: { loginName: 'member' } });
  expect(await enter(code, uuid)).toMatchObject({ success: false });

  const late = await order();
  const { code: lateCode } = await inbox();
  const now = Date.now();
  // Moves the clock to 100 milliseconds past the five minutes. The mock can affect the server only
  // because it runs in the same process as the test.
  jest.spyOn(Date, 'now').mockReturnValue(now + 5 * 60_000 + 100);
  expect(await enter(lateCode, late)).toMatchObject(refused('验证码已失效，请重新获取'));
  jest.restoreAllMocks();
  // The clock is real again here, so the right code is refused after five failed tries although
  // its five minutes have not passed.
  for (let tries = 0; tries < 5; tries++) await enter('', late);
  expect(await enter(lateCode, late)).toMatchObject(refused('验证码已失效，请重新获取'));
});

test('a ticket of the single sign-on works once, and signing out ends the sign-on too', async () => {
  const { data } = await send('GET', '/api/setting/sso');
  expect(data.customizeHandle).toBe(false);
  const page = data.ssoUrl.replace('%s', data.url);
  // With a password it posts the login form; with an empty one it only opens the page with a
  // cookie. Redirects are not followed, so that status and location can be read.
  const enter = (password: string, cookie = '') =>
    fetch(page, {
      method: password ? 'POST' : 'GET',
      headers: { cookie },
      body: password ? new URLSearchParams({ loginName: 'member', password }) : undefined,
      redirect: 'manual',
    });
  expect(await (await enter('wrong')).text()).toContain('工号或密码不正确');
  const reply = await enter('Pavona123');
  const ticket = new URL(reply.headers.get('location')!).searchParams.get('ticket');
  const exchange = (referer: string) =>
    send('POST', '/api/auth/sso', { from: 'app', ticket }, { referer, 'content-type': 'application/json' });
  const { data: user } = await exchange(data.url);
  expect(user.loginName).toBe('member');
  expect(await exchange(data.url)).toMatchObject(refused('参数校验失败'));

  // Keeps only the name and value; the attributes after the semicolon are not part of what a
  // client sends back.
  const cookie = reply.headers.get('set-cookie')!.split(';')[0]!;
  // A redirect means that the cookie alone still signs on. After signing out the same request
  // gives 200, the login page again.
  expect((await enter('', cookie)).status).toBe(302);
  const { data: end } = await send('POST', '/api/auth/logout', undefined, { authorization: user.token });
  await fetch(`${end}service=${base}`, { headers: { cookie } });
  expect((await enter('', cookie)).status).toBe(200);
  const { token } = (await signIn('Pavona123')).data;
  // A session begun by password has no single sign-on to end, so no address comes back.
  expect(await send('POST', '/api/auth/logout', undefined, { authorization: token })).toMatchObject({ data: '' });
});

test('a photo of one’s own stays when the secretary saves the record', async () => {
  const as = async (loginName: string) => {
    const { data } = await send('POST', '/api/auth/login', { loginName, password: 'Pavona123', from: 'app' });
    return { id: data.id, headers: { authorization: data.token } };
  };
  const { id, headers } = await as('member');
  const { headers: secretary } = await as('secretary');
  // Reads the record afresh and writes it back with the nested member fields laid flat, as a form
  // that saves everything it was given.
  const save = async () => {
    const { member, ...person } = (await send('GET', `/api/member/${id}`, undefined, secretary)).data;
    await send('PUT', `/api/member/${id}`, { ...person, ...member }, secretary);
  };
  await save();
  await send('PUT', '/api/user/avatar', { avatar: '/storage/new.jpg' }, headers);
  // The photo changes between two saves by the secretary, so the test covers a record saved before
  // it as well as one saved after it.
  await save();
  expect((await send('GET', '/api/user/myself', undefined, headers)).data.avatar).toBe('/storage/new.jpg');
});

test('the phone is bound and unbound by codes of their own', async () => {
  const { token: authorization } = (await signIn('Pavona123')).data;
  const call = (path: string, body?: object) => send('POST', `/api/user/${path}`, body, { authorization });
  const { uuid } = (await call('active/telephone/code')).data;
  const { code, cellphone } = await inbox();
  // A code for binding must not unbind. The failed attempt leaves it valid, as the same code and
  // uuid bind the phone in the next line.
  expect(await call('unbind/telephone/validate', { cellphone, code, uuid })).toMatchObject({ success: false });
  expect(await call('active/telephone/validate', { cellphone, code, uuid })).toMatchObject({ success: true });
  expect(await call('active/telephone/code')).toMatchObject(refused('手机号已绑定'));
  expect((await call('unbind/telephone/code')).data.uuid).toBeTruthy();
});
