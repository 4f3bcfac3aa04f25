// A post with nine photos, on a network that breaks off twice.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { picture } from '../server/core/pictures.ts';
import { signIn, toast } from './browser.ts';
import { dev, page, phone, server, tap } from './fixture.ts';

/**
 * Also the key by which the post is found in the server's list at the end.
 */
const text = '重阳节走访老党员，听他们讲修水渠的故事';

test('nine photos, a place and a scope outlast a server that is cut off, and are posted once', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/PublishTimeLine?type=circle');
  const field = page.getByPlaceholder('请输入(140字符以内)...');
  await field.fill(text);
  await tap('图片或视频');
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), tap('图片')]);
  await chooser.setFiles(
    Array.from({ length: 9 }, (_photo, place) => {
      const name = `${place}.png`;
      return { name, mimeType: 'image/png', buffer: Buffer.from(picture(name, 256)) };
    }),
  );
  await page.getByRole('button', { name: '图片9', exact: true }).waitFor();
  for (const [row, choice] of [
    ['所在位置', /图书馆/],
    ['谁可以看', /党总支/],
  ] as const) {
    await tap(page.getByText(row));
    await tap(page.getByRole('button', { name: choice }).first());
  }

  // Leaves the question about sending again unanswered, so it suits those attempts that go out
  // without one.
  const send = async (answer: string) => {
    await tap('发布');
    await toast(page, answer);
  };
  // Publishing sends the files first and the message after them. The first round breaks off the
  // upload; in the second the upload gets through and the message is broken off. After both, the
  // text and the nine photos must still be in the form.
  for (const path of ['/api/storage/redShare', '/api/rsMessage/add']) {
    const calls = { method: 'POST', path };
    await dev('rule', { ...calls, status: 0 });
    await send('网络连接失败!');
    // Lifted before the next round, or the upload would fail again and the message would not be
    // reached.
    await dev('rule', calls);
    assert.equal(await field.inputValue(), text);
    assert.equal(await page.getByRole('button', { name: /^删除图片/ }).count(), 9);
  }
  await tap('发布');
  await tap('再次提交'); // the files alone were sent again without a question
  await toast(page, '发布成功');
  await field.waitFor({ state: 'detached' });

  // The list is asked for outside the page, so the page's token has to be taken along.
  const { token } = await page.evaluate(() => ({ token: localStorage.getItem('token')! }));
  const list = await fetch(`${server.address}/dj/api/rsMessage/pageList`, { headers: { authorization: token } });
  const posts = ((await list.json()) as any).data.records.filter(({ message }: any) => message === text);
  // Three attempts were made and a fourth tap confirmed the last, yet one post may exist, with
  // nine files and not a multiple of them.
  assert.equal(posts.length, 1);
  assert.equal(posts[0].messageFileList.length, 9);
  assert.match(posts[0].location, /^澄江市.*图书馆$/);
});
