// With a server that fails, each page says so: none is blank, and none calls empty what it couldn't load.
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { storedLogin } from '../e2e/browser.ts';
import { phoneWithServer } from './phone.ts';

/** Whatever a page takes to know what it is about. */
const id = '1';
const about = { id, orgId: id, userId: id, taskId: id, useId: id, fbId: id, grp_id: id, sn: id, companyId: id };
const one = { id, attendanceId: id, examId: id, path: id };
const params = {
  ...about,
  data: one,
  detailModel: one,
  fromItem: one,
  params: one,
  item: one,
  type: 'cms',
  source: 'cms',
};

const says = /加载失败|点击重试|^--/;
const callsEmpty = /^(暂无|没有数据|到底啦)/;

/**
 * Forms, which ask again for what they offer once that is wanted; a chat, which says how to load it; papers that close; a
 * book that lies on the phone.
 */
const others =
  /^(PublishActivityPage|AddDYInformationPage|HelpParirsChooseTipPage|IMChatRoom|CheckMyselfExam|SelfExam|BOOK)$/;

after(() => setTimeout(() => process.exit(), 100));

test('a page that could load nothing says so', { timeout: 300_000 }, async () => {
  const stored = (address: string) => storedLogin(address, 'secretary');
  const { phone } = await phoneWithServer(stored, { timeless: true });
  await phone.see('资讯');
  await phone.settle(1000);
  const send = globalThis.fetch;
  let failed = 0;
  globalThis.fetch = async (input, options) => {
    const url = String(input);
    if (!url.includes('/api/')) return send(input, options);
    if (options?.method !== 'POST') failed++;
    return new Response('{}', { status: 500 });
  };
  const words = () => phone.views().filter(({ view }) => view === 'RCTRawText');
  const wrong: string[] = [];
  for (const page of phone.routes().filter((route) => !['Home', 'APP', 'ComingPage'].includes(route))) {
    const below = new Set(words().map(({ handle }) => handle));
    failed = 0;
    phone.topPage().push(page, params);
    await phone.settle(300);
    const texts = words().flatMap(({ handle, props }) => (below.has(handle) ? [] : [String(props.text)]));
    const isSaid = texts.some((text) => says.test(text)) && !texts.some((text) => callsEmpty.test(text));
    if (failed && !isSaid && !others.test(page)) wrong.push(`${page}: ${texts.join(' | ').slice(0, 200)}`);
    for (let open = 0; phone.topPage()?.state.routeName !== 'Home' && open < 5; open++) {
      phone.topPage()?.pop();
      await phone.settle(100);
    }
  }
  assert.deepEqual(wrong, []);
});
