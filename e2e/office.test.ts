/*
 * Walks the secretary's office pages (documents, issues, pass-code, problems, attachments) on the
 * phone page that the fixture shares, and checks what the user sees after each step. Each test
 * signs in first and then goes straight to its page. Bad connections are staged with dev('rule'),
 * which names a path and the status to give. A rule has to be set before the tap that causes the
 * request, and the same call without a status comes before the step that is meant to succeed
 * again.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { signIn, toast } from './browser.ts';
import { back, dev, page, phone, server, soon, tap } from './fixture.ts';

/**
 * The match is exact, so that a longer label containing the same words is not hit, and the last
 * one is taken because the words may stand in the document more than once.
 */
const words = (text: string) => page.getByText(text, { exact: true }).last();

test('a document is rejected once, however the connection is, and the next one signed', async () => {
  await signIn(phone, server.address, 'secretary');
  await page.goto('/RedTape');
  await tap(words('我处理的'));
  await tap(page.getByText('待签发').first());
  await tap('签发驳回');
  const opinion = page.getByPlaceholder('请输入(500字符以内)...');
  await opinion.fill('附件缺少盖章页');
  // Both rule calls below use this object, so the second one meets the same method and path as the
  // first and differs only in having no status.
  const sending = { method: 'PUT', path: '/api/postManageRedFile/sign' };
  await dev('rule', { ...sending, status: 0 });
  await tap('驳回');
  await toast(page, '网络连接失败!');
  await dev('rule', sending);
  assert.equal(await opinion.inputValue(), '附件缺少盖章页');
  await back();
  await tap('取消'); // what was typed is not lost by a slip
  // the document itself can't be had again: its old buttons must not stay
  await dev('rule', { path: '/api/postManageRedFile/getById', status: 500 });
  await tap('驳回');
  await page.getByText('点击重试').waitFor();
  // count() doesn't wait, so this holds only because the retry text has been seen just before.
  assert.equal(await page.getByText('签发驳回').filter({ visible: true }).count(), 0);
  await dev('rule', { path: '/api/postManageRedFile/getById' });
  await tap('点击重试');
  await tap(page.getByRole('button', { name: '签发驳回' })); // now what was said
  await page.getByText('附件缺少盖章页').waitFor();
  await back();
  await back();
  const rejected = page.getByRole('button').filter({ has: words('关于报送年度工作总结的函'), visible: true });
  await rejected.getByText('已驳回').waitFor(); // the list has been read again
  // The first document now reads 已驳回, so the first 待签发 belongs to the next one.
  await tap(page.getByText('待签发').first());
  await tap('签发通过');
  await tap('通过');
  await toast(page, '提交成功');
  await page.getByRole('button', { name: '已签发' }).waitFor();
});

test('an issue is passed and then cancelled', async () => {
  await signIn(phone, server.address, 'secretary');
  await page.goto('/IssuesDetail?id=topic-1');
  await tap('通过议题');
  await page.getByPlaceholder('请输入...').fill('同意上会');
  // Set after the form is filled and before it is confirmed: the passing itself goes through, and
  // only reading the issue afterwards fails.
  await dev('rule', { path: '/api/imIssue/details', status: 500 });
  await tap('确定');
  await page.getByText('点击重试').waitFor(); // nobody passes it a second time
  assert.equal(await page.getByText('通过议题').filter({ visible: true }).count(), 0);
  await dev('rule', { path: '/api/imIssue/details' });
  await tap('点击重试');
  await page.getByText('同意上会').waitFor();
  await tap('取消议题');
  await page.getByPlaceholder('请输入...').fill('并入下次会议');
  await tap('确定');
  await page.getByText('取消原因：并入下次会议').waitFor();
  assert.equal(await page.getByText('取消议题').filter({ visible: true }).count(), 0);
});

