// Learning: the study tab, what it leads to, and what the user has taken up.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { signIn, tapPause, toast } from './browser.ts';
import { dev, page, phone, server, soon } from './fixture.ts';

/**
 * Without exact, a string matches any part of a button's name. A card is thus found by its title
 * although its name may say more.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true });

test('the feed stays when it can not be had anew; a row leads to all of its kind', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/');
  await page.getByRole('tab', { name: '学习' }).click();
  await page.clock.runFor(1200);
  const card = button('谈心谈话的五个步骤').first();
  const place = await card.boundingBox();
  // Fails just the one request that the pull below sets off; the first load is already through.
  await dev('rule', { path: '/api/course/list', status: 500, times: 1 });
  // Pulls the feed down by 220 pixels, from 300 to 520, in several moves, since a single jump
  // wouldn't look like a finger to the page.
  await page.mouse.move(195, 300);
  await page.mouse.down();
  for (let y = 320; y <= 520; y += 40) await page.mouse.move(195, y);
  await page.mouse.up();
  await page.clock.runFor(1500);
  // The same place means two things: the card is still there, and the feed has slid back up after
  // the pull.
  assert.deepEqual(await card.boundingBox(), place);

  await button(/^微课/).click();
  await button('入户走访的准备与回访').waitFor();
});

test('what may be given up is dragged aside and gone, and nothing else', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/Studying');
  const dragAside = async (title: string) => {
    const { x, y } = (await page.getByText(title, { exact: true }).boundingBox())!;
    // Takes hold 150 pixels right of where the title begins and goes left in seven moves, 10, 30
    // and so on up to 130.
    await page.mouse.move(x + 150, y);
    await page.mouse.down();
    for (let left = 10; left <= 130; left += 20) await page.mouse.move(x + 150 - left, y);
    await page.mouse.up();
    await page.clock.runFor(tapPause);
  };
  await dragAside('红色家书诵读');
  await button('退订 课程').first().click();
  await page.getByText('退订', { exact: true }).last().click();
  await toast(page, '退订学习成功！');
  assert.equal(await page.getByText('红色家书诵读').count(), 0);
  await dragAside('组织生活会前要做的准备');
  // This row can be dragged as well, but the button behind it does nothing: no question comes up.
  await button('不可 退订').first().click();
  assert.equal(await page.getByText('确认退订课程？').count(), 0);
});

test('a point of the knowledge map goes with the finger, and all others stay', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/Knowledge?useId=course-1');
  // The points are the paths drawn with arcs, which have an A in their data; lines between them
  // have none.
  const circles = page.locator('[role=img] path[d*=A]');
  await circles.first().waitFor();
  // Gives the centres as rounded text, such as '120 310', so that they can be compared as sets,
  // whatever order the points are drawn in.
  const places = () =>
    circles.evaluateAll((points) =>
      points.map((point) => {
        const { x, y, width, height } = point.getBoundingClientRect();
        return `${Math.round(x + width / 2)} ${Math.round(y + height / 2)}`;
      }),
    );
  const [dragged = '', ...others] = await places();
  const [x = 0, y = 0] = dragged.split(' ').map(Number);
  await page.mouse.move(x, y);
  await page.mouse.down();
  // Five steps of 8 to the right and 10 up make 40 and 50: a point at '120 310' must end at '160
  // 260'.
  for (let step = 1; step <= 5; step++) await page.mouse.move(x + 8 * step, y - 10 * step);
  await page.mouse.up();
  // it is drawn with the next frame
  await soon(async () => assert.deepEqual(new Set(await places()), new Set([...others, `${x + 40} ${y - 50}`])));
});
