/*
 * Takes the dues form through two payments that do not go straight. In the first flow the member
 * pays for a comrade, is turned away by one payment app, pays with the other and looks the payment
 * up in the records. In the second the form goes stale: while two months are chosen on the phone,
 * one is settled by direct requests with the secretary's token. The server's log then shows
 * whether the form still placed an order for it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { signIn, storedLogin, toast } from './browser.ts';
import { dev, log, page, phone, server } from './fixture.ts';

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

  // Decides how the payment page behaves when it is opened next, so it has to be set before the
  // form is sent.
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
  // The comrade's newest record must name the app that was paid with in the end.
  assert.equal(await page.getByText('支付宝', { exact: true }).count(), 1);
});

test('a month that the secretary has paid meanwhile is not ordered again: the form shows and says what is left', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/MyPartyMembershipDues');
  await page.getByText('选择交费月份').click();
  await page.getByRole('button', { name: /需补交$/ }).click();
  await page
    .getByRole('button', { name: /待交费$/ })
    .first()
    .click();
  await page.getByRole('button', { name: '关闭' }).click();

  // The secretary acts through plain requests with a login of his own, so the member's open form
  // learns nothing of the payment.
  const { token } = await storedLogin(server.address, 'secretary');
  const call = async (path: string, body?: object) => {
    const headers = { authorization: token!, 'content-type': 'application/json' };
    // Without a body `JSON.stringify` gives undefined, and the request goes out as a GET with
    // none.
    const options = { method: body ? 'POST' : 'GET', headers, body: JSON.stringify(body) };
    return ((await (await fetch(`${server.address}/dj${path}`, options)).json()) as any).data;
  };
  const name = encodeURIComponent((await storedLogin(server.address, 'member')).userName!);
  const [member] = (await call(`/api/pay/myself/user/list?pageNum=1&pageSize=1&name=${name}`)).records;
  // A month of which something, but not all, has been paid: the one marked 需补交 that was chosen
  // above.
  const partlyPaid = member.myselfDuesPaymentBaseVos.find(
    ({ amount, monthBaseAmount }: any) => amount > 0 && amount < monthBaseAmount,
  );
  const due = Number(partlyPaid.monthBaseAmount);
  // The form counts in yuan and the order in its hundredths: with 30 due and 10 paid, (30 - 10) *
  // 100 = 2000 is ordered.
  const { payUrl } = await call(`/api/pay/unifiedorder/${member.userId}`, {
    paymentAmount: (due - partlyPaid.amount) * 100,
    payDateVoList: [partlyPaid.month],
    type: 'Android',
    paymentMethod: 'WECHATPAY',
  });
  // Settles the order without opening the payment page, whose address differs from this one in a
  // single part.
  await fetch(`${payUrl.replace('/page/', '/settle/')}?outcome=PAY_SUCCESS`, { method: 'POST' });

  await page.getByText('提交支付').click();
  // The settled month drops out, and what is left is the other month in full. That is why the
  // whole monthly amount is expected here, and not the part that was missing.
  await toast(page, `所选月份的交费情况已变化，还应交${due.toFixed(2)}元`);
  const orders = (await log()).filter(({ path }) => path.includes('/unifiedorder/'));
  // The one order is the secretary's from above; the form must have stopped before placing its
  // own.
  assert.equal(orders.length, 1);
  await page.getByRole('button', { name: `交费金额 ${due.toFixed(2)}` }).waitFor();
});
