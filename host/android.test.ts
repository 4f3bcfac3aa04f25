// The Android bundle itself, in a stand-in host, against the local server.
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { startServer } from '../server/index.ts';
import { boot } from './standIn.ts';

const bundle = process.env.BUNDLE ?? 'dist/android/index.android.bundle';
let server: Awaited<ReturnType<typeof startServer>>;
let phone: Awaited<ReturnType<typeof boot>>;

before(async () => {
  server = await startServer({ port: 0 });
  // The build names the emulator's way to this machine.
  const send = globalThis.fetch;
  globalThis.fetch = (input, options) =>
    send(String(input).replace(/^http:\/\/10\.0\.2\.2:8090/, server.address), options);
  phone = await boot(bundle);
});
after(() => setTimeout(() => process.exit(), 100));

test('starts without a fault and shows the sign-in page', async () => {
  await phone.see('请输入登录名');
  const fonts = phone.views().flatMap(({ view, props }) => (view === 'RCTText' ? [props.fontFamily] : []));
  assert.ok(fonts.length > 3 && fonts.every((font) => font === ''), "every text names the phone's own font");
  assert.deepEqual(phone.faults, []);
});

test('signs in and opens the home page', async () => {
  await phone.see('《用户服务协议》');
  await phone.type('请输入登录名', 'member');
  await phone.type('请输入密码', 'Pavona123');
  await phone.press('登录');
  await phone.answer('登录'); // the agreements
  await phone.see('首页');
  assert.ok(phone.store.get('token'));
  assert.deepEqual(phone.faults, []);
});

test('opens the page for a code that the camera has read', async () => {
  await phone.see('资讯');
  await phone.press('扫一扫');
  await phone.send('QRScannerView', 'topRead', { text: '党群服务中心' });
  await phone.see('扫描结果');
  await phone.see('党群服务中心');
  assert.deepEqual(phone.faults, []);
});

test('fills its own page with an article', async () => {
  await phone.emit('hardwareBackPress', {});
  await phone.see('资讯');
  await phone.press('资讯');
  await phone.see('“我身边的四季”职工摄影作品二百幅');
  await phone.press('查看图片：扎根一线办实事：基层党支部服务群众的十个做法');
  await phone.settle(500);
  await phone.send('RNCWebView', 'topMessage', { data: '{"type":"ready"}', url: 'about:blank' });
  await phone.settle(500);
  const scripts = phone.calls.filter(({ module }) => module === 'RNCWebView').map(({ args }) => String(args[0]));
  assert.match(scripts[0]!, /^init\("<h2>扎根一线办实事/);
  assert.match(scripts[1]!, /^setOnclickAndGetSrc\(\)/);
  assert.deepEqual(phone.faults, []);
});

test('opens every page', { timeout: 120_000 }, async () => {
  const lost: string[] = [];
  const home = phone.topPage();
  home.reset([{ name: 'Home' }]);
  await phone.settle(100);
  let names: string[] = [];
  phone.topPage().dispatch((state: { routeNames: string[] }) => {
    names = state.routeNames.filter((name) => name !== 'Home');
    return { type: 'NOTHING' };
  });
  assert.ok(names.length > 130, `${names.length} pages`);
  for (const name of names) {
    phone.topPage().push(name, { id: 'news-1', title: '某页', item: {}, type: 'cms' });
    await phone.settle(30);
    // A page that can't be drawn is lost with the whole stack, which is then built anew.
    const routeName = phone.topPage()?.state.routeName ?? 'Home';
    if (routeName === 'Home') {
      lost.push(name);
      await phone.see('资讯');
    } else phone.topPage().reset([{ name: 'Home' }]);
    await phone.settle(10);
  }
  assert.deepEqual(lost, []);
  assert.deepEqual(phone.faults, []);
});

test('tells what it needs of the host', () => {
  console.log('Native modules asked for:', phone.asked().join(', '));
});
