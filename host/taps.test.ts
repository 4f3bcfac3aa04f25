// What quick fingers do to the Android bundle.
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { storedLogin } from '../e2e/browser.ts';
import { phoneWithServer } from './phone.ts';

/**
 * One phone serves all the tests, which run in order: the second starts on the payment page, its
 * keys still open, where the first left it.
 */
let phone: Awaited<ReturnType<typeof phoneWithServer>>['phone'];

before(async () => {
  ({ phone } = await phoneWithServer((address) => storedLogin(address, 'member')));
  await phone.see('资讯');
});
after(() => setTimeout(() => process.exit(), 100));

/** Taps what is there by then, each time at the same place. */
async function tapQuickly(...labels: (string | RegExp)[]): Promise<void> {
  await phone.settle(200); // what was tapped before has nothing to do with it
  // Each control is looked up only when its turn comes, so a label may name what the previous tap
  // brought up.
  for (const label of labels) await phone.tapAt(phone.control(label), 180, 600, 70);
}
const labelOf = (label: RegExp) => phone.control(label).props.accessibilityLabel;

test('two taps on neighbouring controls 200 ms apart both count', async () => {
  phone.topPage().push('MyPartyMembershipDues');
  await phone.see('交费金额');
  await phone.press(labelOf(/^交费金额/));
  await tapQuickly('5', '8', '5', '8');
  assert.equal(labelOf(/^交费金额/), '交费金额 5858');
});

test('the second half of a double tap does nothing to what the first has uncovered or opened', async () => {
  const offered = () => ['微信支付', '支付宝支付'].filter((text) => phone.texts().includes(text));
  await tapQuickly('完成', /^支付方式/); // the keys lay over it
  // Had the second tap counted, the choices would be open and both ways to pay would show.
  assert.deepEqual(offered(), ['微信支付']);
  await tapQuickly(/^支付方式/, '支付宝支付');
  assert.deepEqual(offered(), ['微信支付', '支付宝支付']);
  // The first tap chooses and closes the choices; the second, on the row beneath, must not open
  // them again.
  await tapQuickly('支付宝支付', /^支付方式/);
  assert.deepEqual(offered(), ['支付宝支付']);
});

test('a double tap on the way to the last question hands nothing in', async () => {
  phone.topPage().push('CourseExam', { id: 'course-6-3' });
  await phone.see('课后测验');
  for (const choice of [/^C/, /^A/, '是', '否']) {
    await phone.press(choice);
    if (choice !== '否') await phone.press('下一题');
  }
  // Back on the third question, 下一题 leads to the fourth, where 提交 appears for the second tap to
  // hit.
  await phone.press('上一题');
  await tapQuickly('下一题', '提交');
  assert.ok(!phone.texts().includes('答题完毕'));
  await phone.press('提交');
  await phone.see('答题完毕');
});
