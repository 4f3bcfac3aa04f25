// A wish from its publication to the confirmed pictures, with both sides open side by side.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { picture } from '../server/core/pictures.ts';
import { openPhone, password, signIn, toast } from './browser.ts';
import { browser, dev, page, phone, server } from './fixture.ts';

const title = '收音机不响了，想请人修一修';
const press = async (on: Page, name: string | RegExp) => {
  await on.clock.runFor(700);
  await on.getByRole('button', { name, exact: true }).filter({ visible: true }).last().click();
};
/** Sends while the connection is cut at this call. */
const pressInVain = async (on: Page, path: string) => {
  await dev('rule', { method: 'POST', path, status: 0 });
  await press(on, '发布');
  await toast(on, '网络连接失败!');
  await dev('rule', { method: 'POST', path });
};
const addPictures = async (on: Page, place: number, count: number) => {
  const button = on.getByLabel('添加图片').nth(place);
  const [chooser] = await Promise.all([on.waitForEvent('filechooser'), button.click()]);
  const file = (name: string) => ({ name, mimeType: 'image/png', buffer: Buffer.from(picture(name, 256)) });
  await chooser.setFiles(Array.from({ length: count }, (_, number) => file(`${place}-${number}.png`)));
};

const fillIn = async () => {
  await press(page, /^党群服务中心/);
  await page.clock.runFor(700);
  await page.getByText('学院街社区1号党群服务中心').click();
  await page.getByLabel('标题').fill(title);
  await page.getByLabel('受益人').fill('秦奶奶');
  await page.getByLabel('手机号').fill('199-0000-1234 转 567');
  await press(page, /^类型/);
  await page.getByText('生活帮助', { exact: true }).last().click();
  await addPictures(page, 0, 1);
  await page.getByLabel('添加图片').nth(1).waitFor({ state: 'detached' });
  await addPictures(page, 0, 3);
};

test('a wish is published, claimed, reported over a bad network and confirmed', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/HelpParirsMainPage');
  await page.getByText('我发布的(5)').waitFor();
  await press(page, '新增微心愿');
  await press(page, '发布');
  await toast(page, '请选择党群服务中心');
  await fillIn();
  await page.getByText('上传照片(3/3)').waitFor();
  assert.equal(await page.getByLabel('添加图片').count(), 0);
  await pressInVain(page, '/api/v2.0/minuteWish/publish');
  assert.equal(await page.getByLabel('手机号').inputValue(), '19900001234');
  await press(page, '发布');
  await press(page, '再次提交');
  await toast(page, '发布成功！');
  await page.clock.runFor(1700);
  await page.getByText('我发布的(6)').waitFor();

  await dev('approve');
  const helper = await openPhone(browser, server.address, { clock: true });
  await signIn(helper, server.address, 'secretary');
  const other = helper.page;
  await other.goto('/HelpParirsMainPage');
  await other.getByText('我认领的(2)').waitFor();
  await other.getByText(title).click();
  await press(other, '我要认领');
  await toast(other, '认领成功！');
  await press(other, '已完结');
  await other.clock.runFor(700);
  await other.getByLabel('描述').fill('收音机已经修好，老人又能听戏了');
  await addPictures(other, 0, 1);
  await pressInVain(other, '/api/storage/record');
  await press(other, '发布');
  await toast(other, '发布成功');
  await other.clock.runFor(1700);
  await other.getByText(/等待确认,剩余时间 0[23]天/).waitFor();
  assert.equal(await other.getByRole('button', { name: '取消认领' }).count(), 0);
  await press(other, '返回');
  await other.getByText('我认领的(3)').waitFor();

  await press(page, '我发布的(6)');
  await page.clock.runFor(700);
  await page.getByText(title).click();
  await page.getByText('收音机已经修好，老人又能听戏了').waitFor();
  await press(page, '确认完结');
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
  await press(page, '发布');
  await dev('rule', { path: '/api/v1.9/notice/count', status: 401, body: { error: 'Unauthorized' }, times: 1 });
  await page.clock.runFor(30_000);
  await press(page, '重新登录');

  await page.getByPlaceholder('请输入客户号').fill('1001');
  await press(page, '下一步');
  await page.getByPlaceholder('请输入登录名').fill('secretary');
  await page.getByPlaceholder('请输入密码').fill(password);
  await press(page, '登录');
  await page.getByRole('dialog').getByRole('button', { name: '登录' }).click();
  await page.getByRole('tab', { name: '首页' }).waitFor();
  await dev('rule', upload);
  await page.clock.runFor(5000);
  await page.waitForLoadState('networkidle');
  const log = (await (await fetch(`${server.address}/dev/log`)).json()) as { path: string; method: string }[];
  const sent = log.filter(({ method, path }) => method === 'POST' && /record|publish/.test(path));
  assert.deepEqual(
    sent.map(({ path }) => path),
    [upload.path],
  );
});
