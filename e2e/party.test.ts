import assert from 'node:assert/strict';
import { test } from 'node:test';
import { signIn } from './browser.ts';
import { dev, page, phone, server } from './fixture.ts';

const answerAll = async () => {
  for (;;) {
    await page.getByRole('radio').first().click();
    const next = page.getByText('下一题');
    if (!(await next.count())) break;
    await next.click();
  }
};

test('a check-up from the booking to its answers, with a paper that is left and taken up again', async () => {
  await signIn(phone, server.address, 'member');
  await dev('checkup', { beginsIn: 60, endsIn: 600 });
  await page.goto('/PartyConsultation');
  await page.getByText('第四季度党性体检').click();
  await page.getByText('体检未开始，不能进行自己查').waitFor();
  await dev('checkup', { beginsIn: -1 });
  await page.clock.runFor(62_000);
  await page.getByText('暂无得分，请前往自己查').click();
  await page.getByText('A. 始终做到').click();
  await page.getByRole('button', { name: '返回' }).last().click();
  await page.getByText('稍后可以继续答题').waitFor();
  await page.getByText('确定', { exact: true }).click();
  await page.clock.runFor(1000);
  await page.getByText('暂无得分，请前往自己查').click();
  assert.equal(await page.getByRole('radio', { name: 'A. 始终做到' }).getAttribute('aria-checked'), 'true');
  await answerAll();
  await page.getByText('提 交').click();
  await page.getByText('确定', { exact: true }).click();
  await page.getByText('已完成，得分100').waitFor();
});
