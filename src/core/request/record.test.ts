/*
 * Runs the masking of texts, tokens, records and whole exchanges, and checks both what disappears
 * and what has to stay. Plain text goes through the patterns of maskText; mask walks records and
 * hands the strings in them to maskText; maskEntry adds what only the address can tell.
 */
import { mask, maskEntry, maskText, maskToken } from './record';

/**
 * The quote and the backslash are escaped in JSON, so a pattern that stopped at the first quote
 * would leave the tail of the value readable.
 */
const secret = 'Geheim"1\\x';
const json = JSON.stringify({ newPassword: secret, size: 3 });

test.each([
  ['a query', 'https://a.example/x?size=3&password=a,b;c%22d&token=t%3D1#top', 'size=3&password=****&token=****'],
  ['a form', 'client_secret=s3cret&grant_type=client', 'client_secret=****&grant_type=client'],
  ['JSON', json, '{"newPassword":"****","size":3}'],
  ['spaced JSON with a number', '{ "password" : 620418, "a": "b" }', '{ "password" : "****", "a": "b" }'],
  ['JSON in JSON', JSON.stringify({ intro: json }), JSON.stringify({ intro: '{"newPassword":"****","size":3}' })],
  ['JSON twice in JSON', JSON.stringify(JSON.stringify({ a: json })), '\\\\\\"newPassword\\\\\\":\\\\\\"****\\\\\\"'],
  [
    'JSON in a query',
    `/x?user=${encodeURIComponent(json)}&b=1`,
    '%22newPassword%22%3A%22****%22%2C%22size%22%3A3%7D&b=1',
  ],
  ['a cut reply', '{"data":{"token":"abc"},"list":[{"i', '{"data":{"token":"****"},"list":[{"i'],
  ['a number under its name', '{"identity":"90010119900101X","userName":"秦明月"}', '"****","userName":"秦明月"'],
  ['an identity number', '/api/member?searchValue=900101199503072416&size=20', 'searchValue=****&size=20'],
])('blots the secrets out of %s', (_name, text, shown) => {
  // Several rows give only the part around the mask. The second check scans the whole output for
  // leftovers.
  expect(maskText(text)).toContain(shown);
  expect(maskText(text)).not.toMatch(/Geheim|s3cret|abc|620418|9001/);
});

test('leaves what is no secret as it came', () => {
  // The id has more digits than a JavaScript number holds exactly. It survives because the text is
  // changed by patterns and never parsed and written again.
  const text = '{"success":true,"data":{"token":"","password":null,"id":1234567890123456789,"name":"林晓雨"}}';
  expect(maskText(text)).toBe(text);
  expect(maskToken('no_token')).toBe('no_token');
  expect(maskToken('8d0c-41f7')).toBe('****41f7');
});

test('masks records and forms on a copy', () => {
  const body = { oldPassword: secret, weak: false, list: [{ gridMan: { password: 7 } }, json] };
  expect(mask(body)).toEqual({
    oldPassword: '****',
    weak: false,
    list: [{ gridMan: { password: '****' } }, '{"newPassword":"****","size":3}'],
  });
  expect(body.oldPassword).toBe(secret);
  // A form's field says in its name that the value beside it is secret; the key "value" alone
  // would not give it away.
  expect(mask([{ name: 'password', value: 'x1' }])).toEqual([{ name: 'password', value: '****' }]);
});

test('an exchange that hands out a key shows neither the key in its address nor in its reply', () => {
  const key = '5b1f-77aa';
  const exchange = (url: string, data: unknown) =>
    maskEntry({
      name: key,
      request: { url, options: { method: 'GET', headers: { Authorization: key } } },
      response: { url, status: 200, headers: { 'set-cookie': `s=${key}` }, text: JSON.stringify({ data }) },
      result: { success: true, data },
    });
  // The path marks this exchange as one about a key, so its name, the rest of the path and a reply
  // that is a bare string are all hidden.
  const masked = exchange(`https://a.example/dj/api/user/sms/${key}?code=1`, key);
  expect(JSON.stringify(masked)).not.toContain(key);
  expect(masked.result).toEqual({ success: true, data: '****' });
  const map = exchange(`https://map.example/geocoder/v2/?pois=1&ak=${key}&mcode=00:11%3B${key}&location=3,1`, 'plain');
  expect(map.request.url).toBe('https://map.example/geocoder/v2/?pois=1&ak=****&mcode=****&location=3,1');
  // The same kind of reply from an ordinary address stays readable: a bare string is hidden only
  // where the address says that it is a key.
  expect(exchange('https://a.example/api/news', 'plain').result).toEqual({ success: true, data: 'plain' });
});
