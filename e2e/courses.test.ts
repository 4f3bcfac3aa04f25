// Learning from films: a course with a locked test, and a series that goes on where the user stopped.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { signIn, tapPause, toast } from './browser.ts';
import { dev, page, phone, quiet, server } from './fixture.ts';

/**
 * Unlike the fixture's `tap`, this one lets the pause pass before the click and also finds tabs
 * and radio buttons. Of several matches it takes the last in the document.
 */
async function tap(name: string | RegExp): Promise<void> {
  const target = page
    .getByRole('button', { name })
    .or(page.getByRole('tab', { name }))
    .or(page.getByRole('radio', { name }));
  await target.last().waitFor();
  await page.clock.runFor(tapPause);
  await target.last().click();
}

test('a film watched to its end unlocks the test, whose answers survive a refusal', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/CourseDetail?id=course-2');
  await tap('列表');
  await tap(/^测验 4\./);
  await page.getByText('完成上一课后解锁').waitFor();
  await tap('我知道了');
  await tap(/^音视频 3\./); // all but its last seconds was seen before
  // `ended` turns true when the film has really played out; a missing video element gives
  // undefined, and the wait goes on.
  await page.waitForFunction(() => document.querySelector('video')?.ended);
  await tap('关闭');
  await quiet(); // the server knows that it has ended
  await tap(/^测验 4\./);
  await tap(/^A/);
  await tap('下一题');
  await page.getByRole('checkbox', { name: /^A/ }).click();
  await tap('下一题');
  await tap('是');
  await tap('下一题');
  await tap('否');
  // One submission is turned down in the body of the answer, not by a network error. The next one
  // passes because of `times: 1`.
  await dev('rule', { path: '/api/lesson/exam/submit', times: 1, body: { success: false, errorMsg: '系统繁忙' } });
  await tap('提交');
  await toast(page, '系统繁忙');
  await quiet(); // the button is deaf until the test has been read again
  await tap('提交');
  // Nothing was answered again after the refusal, so this score can come only from the answers
  // that were kept.
  await page.getByText('本次考试成绩为：70分').waitFor();
  await tap('返回');
  await tap(/^音视频 5\./);
  await page.locator('video').waitFor();
});

test('the third episode goes on where it was left', async () => {
  await signIn(phone, server.address, 'admin');
  const film = page.locator('video');
  await page.goto('/LearnVideos?id=series-3');
  await tap('第3期');
  await film.evaluate(async (video: HTMLVideoElement) => {
    // Waits until the film is really running before it jumps. The listener removes itself after
    // one event, and the loop adds a new one as long as the time is not past half a second.
    while (!(video.currentTime > 0.5))
      await new Promise((resolve) => video.addEventListener('timeupdate', resolve, { once: true }));
    video.currentTime = 5;
  });
  // The wait is set up before the film is closed, since closing is what sends the position.
  const reported = page.waitForResponse((reply) => reply.url().endsWith('/learnMystudy/update'));
  await tap('关闭');
  await reported;

  await page.reload();
  await tap('第3期');
  // `played` has no ranges until something has been shown; reading the time earlier could give 0
  // before the player has jumped.
  await page.waitForFunction(() => document.querySelector('video')?.played.length);
  const began = await film.evaluate((video: HTMLVideoElement) => video.currentTime);
  // Half a second of slack below the 5 seconds that were set.
  assert.ok(began >= 4.5, `began at ${began}`);
});