test('a double tap on a document opens it large, and it stays open', async () => {
  await signIn(phone, server.address, 'secretary');
  await page.goto('/RedTapeDetail?id=post-2');
  await page.getByRole('button', { name: '查看大图' }).waitFor();
  // The time comes from the page, not from the test's process, since the page's clock is the one
  // that is fixed next.
  const now = await page.evaluate(() => Date.now());
  await page.clock.setFixedTime(now); // also on a busy machine the second tap comes at once
  await page.touchscreen.tap(195, 300);
  await page.waitForURL(/LGImageViewer/);
  // The same spot again, but only after the viewer's address is there: this second tap falls on
  // the page that has just opened and must not close it.
  await page.touchscreen.tap(195, 300);
  // A second later by the page's clock, the tap below counts as a single one, which does close the
  // viewer.
  await page.clock.setFixedTime(now + 1000);
  await page.clock.runFor(1000);
  await page.getByLabel('第1张图片，共1张').waitFor();
  await page.touchscreen.tap(195, 300);
  await page.waitForURL(/RedTapeDetail/);
});

test('a new pass-code stays, also when the profile can’t be loaded', async () => {
  await signIn(phone, server.address, 'secretary');
  await page.goto('/Grid');
  await page.getByText('口令码').click();
  // The rule comes before the change, so the new code can't be had from a profile read afterwards
  // and must be kept from the change itself.
  await dev('rule', { path: '/api/user/myself', status: 500 });
  await tap('点击修改');
  await page.getByLabel('请输入您的新口令').fill('2468');
  await tap('确定');
  await toast(page, '修改成功');
  await back();
  await page.getByText('口令码').click();
  await page.getByText('2468').filter({ visible: true }).waitFor();
});

test('a problem that was solved is so in its list, and in the counts of the tab beside it', async () => {
  await signIn(phone, server.address, 'secretary');
  await page.goto('/Grid');
  await tap(words('问题列表'));
  const waiting = async () => {
    const texts = await page.getByRole('button', { name: /^青石巷第1网格/ }).innerText();
    // The lookahead keeps the label out of the match: "12 待处理" gives 12. Without such a number
    // exec returns null and this throws.
    return Number(/\d+(?=\s*待处理)/.exec(texts)![0]);
  };
  const before = await waiting();
  await tap(words('我处理的'));
  const reported = page.getByRole('button').filter({ hasText: '已上报', visible: true });
  // Kept as text because the locator is looked up anew at each use: once this problem is solved,
  // first() means another row.
  const text = await reported.first().innerText();
  await tap(reported.first());
  await tap('立即处理');
  await page.getByPlaceholder(/^请输入处理意见/).fill('路灯已修好');
  await tap('提交');
  await toast(page, '提交成功');
  await page.getByText('路灯已修好').waitFor();
  await back();
  await soon(async () => assert.ok(!(await reported.allInnerTexts()).includes(text)));
  await tap(words('问题列表'));
  // One less than before, which needs the solved problem to belong to the grid that waiting()
  // reads.
  await soon(async () => assert.equal(await waiting(), before - 1));
});

for (const [contentType, event] of [
  ['image/svg+xml', 'download'], // it would run as the app, and could read the login
  ['text/plain', 'popup'],
] as const) {
  test(`an attachment that comes as ${contentType} ends in a ${event}`, async () => {
    await signIn(phone, server.address, 'secretary');
    const body = '<svg xmlns="http://www.w3.org/2000/svg"/>';
    // Set on the context and not on the page, so that a request made by a popup is answered in the
    // same way. The body is the same in both tests, and only the content type decides.
    await page.context().route('**/*.pdf', (route) => route.fulfill({ contentType, body }));
    await page.goto('/IssuesDetail?id=topic-2');
    await tap(words('1个附件'));
    const seen: string[] = [];
    // Both listeners stand before the tap, or a quick event would be missed. The whole list is
    // compared, so an event of the other kind beside the expected one fails the test.
    page.on('download', () => seen.push('download')).on('popup', () => seen.push('popup'));
    await tap(words('议题说明.pdf'));
    await soon(async () => assert.deepEqual(seen, [event]));
  });
}
