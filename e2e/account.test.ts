// The ways into the app and out of it, and what a user changes about the account.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { password, signIn, tapPause, toast } from './browser.ts';
import { dev, phone, quiet, server } from './fixture.ts';

/** What the user reads in the newest message on the phone. */
const smsCode = async (): Promise<string> =>
  ((await (await fetch(`${server.address}/dev/sms`)).json()) as any).at(-1).code;

/**
 * The page's clock is moved on by hand before the tap, since time that passes in the test doesn't
 * count as a pause there. When several buttons carry the name, the last in the document is taken.
 */
const press = async (page: Page, name: string) => {
  await page.clock.runFor(tapPause);
  await page.getByRole('button', { name, exact: true }).last().click();
};
const type = (page: Page, field: string, text: string) =>
  page.getByPlaceholder(field, { exact: true }).last().fill(text);
const home = (page: Page) => page.getByRole('tab', { name: '首页' }).waitFor();

/**
 * The customer number comes first, and what follows depends on it: the login form, or the
 * customer's own page in a frame.
 */
async function findServer(page: Page) {
  await page.goto('/');
  await type(page, '请输入客户号', '1001');
  await press(page, '下一步');
}
async function enter(page: Page, loginName: string, secret: string) {
  await type(page, '请输入登录名', loginName);
  await type(page, '请输入密码', secret);
  await press(page, '登录');
  // The first tap on 登录 opens a dialog, whose button has the same name. The search is therefore
  // limited to the dialog.
  await page.getByRole('dialog').getByRole('button', { name: '登录' }).click();
}

test('forgets the password and gets back in', async () => {
  const { page } = phone;
  await findServer(page);
  // Spaces and a capital letter are put in on purpose: the code must still go to the user who
  // signs in as `member` below.
  await type(page, '请输入登录名', ' Member ');
  await type(page, '请输入密码', 'Forgotten1');
  await press(page, '找回密码');
  await press(page, '下一步');
  await page.getByText('验证码已发送至：199****0001').waitFor();
  // The wrong code goes first, which also shows that the form can be used again after a refusal.
  await type(page, '请输入验证码', 'wrong!');
  await press(page, '下一步');
  await toast(page, '验证码错误');
  await type(page, '请输入验证码', await smsCode());
  await press(page, '下一步');

  // Small letters alone are refused as too weak, while Better456 with capitals, small letters and
  // digits passes.
  await type(page, '输入密码', 'toosimple');
  await type(page, '再次输入密码', 'toosimple');
  await press(page, '确定修改');
  await page.getByText(/^密码强度不足/).waitFor();
  await type(page, '输入密码', 'Better456');
  await type(page, '再次输入密码', 'Better456');
  await press(page, '确定修改');
  await toast(page, '设置密码成功');
  // The form has to be gone before the fields are counted, so that the next lines look at the
  // login page. The forgotten password typed there earlier must no longer stand in it.
  await page.getByPlaceholder('再次输入密码').waitFor({ state: 'detached' });
  assert.equal(await page.getByPlaceholder('请输入登录名').count(), 1);
  assert.equal(await page.getByPlaceholder('请输入密码').inputValue(), '');
  await enter(page, 'member', 'Better456');
  await home(page);
});

test('signs in with a code by SMS', async () => {
  const { page } = phone;
  await findServer(page);
  await press(page, '验证码登录');
  await press(page, '获取验证码');
  await toast(page, '请输入手机号');
  await type(page, '请输入手机号', '+86 199 0000 0002'); // as the contacts have it
  await press(page, '获取验证码');
  await toast(page, '发送成功');
  await type(page, '请输入验证码', await smsCode());
  await press(page, '登录Pavona');
  await home(page);
});

test('signs in and out by the single sign-on of the customer', async () => {
  const { page } = phone;
  // Set before the customer number is entered, as that step decides which way in the user gets.
  await dev('sso', { cid: '1001' });
  await findServer(page);
  // A frame locator looks up the frame at each use, so it can be made before the frame is there
  // and still serves after signing out.
  const customer = page.frameLocator('iframe');
  await customer.getByPlaceholder('工号或登录名').fill('secretary');
  // Going back in the middle must leave the frame as it is. If it closed the page, the password
  // field below would not be found.
  await page.evaluate(() => (window as any).phone.pressBack()); // there is no way back
  await customer.getByPlaceholder('认证密码').fill(password);
  await customer.getByRole('button').click();
  await home(page);

  await page.goto('/MySetting');
  await press(page, '退出登录');
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).click();
  // The customer number isn't typed again here: it must still stand in the field after signing
  // out.
  await press(page, '下一步');
  await customer.getByPlaceholder('工号或登录名').waitFor(); // signed out there too
});

