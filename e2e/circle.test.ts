// What one member posts is liked and answered by another, who hears of the answer in turn.
import assert from 'node:assert/strict';
import { after, afterEach, before, beforeEach, test } from 'node:test';
import type { Browser, Page } from 'playwright-core';
import { anyCustomer, launch, openPhone, type Phone, signIn, startSample, toast } from './browser.ts';

let browser: Browser;
let server: Awaited<ReturnType<typeof startSample>>;
let phones: Phone[];

before(async () => {
  [browser, server] = await Promise.all([launch(), startSample(anyCustomer)]);
});
after(() => Promise.all([browser.close(), server.stop()]));
const dev = (name: string, body: object = {}) =>
  fetch(`${server.address}/dev/${name}`, { method: 'POST', body: JSON.stringify(body) });
beforeEach(() => dev('reset'));
afterEach(() => Promise.all(phones.map((phone) => phone.close())));

const openCircle = async (loginName: string, customer: string): Promise<Page> => {
  const phone = await openPhone(browser, server.address, { clock: true });
  phones.push(phone);
  await signIn(phone, server.address, loginName, customer);
  await phone.page.goto('/RedCircle');
  await phone.page.getByText('今天和大家一起清洁园区').waitFor();
  return phone.page;
};
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();
/** A tap, and time enough for the next one to count. */
const press = async (page: Page, name: string | RegExp) => {
  await button(page, name).click();
  await page.clock.runFor(600);
};
const answer = async (page: Page, how: '点赞' | '评论') => {
  await page.getByLabel('点赞或评论').first().click();
  await press(page, how);
};

for (const [customer, kind, first, news] of [
  ['1001', 'counts at the server', 3, 5],
  ['1008', 'hears by the socket', 0, 1],
] as const) {
  test(`a post is liked and answered, and its author, who ${kind}, answers back`, async () => {
    phones = [];
    const [member, secretary] = await Promise.all([openCircle('member', customer), openCircle('secretary', customer)]);
    if (first) await button(member, `${first}条新消息`).waitFor();

    await answer(secretary, '点赞');
    await secretary.getByText(/，周启明$/).waitFor();
    // The connection breaks: what was written is still there, and goes out once more if it is meant to.
    await dev('rule', { path: '/api/rsDiscuss/add', status: 0 });
    await answer(secretary, '评论');
    const field = secretary.getByPlaceholder('评论: 林晓雨');
    await field.fill('辛苦了，干得漂亮！');
    await press(secretary, '评论');
    await toast(secretary, '网络连接失败!');
    assert.equal(await field.inputValue(), '辛苦了，干得漂亮！');
    await dev('rule', { path: '/api/rsDiscuss/add' });
    await button(secretary, '评论').dblclick();
    await secretary.getByRole('dialog').getByText('再次提交', { exact: true }).click();
    await field.waitFor({ state: 'detached' });

    await press(member, `${news}条新消息`);
    await press(member, /^周启明：\s*辛苦了/);
    await press(member, /查看更多评论/);
    await press(member, /^周启明：辛苦了/);
    // two quick taps sent one comment
    assert.equal(await member.getByText('周启明：辛苦了，干得漂亮！').filter({ visible: true }).count(), 1);
    await member.getByPlaceholder('回复：周启明').fill('谢谢书记！');
    await press(member, '评论');

    await press(secretary, '1条新消息');
    await secretary.getByText('林晓雨回复周启明：').waitFor();
    await secretary.getByText('谢谢书记！').waitFor();
  });
}
