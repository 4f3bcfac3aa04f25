// Picking and sending files, and writing comments, on a network that fails now and then.
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import { picture } from '../server/core/pictures.ts';
import { signIn } from './browser.ts';
import { dev, phone, server } from './fixture.ts';

beforeEach(() => signIn(phone, server.address, 'member'));

const rule = (body: object) => dev('rule', body);

test('three picked files arrive in order, though the second is refused at first', async () => {
  const { page } = phone;
  const record = { method: 'POST', path: '/api/storage/record' };
  await page.goto('/dev/components?section=Attachments');
  await page.getByText('编辑附件').click();
  const names = ['会场.png', '合影.png', '签到.png'];
  const [picker] = await Promise.all([page.waitForEvent('filechooser'), page.getByLabel('添加附件').click()]);
  await picker.setFiles(
    names.map((name) => ({ name, mimeType: 'image/png', buffer: Buffer.from(picture(name, 256)) })),
  );
  await page.getByRole('button', { name: '签到.png', exact: true }).waitFor();

  await rule({ ...record, delay: 200, times: 1 });
  await rule({ ...record, delay: 200, status: 413, times: 1 });
  const save = page.getByRole('button', { name: '保存' });
  await save.click();
  await page.getByText('正在上传1/3').waitFor();
  await page.getByText('正在上传2/3').waitFor();
  await page.getByText('413:文件大小超出限制').waitFor();
  assert.equal(await page.getByRole('button', { name: /^删除/ }).count(), 3);

  await save.click();
  await page.getByText('保存成功').waitFor();
  await page.getByText(names.join('、')).waitFor();
  const log = (await (await fetch(`${server.address}/dev/log`)).json()) as {
    path: string;
    status: number;
    body: any;
  }[];
  const sent = log.filter(({ path, status }) => path === record.path && status === 200);
  assert.deepEqual(
    sent.map(({ body }) => body.file[0].file),
    names,
  );
});

test('a comment that could not be sent stays in the popup until it is', async () => {
  const { page } = phone;
  await page.goto('/CMSDiscussPage?id=course-1&type=course');
  await page.getByRole('button', { name: '写评论' }).click();
  const field = page.getByPlaceholder('写评论');
  await field.fill('学到了，谢谢分享');
  const posts = { method: 'POST', path: '/api/cms/*' };
  await rule({ ...posts, status: 0 });
  const send = page.getByRole('button', { name: '发布' });
  await send.click();
  await page.getByText('网络连接失败!').waitFor();
  assert.equal(await field.inputValue(), '学到了，谢谢分享');
  await rule(posts);
  await send.click();
  await page.getByText('发布成功！').waitFor();
  await field.waitFor({ state: 'detached' });
  await page.getByText('学到了，谢谢分享').waitFor();
});
