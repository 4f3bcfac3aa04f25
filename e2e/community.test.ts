// Saturday's clean-up: from enrolling to signing in, for who comes and for who leads it.
import assert from 'node:assert/strict';
import fs from 'node:fs';
import { test } from 'node:test';
import { openPhone, signIn, tapPause, toast } from './browser.ts';
import { back, browser, dev, log, page, phone, quiet, server, soon, openOwn } from './fixture.ts';

/**
 * Pages lie on top of each other, so of several equal texts the last visible one is meant. The
 * pause follows the tap, so the next one isn't too early for the app.
 */
const tap = async (text: string | RegExp, on = page) => {
  await on.getByText(text, { exact: true }).filter({ visible: true }).last().click();
  // The second phone is opened without a clock that can be moved, so there the pause passes in
  // real time.
  await (on === page ? page.clock.runFor(tapPause) : on.waitForTimeout(tapPause));
};
/** A refusal, for a browser would itself repeat what was cut off once. */
const busy = { times: 1, body: { success: false, errorMsg: '系统繁忙' } };
/** The scanned text stands in quotes there, or it would be read as a record. */
const code = (uuid: string, type = 'VOLUNTEERSERVICE', result = 'VolunteerServiceQResult') =>
  `/${result}?qrData=${encodeURIComponent(JSON.stringify(JSON.stringify({ uuid, type })))}`;
test('a member enrols and signs in over a bad network; the organiser sees it, and decides on leave', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/VolunteerServiceDetail?id=volunteer-1');
  // Applies once only: the first tap is refused and the next one gets through without the rule
  // being lifted.
  await dev('rule', { method: 'POST', path: '/api/volunteerService/vsEnroll', ...busy });
  await tap('立即报名');
  await toast(page, '系统繁忙');
  await quiet(); // the button is deaf until the service has been read again
  // it worked, and the page can't be read again: nobody enrols twice
  await dev('rule', { path: '/api/volunteerService/pc/getById', status: 500 });
  await tap('立即报名');
  await page.getByText('等待审核').waitFor();
  assert.equal(await page.getByText('立即报名').count(), 0);
  await dev('rule', { path: '/api/volunteerService/pc/getById' });

  await dev('approve');
  for (let step = 0; step < 2; step++) await dev('gathering', { id: 'volunteer-1' });
  await dev('rule', { method: 'POST', path: '/api/volunteerService/sign', ...busy });
  await openOwn(page, code('volunteer-1'));
  await page.getByText('系统繁忙').waitFor();
  // The same code once more: the single refusal is used up, so a failed scan must not stand in the
  // way of a second one.
  await openOwn(page, code('volunteer-1'));
  await page.getByText('您已成功扫码参加活动！').waitFor();
  await tap('查看志愿服务详情');
  await page.getByText('您已签到').waitFor();

  const other = await openPhone(browser, server.address);
  await signIn(other, server.address, 'secretary');
  await other.page.goto('/VolunteerServiceDetail?id=volunteer-1');
  await tap('签到记录', other.page);
  // Evaluated anew at each use: whoever is signed in no longer matches, and the number of rows
  // falls by one.
  const rows = other.page.getByRole('button', { name: /未签到/ }).filter({ visible: true });
  await rows.first().waitFor();
  // count() doesn't wait, so the first row is awaited before it; a list still loading would give
  // 0.
  const missing = await rows.count();
  await rows.first().click();
  await tap('确定', other.page);
  await toast(other.page, '签到成功!');
  // The toast may come before the list has changed, hence soon() around a count that doesn't wait
  // by itself.
  await soon(async () => assert.equal(await rows.count(), missing - 1));
  await other.page.getByRole('button', { name: '返回' }).last().click();
  await tap('请假人员', other.page);
  await tap(/^请假理由/, other.page);
  await tap('驳回', other.page);
  await other.page.getByPlaceholder('请输入驳回理由').fill('人手不够');
  await tap('确定', other.page);
  await other.page.getByText('审批意见').waitFor();
  // Once leave is refused with a reason, the decision is final and agreeing is no longer offered.
  assert.equal(await other.page.getByText('通过', { exact: true }).filter({ visible: true }).count(), 0);
  await other.close();
});

