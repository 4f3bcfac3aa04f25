import assert from 'node:assert/strict';
import { test } from 'node:test';
import { signIn, toast } from './browser.ts';
import { dev, page, phone, server } from './fixture.ts';

test('dues for a comrade: broken off in one payment app, paid with the other, found in the records', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/MyPartyMembershipDues');
  await page.getByRole('switch', { name: '代交党费' }).click();
  await page.getByText('选择代交人').click();
  await page.getByPlaceholder('请输入党员姓名').fill('周启明');
  await page.getByText('周启明').click();
  await page.getByText('完成').click();
  await page.getByText('选择交费月份').click();
  await page.getByRole('button', { name: /需补交$/ }).click();
  await page.getByRole('button', { name: '关闭' }).click();

  await dev('pay', { page: 'complains' });
  await page.getByText('提交支付').click();
  await toast(page, '商家参数格式有误，请联系商家解决');
  await dev('pay', { page: 'opens' });

  await page.getByRole('button', { name: /^交费金额/ }).click();
  await page.getByText('数字安全键盘').waitFor();
  await page.getByText('支付方式').click(); // the keys go, and the rows move, but not under the finger
  await page.getByText('支付宝支付').click();
  await page.clock.runFor(3000);
  await page.getByText('提交支付').click();
  await page.getByRole('button', { name: '确认付款' }).click();
  await page.clock.runFor(5000);
  await page.getByText('已完成支付').click();
  await page.getByText('正在处理').waitFor(); // Alipay's orders can't be asked after
  await page.getByRole('button', { name: '确定' }).click();
  const newest = page.getByRole('button', { name: /代交/ }).first();
  await newest.click();
  await page.getByText('交费详情').waitFor();
  assert.equal(await page.getByText('支付宝', { exact: true }).count(), 1);
});
