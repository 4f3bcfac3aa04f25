/*
 * Checks which page `pageOfCode` chooses for a scanned text, and with which params. Each row of
 * the table pairs a text with a function that builds the expected page from it; the helpers above
 * the table are those functions, or make them.
 */
import { setConfig } from '~/core/environment';
import { pageOfCode, type CodePage } from './scannedCode';

const server = 'https://party.test/dj';
/**
 * Has the mark by which surveys are known, so that in the rows with it the address alone decides
 * whether the login is added.
 */
const survey = 'id=1&ruvoType=wjdc';
beforeEach(() => setConfig({ server, im: '', updateServer: '', goldMaster: '', appName: '', cid: '1' }));

const code = (value: object) => JSON.stringify(value);
const page = (name: string, params: object) => (text: string) =>
  ({ name, params: { qrData: text, ...params } }) as CodePage;
/**
 * JSON that names no known sign-in page still leads to a sign-in, but only after a question.
 */
const asks = (text: string): CodePage => ({ name: 'QRResult', params: { qrData: text }, asksFirst: true });
const shows = (text: string): CodePage => ({ name: 'QRCodeText', params: { text } });
const browses = (url: string) => (): CodePage => ({ name: 'News', params: { url } });
const venue = (): CodePage => ({ name: 'VBSignListPage', params: { sn: 'v1', code: '58' } });

test.each<[text: string, opens: (text: string) => CodePage]>([
  [code({ sn: 'v1', verification_code: '58' }), venue],
  [code({ sn: 'v1', verification_code: '58', type: 'amSweepSignin' }), venue],
  [code({ sn: '', verification_code: '58' }), asks],
  [code({ uuid: 'a1', type: 'amSweepSignin' }), page('ActivityQResult', { from: 'Activity' })],
  [code({ uuid: 's1', type: 'VOLUNTEERSERVICE' }), page('VolunteerServiceQResult', {})],
  [code({ uuid: 'p1', type: 'DQHDDetail' }), page('DQHDQRResult', {})],
  [code({ uuid: 't1' }), asks],
  [code({ type: 'toString' }), asks],
  [code({ type: { toString: 1 } }), asks],
  ['5', asks],
  ['"text"', asks],
  ['[]', asks],
  ['null', shows],
  ['', shows],
  ['HTTPS://party.test/dj', shows],
  ['{"uuid":', shows],
  [`${server}/page?id=1`, browses(`${server}/page?id=1`)],
  [`${server}/survey?${survey}`, browses(`${server}/survey?${survey}&token=secret`)],
  ...[
    `https://elsewhere.test/?from=${server}/&${survey}`,
    `https://party.test.elsewhere.test/dj/?${survey}`,
    `https://party.test:8443/dj/survey?${survey}`,
    `http://party.test/dj/survey?${survey}`,
    `${server}-other/survey?${survey}`,
    `${server}@elsewhere.test/?${survey}`,
    `${server}/../other/survey?${survey}`,
    `${server}/%2e%2E/other/survey?${survey}`,
    `${server}/.\t./other/survey?${survey}`,
  ].map((text): [string, () => CodePage] => [text, browses(text)]),
])('%s', (text, opens) => {
  // `from` is passed in for every row but expected in the one for "ActivityQResult" alone, so a
  // leak into other pages' params would fail.
  expect(pageOfCode(text, { from: 'Activity' }, 'secret')).toEqual(opens(text));
});