test('an activity of a service centre shows its pictures, and whoever enrolled signs in by its code', async () => {
  const id = 'service-activity-3';
  await signIn(phone, server.address, 'member');
  await page.goto(`/DQHDDetail?id=${id}`);
  // 390 is the phone's width, so a picture has to fill the page from side to side, and the height
  // shows that it isn't just an empty strip.
  await page.waitForFunction(() => [...document.images].some(({ width, height }) => width === 390 && height > 200));
  await tap('立即报名');
  await page.getByText('报名审批中').waitFor();
  await dev('approve');
  for (let step = 0; step < 2; step++) await dev('gathering', { id });
  // The same kind of code as for a service, but with its own type and its own result page: the
  // path begins with /DQHDQRResult and carries the id as uuid.
  await openOwn(page, code(id, 'DQHDDetail', 'DQHDQRResult'));
  await tap('查看党群活动详情');
  assert.equal(await page.getByRole('button', { name: '已签到' }).isDisabled(), true);
});

test('nine pictures of a service: what the server refuses stays chosen, and is not sent again', async () => {
  await signIn(phone, server.address, 'secretary');
  await page.goto('/VolunteerServiceDetail?id=volunteer-9');
  await page.getByLabel('更多服务相册').click();
  await page.clock.runFor(tapPause);
  const choose = async (buffers: Buffer[]) => {
    // Waiting for the chooser begins before the click that opens it; started afterwards, it could
    // miss the event.
    const [chooser] = await Promise.all([
      page.waitForEvent('filechooser'),
      page.getByLabel('从手机相册选择').last().click(),
    ]);
    await chooser.setFiles(
      buffers.map((buffer, place) => ({ name: `现场${place}.png`, mimeType: 'image/png', buffer })),
    );
  };
  const picture = fs.readFileSync('src/images/logo.png');
  // A sound picture and a broken one together: the broken one has to be reported and must not keep
  // the following choice from working.
  await choose([picture, Buffer.from('damaged')]);
  await toast(page, '图片读取失败，请换一张重试');
  // More than fit: of eleven further pictures only as many are taken as make nine in all.
  await choose(Array(11).fill(picture));
  const chosen = page.getByLabel(/^待上传照片/);
  // The ninth is awaited first, for count() would otherwise see a list that is still filling.
  await chosen.nth(8).waitFor();
  assert.equal(await chosen.count(), 9);
  // Refuses the second half of an upload. The files are already stored by then, and only adding
  // them to the service fails.
  await dev('rule', { method: 'POST', path: '/api/volunteerService/addPhoto', ...busy });
  await tap('上传');
  await toast(page, '系统繁忙');
  assert.equal(await chosen.count(), 9);
  await back();
  await page.getByText('退出将不保存!').waitFor();
  // Declining to leave must keep the chosen pictures, since the upload after it needs them.
  await tap('取消');
  await tap('上传');
  await page.getByLabel('照片10', { exact: true }).waitFor();
  // Anchored at both ends, so neither the buttons for deleting nor the pictures still waiting are
  // counted.
  const photos = page.getByRole('button', { name: /^照片\d+$/ }).filter({ visible: true });
  // Taken after the upload and before the deletion, as the measure for the end of the test.
  const before = await photos.count();
  await tap('编辑');
  await page.getByLabel('删除照片1', { exact: true }).click();
  await tap('确定');
  await toast(page, '删除成功！');
  // opened again at once, it doesn't come back
  await page.evaluate(() => (window as any).phone.pressBack());
  await page.getByLabel('更多服务相册').click();
  await photos.first().waitFor();
  assert.equal(await photos.count(), before - 1);
  // Two attempts at uploading, but one request with files: the second attempt used what the first
  // had stored.
  assert.equal((await log()).filter(({ path }) => path.endsWith('/api/storage/activity')).length, 1);
});
