// The Android bundle itself, in a stand-in host, against the local server.
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { phoneWithServer } from './phone.ts';
import { signIn } from './visit.ts';

/**
 * One phone for the whole file: the tests run in order, and each goes on from the page where the
 * one before left the app.
 */
let phone: Awaited<ReturnType<typeof phoneWithServer>>['phone'];

before(async () => {
  ({ phone } = await phoneWithServer());
});
// Open handles would keep Node running, so the process ends itself shortly after the last test.
after(() => setTimeout(() => process.exit(), 100));

test('starts without a fault and shows the sign-in page', async () => {
  await phone.see('请输入登录名');
  const fonts = phone.views().flatMap(({ view, props }) => (view === 'RCTText' ? [props.fontFamily] : []));
  // The length is checked too, as every() is true for an empty list.
  assert.ok(fonts.length > 3 && fonts.every((font) => font === ''), "every text names the phone's own font");
  // Nothing here empties faults, so a fault also fails the later tests that check them.
  assert.deepEqual(phone.faults, []);
});

test('signs in and opens the home page', async () => {
  await signIn(phone, 'member');
  assert.ok(phone.store.get('token'));
  assert.deepEqual(phone.faults, []);
});

test('opens the page for a code that the camera has read', async () => {
  await phone.see('资讯');
  await phone.press('扫一扫');
  await phone.send('QRScannerView', 'topRead', { text: '党群服务中心' });
  await phone.see('扫描结果');
  await phone.see('党群服务中心');
  const title = phone.views().find(({ kids }) => kids[0]?.props.text === '扫描结果');
  assert.equal(title?.props.fontWeight, 'bold', 'a medium weight looks like none');
  assert.deepEqual(phone.faults, []);
});

test('fills its own page with an article', async () => {
  // Leaves the scan result that the test before opened.
  await phone.emit('hardwareBackPress', {});
  await phone.see('资讯');
  await phone.press('资讯');
  await phone.see('“我身边的四季”职工摄影作品二百幅');
  await phone.press('扎根一线办实事：基层党支部服务群众的十个做法');
  await phone.settle(500);
  // Speaks as the article's web page would; the scripts that fill it are looked for only after
  // this message.
  await phone.say({ type: 'ready' });
  await phone.settle(500);
  const scripts = phone.calls.filter(({ module }) => module === 'RNCWebView').map(({ args }) => String(args[0]));
  assert.match(scripts[0]!, /^init\("<h2>扎根一线办实事/);
  assert.match(scripts[1]!, /^setOnclickAndGetSrc\(\)/);
  assert.deepEqual(phone.faults, []);
});

test('opens a picture that was pasted into an article', async () => {
  const pasted = 'data:image/gif;base64,R0lGODlhAQABAAAAACwAAAAAAQABAAA=';
  await phone.say({ type: 'imageSrc', value: [pasted] });
  // A place in the list just sent: 0 is its first and only picture.
  await phone.say({ type: 'image', value: 0 });
  // Searching the props as JSON finds the picture whichever prop holds its source.
  const picture = phone
    .views()
    .find(({ view, props }) => view === 'RCTImageView' && JSON.stringify(props).includes(pasted));
  assert.ok(picture);
  assert.ok(!phone.texts().includes('图片加载失败'));
  phone.topPage().pop();
  assert.deepEqual(phone.faults, []);
});

test('draws charts whose letters have their place, and tells the value at a tap', async () => {
  phone.topPage().push('dev/components', { section: 'Charts' });
  await phone.settle(500);
  const letters = () => phone.views().filter(({ view }) => view === 'RNSVGText');
  const written = () => letters().map(({ kids }) => kids.map(({ props }) => props.content).join(''));
  assert.ok(written().includes('道德修养'));
  // 58 must be absent first, or finding it after the tap would prove nothing.
  assert.ok(!written().includes('58'));
  await phone.tapAt(
    phone.views().find(({ props }) => props.testID === 'pan-responder-handler')!,
    180,
    95,
  );
  assert.ok(written().includes('58'), `${written()}`);
  // Gathers the letters that break either rule instead of a yes or no, so a failure prints them.
  const odd = letters().filter(({ props }) => props.alignmentBaseline !== 'central' || !props.font.fontSize);
  assert.deepEqual(odd, []);
  assert.deepEqual(phone.faults, []);
});

test('begins with its first page when the phone has ended the activity alone', async () => {
  // The chart page is still open from the test before, so a different route afterwards shows that
  // the app began afresh and didn't resume.
  const { routeName } = phone.topPage().state;
  await phone.nextActivity();
  await phone.see('首页');
  assert.notEqual(phone.topPage().state.routeName, routeName);
  phone.topPage().push('MySetting');
  await phone.see('退出登录');
  phone.topPage().goBack();
  assert.equal(phone.topPage().state.routeName, 'Home');
  assert.deepEqual(phone.faults, []);
});

test('tells what it needs of the host', () => {
  console.log('Native modules asked for:', phone.asked().join(', '));
});