test('a single sign-on that fails on the way begins anew', async () => {
  const { page } = phone;
  await dev('sso', { cid: '1001' });
  // The rule holds for one request, so the first return from the customer's page fails and the
  // retry gets through.
  await dev('rule', { method: 'POST', path: '/api/auth/sso', status: 502, times: 1 });
  await findServer(page);
  const customer = page.frameLocator('iframe');
  await customer.getByPlaceholder('工号或登录名').fill('secretary');
  await customer.getByPlaceholder('认证密码').fill(password);
  await customer.getByRole('button').click();
  await page.getByText('加载失败').waitFor();
  await press(page, '点击重试'); // a browser still knows the user there
  await home(page);
});

test('a lost profile is made good: until then the user is known by the login, and pages that go by more wait', async () => {
  const { page } = phone;
  const profile = { method: 'GET', path: '/api/user/myself' };
  // Without `times` the failure lasts until the same path gets a rule without a status further
  // down.
  await dev('rule', { ...profile, status: 500 });
  await findServer(page);
  await enter(page, 'secretary', password);
  await home(page);
  // The last call counts, as the app may have reported the user several times.
  const told = () => page.evaluate(() => window.phone.calls.findLast(({ name }) => name === 'RNUpdateUserMsg')!.args);
  // Both values must have at least one character, although the profile itself could not be
  // fetched.
  assert.match(String(await told()), /"userId":"[^"]+","userName":"[^"]+"/);

  await page.getByRole('button', { name: '我的', exact: true }).click();
  await press(page, '我的支部');
  await page.getByText('加载失败').waitFor();
  await dev('rule', profile);
  // The page isn't tapped again. Moving its clock on by five seconds has to be enough for it to
  // fetch the profile and show what waited for it.
  await page.clock.runFor(5000);
  await page.getByText('支部通讯录').waitFor();
});

test('with an expired login goes what was being written, and the number at the icon', async () => {
  const { page } = phone;
  await signIn(phone, server.address, 'member');
  await page.goto('/News?id=news-1');
  await press(page, '写评论');
  await page.getByRole('textbox').fill('写得很好');
  const body = { success: false, error: 'Unauthorized' };
  // The star covers each POST below /api/cms/, so sending the comment is what meets the expired
  // login.
  await dev('rule', { method: 'POST', path: '/api/cms/*', status: 401, body });
  await press(page, '评论');
  await page.getByPlaceholder('请输入客户号').waitFor();
  await page.clock.runFor(tapPause);
  // A count of 0 covers the whole document, hidden parts included, so the draft must be gone and
  // not merely out of sight.
  assert.equal(await page.getByText('写得很好').count(), 0);
  const calls = await page.evaluate(() => window.phone.calls);
  assert.deepEqual(calls.findLast(({ name }) => name === 'PushService.setBadge')?.args, [0]);
});

test('changes the password and must use it from then on', async () => {
  const { page } = phone;
  await signIn(phone, server.address, 'admin', '1008');
  await page.goto('/MySetting');
  await page.getByRole('button', { name: '修改密码' }).click();
  const change = async (old: string) => {
    await type(page, '填写原密码', old);
    await type(page, '填写新密码', 'Better456');
    await type(page, '再次填写确认', 'Better456');
    await press(page, '保存');
  };
  // The wrong old password is tried first. The second call fills the same three fields again, so
  // the form must have stayed open.
  await change('wrong');
  await toast(page, '原密码错误');
  await change(password);
  await toast(page, '修改密码成功');
  await page.getByRole('button', { name: '保存', exact: true }).click();
  await type(page, '请输入客户号', '1008');
  await press(page, '下一步');
  // The old password must now be refused. After that the password field alone is filled anew, as
  // the login name stays.
  await enter(page, 'admin', password);
  await toast(page, '用户名或密码错误');
  await type(page, '请输入密码', 'Better456');
  await press(page, '登录');
  await home(page);
});

test('changes the avatar, clears the caches and signs out', async () => {
  const { page } = phone;
  await signIn(phone, server.address, 'member');
  await page.goto(`/AvatarSetting?url=${server.address}/dj/storage/avatar/woman-1.jpg`);
  // The wait begins before the tap, because an event that fires earlier would be missed.
  const chooser = page.waitForEvent('filechooser');
  await press(page, '从手机相册选择');
  await (await chooser).setFiles('src/images/logo@3x.png');
  await page.waitForRequest((request) => request.url().endsWith('/api/user/avatar') && request.method() === 'PUT');
  await quiet(); // the caches hold the pictures of the home page below

  await page.goto('/MySetting');
  await page.waitForLoadState('networkidle'); // the home page below still fetches pictures
  // Matches a size such as 12.34MB but not 0.00MB, so the tap waits until there is something to
  // clear. The next line then waits for the zero.
  await page.getByText(/^(?!0\.00)[\d.]+MB$/).click();
  await page.getByText('0.00MB').waitFor();
  await press(page, '退出登录');
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).click();
  await page.getByPlaceholder('请输入客户号').waitFor();
  // Reaching the first page isn't enough: the token must have left the storage too.
  assert.equal(await page.evaluate(() => localStorage.getItem('token')), null);
});
