// The question of the day, and summaries of what was learned in the host's editor.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { signIn, tapPause, toast } from './browser.ts';
import { back, dev, page, phone, server } from './fixture.ts';

const button = (name: string) => page.getByRole('button', { name, exact: true }).last();

test('the question of the day, wrongly answered, counts as signing in and brings no points', async () => {
  await signIn(phone, server.address, 'member', '1008');
  await page.goto('/');
  await page.getByRole('button', { name: /立即签到/ }).click();
  // A question may allow one answer or several, so either kind of box will do. The test relies on
  // the last answer of the sample being wrong.
  await page.getByRole('radio').or(page.getByRole('checkbox')).last().click();
  // Refuses the first attempt only. The second press sends the same answer without choosing it
  // again.
  await dev('rule', { path: '/api/main/learnSignin/signin', times: 1, body: { success: false, errorMsg: '系统繁忙' } });
  await button('答题签到').click();
  await toast(page, '系统繁忙');
  await button('答题签到').click();
  await page.getByText('回答错误，明天继续努力！').waitFor();
  await page.getByText('已签到13次').waitFor();
  await button('返回').click();
  // The day counts as signed in, yet the points stay at +0.0. The pattern allows one or more
  // spaces between the two parts.
  await page.getByRole('button', { name: /签到成功 +积分 \+0\.0/ }).waitFor();
});

test('a summary in rich text: refused, kept, published, and seen in its portrait', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/LearningSummaryList');
  await button('新增').click();
  await page.getByLabel('主题', { exact: true }).fill('十二月小结');
  await page.getByLabel('类型').selectOption('读书笔记');
  await page.getByLabel('详情').fill('读了两本书');
  // as a text that came from elsewhere might be
  await page.getByLabel('详情').evaluate((text) => {
    // Goes into the editor past its own handling of typed text, so the handler must be taken out
    // somewhere between here and the dialog that shows the summary.
    text.insertAdjacentHTML('beforeend', '<svg><a onclick="ran = 1"><text>图</text></a></svg>');
  });
  await dev('rule', {
    method: 'POST',
    path: '/api/summary/',
    times: 1,
    body: { success: false, errorMsg: '系统繁忙' },
  });
  await button('发布').click();
  await page.getByText('系统繁忙').waitFor();
  // The refused summary isn't saved yet, so going back has to ask. After 取消 the editor still holds
  // everything, and 发布 works without typing again.
  await back();
  await page.getByText('退出将不保存!').waitFor();
  await button('取消').click();
  await button('发布').click();
  await page.getByText('十二月小结').click();
  await page.getByRole('dialog').getByText('读了两本书').waitFor();
  // Looks at the markup, since an attribute wouldn't show in the text.
  assert.doesNotMatch(await page.getByRole('dialog').innerHTML(), /onclick/);
  await button('查看画像').click();
  await page.getByRole('img', { name: /乐群性/ }).waitFor();
  await button('返回').click();
  await page.getByRole('dialog').getByText('读了两本书').waitFor(); // back where the portrait was asked for
  await page.clock.runFor(tapPause);
  await button('分享').click();
  // The page for sharing must have taken over the title of the summary, beside an empty field for
  // the user's own words.
  await page.getByText('十二月小结').last().waitFor();
  await page.getByPlaceholder('请输入(140字符以内)...').waitFor();
});
