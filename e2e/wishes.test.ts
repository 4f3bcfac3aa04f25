// A wish from its publication to the confirmed pictures, with both sides open side by side.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { picture } from '../server/core/pictures.ts';
import { openPhone, password, signIn, toast } from './browser.ts';
import { browser, dev, leaveAndReturn, log, page, phone, quiet, server, tap } from './fixture.ts';

const title = '收音机不响了，想请人修一修';
/** Sends while the connection is cut at this call. */
const pressInVain = async (on: Page, path: string) => {
  // Status 0 stands for the cut connection; the same rule without a status, set after the toast,
  // lets the next attempt through.
  await dev('rule', { method: 'POST', path, status: 0 });
  await tap('发布', on);
  await toast(on, '网络连接失败!');
  await dev('rule', { method: 'POST', path });
};
const addPictures = async (on: Page, place: number, count: number) => {
  const button = on.getByLabel('添加图片').nth(place);
  // The wait for the chooser has to begin before the click, or its event could pass unheard.
  const [chooser] = await Promise.all([on.waitForEvent('filechooser'), button.click()]);
  const file = (name: string) => ({ name, mimeType: 'image/png', buffer: Buffer.from(picture(name, 256)) });
  await chooser.setFiles(Array.from({ length: count }, (_, number) => file(`${place}-${number}.png`)));
};

const fillIn = async () => {
  await tap(/^党群服务中心/);
  await tap(page.getByText('学院街社区1号党群服务中心'));
  await page.getByLabel('标题').fill(title);
  await page.getByLabel('受益人').fill('秦奶奶');
  // Holds 14 digits among dashes, spaces and a word; the form keeps the first eleven, 19900001234,
  // as the publishing test checks.
  await page.getByLabel('手机号').fill('199-0000-1234 转 567');
  await tap(/^类型/);
  await tap(page.getByText('生活帮助', { exact: true }).last());
  await addPictures(page, 0, 1);
  // With its one picture the first field loses its button, and the second field's button moves up
  // from index 1 to 0. Without this wait the next call could still hit the first field.
  await page.getByLabel('添加图片').nth(1).waitFor({ state: 'detached' });
  await addPictures(page, 0, 3);
};

test('a wish is published, claimed, reported over a bad network and confirmed', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/HelpParirsMainPage');
  await page.getByText('我发布的(5)').waitFor();
  await tap('新增微心愿');
  await tap('发布');
  await toast(page, '请选择党群服务中心');
  await fillIn();
  await page.getByText('上传照片(3/3)').waitFor();
  assert.equal(await page.getByLabel('添加图片').count(), 0);
  await pressInVain(page, '/api/v2.0/minuteWish/publish');
  assert.equal(await page.getByLabel('手机号').inputValue(), '19900001234');
  await tap('发布');
  await tap('再次提交');
  await toast(page, '发布成功！');
  await page.clock.runFor(1700);
  await page.getByText('我发布的(6)').waitFor();

  await dev('approve');
  const helper = await openPhone(browser, server.address, { clock: true });
  await signIn(helper, server.address, 'secretary');
  const other = helper.page;
  await other.goto('/HelpParirsMainPage');
  await other.getByText('我认领的(2)').waitFor();
  await tap(other.getByText(title));
  await tap('我要认领', other);
  await toast(other, '认领成功！');
  await tap('已完结', other);
  await other.getByLabel('描述').fill('收音机已经修好，老人又能听戏了');
  await addPictures(other, 0, 1);
  await pressInVain(other, '/api/storage/record');
  // The cut fell on the picture's upload here, and a second press goes straight through. After the
  // failed publish above, the form asked with 再次提交 before it sent again.
  await tap('发布', other);
  await toast(other, '发布成功');
  await other.clock.runFor(1700);
  await other.getByText(/等待确认,剩余时间 0[23]天/).waitFor();
  assert.equal(await other.getByRole('button', { name: '取消认领' }).count(), 0);
  await tap('返回', other);
  await other.getByText('我认领的(3)').waitFor();

  await tap('我发布的(6)');
  // The title may stand in more than one list of the page at a time, and only a visible one can be
  // tapped.
  await tap(page.getByText(title).filter({ visible: true }));
  await page.getByText('收音机已经修好，老人又能听戏了').waitFor();
  await tap('确认完结');
  // 确定 may be a button or plain text, and both may match at once; last() picks one, since
  // Playwright refuses a click on several matches.
  await page
    .getByRole('button', { name: '确定' })
    .or(page.getByText('确定', { exact: true }))
    .last()
    .click();
  await toast(page, '提交成功！');
  assert.equal(await page.getByText(/等待确认/).count(), 0);
  await helper.close();
});

test('what one user was still sending is not published by the next', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/HelpParirsAddPage');
  await fillIn();
  const upload = { method: 'POST', path: '/api/storage/record' };
  await dev('rule', { ...upload, delay: 600_000 });
  await tap('发布');
  const counting = { path: '/api/v1.9/notice/count' };
  await dev('rule', { ...counting, status: 401, body: { error: 'Unauthorized' } });
  await leaveAndReturn(); // counts anew
  await tap('重新登录');
  // Lifted before the secretary signs in, or the new session would meet the same 401.
  await dev('rule', counting);

  await page.getByPlaceholder('请输入客户号').fill('1001');
  await tap('下一步');
  await page.getByText('登录即同意').waitFor();
  await page.getByPlaceholder('请输入登录名').fill('secretary');
  await page.getByPlaceholder('请输入密码').fill(password);
  await tap('登录');
  await page.getByRole('dialog').getByRole('button', { name: '登录' }).click();
  await page.getByRole('tab', { name: '首页' }).waitFor();
  // Freed only now, with the secretary signed in, so that anything the member's form still had to
  // send would go out during the new session and show in the log.
  await dev('rule', upload);
  await page.clock.runFor(5000);
  await quiet();
  const sent = (await log()).filter(({ method, path }) => method === 'POST' && /record|publish/.test(path));
  // Four pictures and the wish itself were due. Just the one upload that was under way may appear,
  // so neither a further picture nor a publish has followed.
  assert.deepEqual(
    sent.map(({ path }) => path),
    [upload.path],
  );
});
