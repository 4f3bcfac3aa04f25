// A room that two people want at the same time, and the door that the one who got it signs in at.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { openPhone, signIn, tapPause, toast } from './browser.ts';
import { browser, dev, page, phone, server } from './fixture.ts';

/**
 * The pause comes before the click, so a press right after another step is never too quick for the
 * page.
 */
const press = async (on: Page, name: string) => {
  await on.clock.runFor(tapPause);
  await on.getByRole('button', { name, exact: true }).filter({ visible: true }).last().click();
};
/**
 * The label of the day as the calendar names it, which also demands that it can be booked. setDate
 * carries over the end of a month: on 31 January the 32nd becomes 1 February, giving '2月1日，可预约',
 * as months count from 0.
 */
const tomorrow = () => {
  const day = new Date();
  day.setDate(day.getDate() + 1);
  return `${day.getMonth() + 1}月${day.getDate()}日，可预约`;
};

/** As far as the filled form. */
async function fill(on: Page, slot: string) {
  await on.goto('/VenueBookingDetail?id=venue-2');
  await press(on, '预约');
  await on.clock.runFor(tapPause);
  await on.getByRole('button', { name: tomorrow() }).click();
  // The start of the slot is enough, since the text is matched in part.
  await on.getByText(slot).click();
  await press(on, '下一步：填写预约信息');
  await on.clock.runFor(tapPause);
  await on.getByLabel('单位名称').fill('软件研发党支部');
  await on.getByLabel('参与人数').fill('15');
  await on.getByLabel('申请用途').fill('支部主题党日');
}

test('one of two gets the slot, the other keeps the form and learns why', async () => {
  await signIn(phone, server.address, 'member');
  const rival = await openPhone(browser, server.address, { clock: true });
  await signIn(rival, server.address, 'secretary');
  // Both forms are filled before either is sent, so both users saw the slot as free. Otherwise the
  // second couldn't choose it at all.
  await fill(page, '14:00~');
  await fill(rival.page, '14:00~');
  await press(page, '提交预约申请');
  await toast(page, '提交成功');
  await page.getByText('基本信息').waitFor();
  await press(rival.page, '提交预约申请');
  await toast(rival.page, '该时间段刚刚被他人预约，请选择其他时间');
  // The refusal leaves the form open with what was typed, so another time can be chosen without
  // starting over.
  assert.equal(await rival.page.getByLabel('申请用途').inputValue(), '支部主题党日');
  await rival.close();

  // Stands in for the person who grants bookings; without it the list wouldn't show 已通过.
  await dev('approve');
  await page.goto('/MyVenueBooking');
  await page.getByText('已通过').first().waitFor();
  await page.getByText('党员活动室1').first().click();
  await page.getByText(/ 14:00~15:00$/).waitFor();
  await press(page, '取消预约');
  await page.getByText('确定', { exact: true }).last().click();
  await page.getByText('已取消预约').waitFor();
  assert.equal(await page.getByRole('button', { name: '取消预约', exact: true }).count(), 0);
  const cancelled = page.getByText('已取消', { exact: true });
  // The word may already stand on the page for this or other bookings. As nth counts from 0,
  // nth(before) is one more than there were: with 2 before, it waits for a third.
  const before = await cancelled.count();
  await press(page, '返回');
  await cancelled.nth(before).waitFor(); // in the list below, too
});

test('signs in at the door, and the list behind knows it', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/VBSignListPage?sn=venue-1&code=582913');
  await page.getByText('未签到').click();
  const punch = page.getByRole('button', { name: /立即打卡/ });
  // The connection breaks on signing in until the rule without a status, below, lifts it.
  await dev('rule', { method: 'POST', path: '/api/service/space/spaceSignIn', status: 0 });
  await punch.click();
  await toast(page, '网络连接失败!');
  // A failed attempt must not show a time as if it had worked.
  assert.equal(await page.getByText(/签到时间/).count(), 0);
  await dev('rule', { method: 'POST', path: '/api/service/space/spaceSignIn' });
  await page.clock.runFor(tapPause);
  // The same button must still be there and work after the failure, without opening the page
  // again.
  await punch.click();
  await page.getByText(/签到时间/).waitFor();
  await press(page, '返回');
  // The list was loaded before the signing in, so it has to take the change over when the user
  // comes back.
  await page.getByText('已签到').waitFor();
});
