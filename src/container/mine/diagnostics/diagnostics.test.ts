/*
 * Checks how recorded network exchanges are classed, summarised, copied and searched. Three
 * fixtures carry the cases: a login that succeeds, a request that never got a response, and one
 * answered with status 200 whose result says it was refused. The server address is configured
 * before the tests run, because the summary strips it from the addresses it shows.
 */
import { setConfig } from '~/core/environment';
import type { NetworkRecordEntry } from '~/core/request/record';
import { details, search, succeeded, summary, toJson } from './diagnostics';

const server = 'https://a.example/dj';
setConfig({ server, im: '', updateServer: '', goldMaster: '', appName: '', cid: '1' });

const token = '8d0c-93aa-41f7';
/**
 * The request address ends in "login" and the answering one in "Login", so the search test finds
 * this entry only if the answering address is lowered first.
 */
const signIn: NetworkRecordEntry = {
  name: 'login',
  request: {
    url: `${server}/api/auth/login`,
    options: {
      method: 'POST',
      headers: { Authorization: token },
      body: JSON.stringify({ loginName: 'member', password: 'Pavona123' }),
    },
  },
  response: {
    url: `${server}/api/auth/Login`,
    status: 200,
    headers: {},
    text: JSON.stringify({ success: true, data: { token } }),
  },
  result: { success: true, data: { token } },
};
const offline: NetworkRecordEntry = {
  name: 'x',
  request: {
    url: 'https://b.example/x',
    options: { method: 'GET', headers: { Authorization: 'not an in-system api' } },
  },
  error: 'Network request failed',
};
/**
 * Status 200 together with success false shows that the HTTP status alone doesn't make a success.
 * The error text is inherited from the offline entry by the spread.
 */
const refused: NetworkRecordEntry = {
  ...offline,
  response: { url: 'https://b.example/x', status: 200, headers: {}, text: '{}' },
  result: { success: false, errorMsg: '没有权限' },
};

test('shows and copies an exchange without its login and passwords', () => {
  const lines = Object.fromEntries(details(signIn));
  expect(lines['token:']).toBe('****41f7');
  expect(lines['body:']).toBe('{"loginName":"member","password":"****"}');
  const copy = toJson(signIn);
  expect(JSON.parse(copy)).toEqual({
    url: `${server}/api/auth/login`,
    status: 200,
    body: { loginName: 'member', password: '****' },
    result: { success: true, data: { token: '****' } },
    error: '',
  });
  // The login also sits in the response text and in the result, so both outputs are searched as a
  // whole for the password and for a middle piece of the token.
  expect(JSON.stringify(lines) + copy).not.toMatch(/Pavona123|93aa/);
});

test('a request without any reply counts as failed and lacks only what it has not', () => {
  expect([signIn, offline, refused].map(succeeded)).toEqual([true, false, false]);
  expect(summary(offline)).toEqual({
    address: 'https://b.example/x',
    method: 'GET',
    status: '',
    success: false,
    errorMsg: '',
  });
  expect(summary(signIn).address).toBe('/api/auth/login');
  expect(summary(refused).errorMsg).toBe('没有权限');
  expect(Object.fromEntries(details(offline))).toMatchObject({
    'token:': 'not an in-system api',
    'body:': '',
    'result:': '{}',
    'error:': 'Network request failed',
  });
  expect(JSON.parse(toJson(offline))).toMatchObject({
    status: '',
    body: '',
    result: {},
    error: 'Network request failed',
  });
});

test('finds requests by any part of the address that answered', () => {
  const all = [signIn, offline];
  expect(search(all, 'auth/login')).toEqual([signIn]);
  // Every string contains the empty one, so even the entry without a response, whose address
  // counts as '', is found.
  expect(search(all, '')).toEqual(all);
});
