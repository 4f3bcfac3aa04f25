// What one member posts is liked and answered by another, who hears of the answer in turn.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { openPhone, type Phone, signIn, toast } from './browser.ts';
import { browser, button, dev, phone, server, tap } from './fixture.ts';

/**
 * signIn only prepares what is stored before a page loads, so it has to come before goto. The post
 * is awaited so that both phones show it before anyone reacts.
 */
const openCircle = async (on: Phone, loginName: string, customer: string): Promise<Page> => {
  await signIn(on, server.address, loginName, customer);
  await on.page.goto('/RedCircle');
  await on.page.getByText('今天和大家一起清洁园区').waitFor();
  return on.page;
};
const answer = async (page: Page, how: '点赞' | '评论') => {
  await page.getByLabel('点赞或评论').first().click();
  await tap(how, page);
};

// The two numbers are what the author's page announces before and after the other one's like and
// comment. For the first customer these two raise 3 to 5; a 0 means that nothing is waited for at
// the start.
for (const [customer, kind, first, news] of [
  ['1001', 'counts at the server', 3, 5],
  ['1008', 'hears by the socket', 0, 1],
] as const) {
  test(`a post is liked and answered, and its author, who ${kind}, answers back`, async () => {
    const other = await openPhone(browser, server.address, { clock: true });
    const [member, secretary] = await Promise.all([
      openCircle(phone, 'member', customer),
      openCircle(other, 'secretary', customer),
    ]);
    // Waited for before the other one acts, or the number could already include the like.
    if (first) await button(`${first}条新消息`, member).waitFor();

    await answer(secretary, '点赞');
    // The comma before the name shows that the like was added behind earlier ones.
    await secretary.getByText(/，周启明$/).waitFor();
    // The connection breaks: what was written is still there, and goes out once more if it is meant to.
    await dev('rule', { path: '/api/rsDiscuss/add', status: 0 });
    await answer(secretary, '评论');
    const field = secretary.getByPlaceholder('评论: 林晓雨');
    await field.fill('辛苦了，干得漂亮！');
    await tap('评论', secretary);
    await toast(secretary, '网络连接失败!');
    assert.equal(await field.inputValue(), '辛苦了，干得漂亮！');
    // The same path without a status lifts the rule, so the next attempt reaches the server.
    await dev('rule', { path: '/api/rsDiscuss/add' });
    // A dblclick isn't spread out by takeTime, so both taps arrive at once. As the same text
    // failed before, the app asks whether to submit it again.
    await button('评论', secretary).dblclick();
    await secretary.getByRole('dialog').getByText('再次提交', { exact: true }).click();
    await field.waitFor({ state: 'detached' });

    await tap(`${news}条新消息`, member);
    await tap(/^周启明：\s*辛苦了/, member);
    await tap(/查看更多评论/, member);
    await tap(/^周启明：辛苦了/, member);
    // two quick taps sent one comment
    assert.equal(await member.getByText('周启明：辛苦了，干得漂亮！').filter({ visible: true }).count(), 1);
    await member.getByPlaceholder('回复：周启明').fill('谢谢书记！');
    await tap('评论', member);

    // Exactly one: the author's reply is the only thing new to the other phone.
    await tap('1条新消息', secretary);
    await secretary.getByText('林晓雨回复周启明：').waitFor();
    await secretary.getByText('谢谢书记！').waitFor();
    // Opened here and not by the fixture, so it is closed here too.
    await other.close();
  });
}
