// Codes before the camera, in pictures and typed in.
import assert from 'node:assert/strict';
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { after, afterEach, before, beforeEach, test } from 'node:test';
import type { Browser, Page } from 'playwright-core';
import qrcode from 'qrcode-generator';
import { anyCustomer, launch, openPhone, type Phone, signIn, startSample, tapPause, toast } from './browser.ts';

/**
 * Holds the film for the camera as well as the pictures that the tests cut out of the server's
 * page. It goes as a whole once all tests are done.
 */
const folder = fs.mkdtempSync(path.join(os.tmpdir(), 'codes-'));
/**
 * The browser gets this path once, at launch. Another code is therefore shown by writing the same
 * file anew, not by another path.
 */
const film = path.join(folder, 'film.y4m');

/** Shows a code to the camera, or a white wall. */
function hold(text?: string): void {
  const [width, height, dot, margin] = [640, 480, 8, 60];
  const light = Buffer.alloc(width * height, 235);
  if (text) {
    const code = qrcode(0, 'M');
    code.addData(text);
    code.make();
    const count = code.getModuleCount();
    // Draws each module of the code as 8 by 8 dark pixels, moved in by the margin: pixel x = 17
    // belongs to module 2 and lands in column 77. Below the margin 420 rows are left, so a code of
    // up to 49 modules (392 rows) fits, while the next size, 53, would need 424.
    for (let y = 0; y < count * dot; y++)
      for (let x = 0; x < count * dot; x++)
        if (code.isDark(Math.floor(y / dot), Math.floor(x / dot))) light[(y + margin) * width + x + margin] = 16;
  }
  // The two colour planes have a quarter of the pixels each, together half of them: 153600 bytes
  // of the neutral 128, which leaves the picture grey.
  const frame = [Buffer.from('FRAME\n'), light, Buffer.alloc((width * height) / 2, 128)];
  const head = Buffer.from(`YUV4MPEG2 W${width} H${height} F10:1 Ip A1:1 C420jpeg\n`);
  fs.writeFileSync(film, Buffer.concat([head, ...frame, ...frame]));
}

let browser: Browser;
let server: Awaited<ReturnType<typeof startSample>>;
let phone: Phone;
before(async () => {
  // The film has to exist before the browser is launched with it.
  hold();
  browser = await launch(film);
  server = await startSample(anyCustomer);
});
after(async () => {
  await browser.close();
  await server.stop();
  fs.rmSync(folder, { recursive: true });
});
// The wall is put back before the phone opens, or the camera would still see the code of the test
// before.
beforeEach(async () => {
  await fetch(`${server.address}/dev/reset`, { method: 'POST' });
  hold();
  phone = await openPhone(browser, server.address, { clock: true });
  await signIn(phone, server.address, 'member');
  await phone.page.goto('/');
});
afterEach(() => phone.close());

const dev = async (name: string): Promise<any[]> =>
  (await (await fetch(`${server.address}/dev/${name}`)).json()) as any[];
const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last().click();

test('signs in at a terminal by the camera, once for each code', async () => {
  const { page } = phone;
  const [terminal] = await dev('terminals');
  hold(JSON.stringify({ uuid: terminal.uuid }));
  await press(page, '扫一扫');
  await page.getByText('请确定是否授权登录').waitFor();
  // Reading the code alone signs nobody in; the terminal has a user only after the confirmation.
  assert.equal((await dev('terminals'))[0].userName, '');
  await press(page, '确定');
  await page.getByText('您已成功扫码登录Pavona体检系统！').waitFor();
  assert.equal((await dev('terminals'))[0].userName, '林晓雨');
  await press(page, '确定');

  await page.clock.runFor(tapPause);
  // The film still shows the same code, which by now is used up.
  await press(page, '扫一扫');
  await press(page, '确定');
  await page.getByText('二维码不存在或已经失效').waitFor();
  await press(page, '重新扫码');
  await press(page, '取消');
  await page.getByRole('tab', { name: '首页' }).waitFor();
});

test('reads pictures; only surveys of the customer learn who answers them', async () => {
  const { page } = phone;
  const codes = await (await fetch(`${server.address}/dev/codes`)).text();
  const choose = async (file: string) => {
    // Waiting starts before the press, as the event could otherwise pass unheard.
    const chooser = page.waitForEvent('filechooser');
    await press(page, '从图片中识别');
    await (await chooser).setFiles(file);
  };
  const pictureOf = (name: string) => {
    const file = path.join(folder, `${name}.gif`);
    // The name goes into the pattern as it is, so it must hold no signs with a meaning there. A
    // name that the page lacks fails here.
    const [, data] = new RegExp(`alt="${name}" src="data:image/gif;base64,([^"]+)"`).exec(codes)!;
    fs.writeFileSync(file, Buffer.from(data!, 'base64'));
    return file;
  };
  await press(page, '扫一扫');
  await choose('src/images/logo.png');
  await toast(page, '未识别到二维码，请换一张图片');
  await choose(pictureOf('本单位的问卷'));
  await page.frameLocator('iframe').getByText('林晓雨，您好！').waitFor();

  await page.goto('/QRCode');
  await choose(pictureOf('外部问卷，得不到登录信息'));
  await page.frameLocator('iframe').getByText('您以匿名方式参与本次调查。').waitFor();
});

test('a code that names no terminal sends nothing', async () => {
  const { page } = phone;
  await press(page, '扫一扫');
  // Well-formed JSON, but without the uuid that names a terminal.
  await page.getByPlaceholder('也可以输入码的内容').fill('{"type":"visitor"}');
  await press(page, '识别');
  await press(page, '确定');
  await page.getByText('扫码无效，请重新扫码').waitFor();
  // The message alone could also follow a refusal by the server; the empty list shows that the
  // page never asked.
  assert.deepEqual(
    (await dev('log')).filter((entry) => entry.path === '/api/sweep/login'),
    [],
  );
});
