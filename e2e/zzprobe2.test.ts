/*
 * Walks through the pages for a member's record as secretary of two customers, 1001 and 1008, and
 * prints what it finds. It asserts nothing: step catches a failure and prints it with the end of
 * the page's text, so the walk goes on, and only calls outside step can fail a test. The order
 * matters, as many stages build on what the last left on the page. A new record is saved over a
 * cut line and then a slow one, an existing one is edited, and odd answers and further pages come
 * last.
 */
import { beforeEach, test } from 'node:test';
import { signIn } from './browser.ts';
import { dev, page, phone, server } from './fixture.ts';

const say = (...what: unknown[]) => console.log('>>', ...what);
/**
 * Requests whose status is 0 or missing are left out, so the list holds answered ones alone.
 */
const log = async (path: string, method = 'POST') =>
  ((await (await fetch(`${server.address}/dev/log`)).json()) as any[]).filter(
    (r) => r.path.includes(path) && r.method === method && r.status,
  );
beforeEach(() => page.setDefaultTimeout(8000));
const tap = async (text: string, on = page) => {
  await on.getByText(text, { exact: true }).last().click({ timeout: 5000 });
  await page.clock.runFor(700);
};
/**
 * Turns a timeout into false instead of an error, so step prints true or false and not FAILED for
 * an absent text.
 */
const shows = async (text: string, ms = 4000) =>
  page
    .getByText(text)
    .last()
    .waitFor({ timeout: ms })
    .then(
      () => true,
      () => false,
    );
const texts = async () => (await page.locator('body').innerText()).replace(/\s+/g, ' ').slice(-500);
const back = () => page.evaluate(() => (window as any).phone.pressBack());
const step = async (name: string, run: () => Promise<unknown>) => {
  try {
    say(name, (await run()) ?? 'ok');
  } catch (e) {
    say(name, 'FAILED', String(e).slice(0, 400));
    say(await texts());
  }
};
const type = (label: string, text: string) => page.getByLabel(label, { exact: true }).fill(text);
const fillMember = async () => {
  await type('姓名', '秦明月');
  await type('登录名', 'newcomer');
  await type('登录密码', 'Pavona123');
  await type('身份证', '900101199001011234');
  for (const [f, v] of [
    ['性别', '女'],
    ['人员类别', '预备党员'],
  ]) {
    await tap(f!);
    await tap(v!);
  }
};

for (const cid of ['1001', '1008'])
  test(`record ${cid}`, async () => {
    await signIn(phone, server.address, 'secretary', cid);
    const base = cid === '1001' ? '/dj' : '/old';
    // Fails the first pull of the organisation tree; the tap on 所在党支部 further down is the second
    // try.
    await dev('rule', { path: '/api/org/tree', status: 500, times: 1 });
    await page.goto('/AddDYInformationPage');
    // Waits in real time, which the server's answers need; clock.runFor instead fires the page's
    // own timers without waiting for them.
    await page.waitForTimeout(800);
    say(await texts());
    await page.clock.runFor(4000);
    await step('fill', fillMember);
    await step('save', () => tap('保存'));
    await step('no branch', () => shows('请选择所属党支部'));
    await page.clock.runFor(4000);
    await step('retry', () => tap('所在党支部'));
    await page.waitForTimeout(600);
    await step('scan junk', () =>
      page.evaluate(() => {
        const p = (window as any).phone;
        return Object.keys(p);
      }),
    );
    await step('tag', () => tap('党员类别'));
    await page.waitForTimeout(500);
    await step('finish', () => tap('完成'));
    await step('photo', () => tap('个人照片'));
    await page.waitForTimeout(500);
    say(await texts());
    await step('back', back);
    await page.clock.runFor(700);
    await dev('rule', { method: 'POST', path: '/api/member/', status: 0 });
    await step('save', () => tap('保存'));
    await page.waitForTimeout(1000);
    say(await texts());
    await page.clock.runFor(4000);
    // The password is printed as its length alone: 9 if Pavona123 was kept, 0 if the field was
    // emptied.
    await step('kept', async () => [
      await page.getByLabel('姓名').inputValue(),
      (await page.getByLabel('登录密码').inputValue()).length,
    ]);
    await dev('rule', { method: 'POST', path: '/api/member/' });
    // Holds up a single POST for 800 ms, so that the second click and the back press fall while
    // the save is under way. The log printed below tells whether the double click sent one record
    // or two.
    await dev('rule', { method: 'POST', path: '/api/member/', delay: 800, times: 1 });
    await page.getByText('保存', { exact: true }).dblclick();
    await page.clock.runFor(200);
    await back();
    await page.clock.runFor(300);
    say(await texts());
    await step('stay', () => tap('取消'));
    await page.waitForTimeout(1000);
    say((await log('/api/member/')).map((r) => [r.status, JSON.stringify(r.body).slice(0, 500)]));
    await page.clock.runFor(4000);
    say(page.url());
    // what stands in the record of requests
    await page.goto('/DYInfoShowPage?id=user-1');
    await page.waitForTimeout(700);
    say(await texts());
    await step('edit', () => tap('编辑'));
    await page.waitForTimeout(500);
    await dev('rule', { path: '/api/member/user-1', delay: 500 });
    await step('save', () => tap('保存'));
    await page.waitForTimeout(1500);
    await page.clock.runFor(3000);
    say(
      page.url(),
      (await log('/api/member/', 'PUT')).map((r) => [r.status, JSON.stringify(r.body).slice(0, 500)]),
    );
    // Answers that claim success with no data, with an empty record, and with a number as id
    // beside null fields. Each serves one request, so the next round meets its own.
    for (const data of [null, {}, { id: 7, userName: null, member: null }]) {
      await dev('rule', { path: '/api/member/user-1', times: 1, body: { success: true, data } });
      await page.goto('/DYInfoShowPage?id=user-1');
      await page.waitForTimeout(900);
      say(JSON.stringify(data), await texts());
    }
    // letters and transfers of this customer
    for (const at of ['/SecretaryLetterListPage', '/TransferPartyTab', '/UserTransfer', '/JoinParty']) {
      await page.goto(at);
      await page.waitForTimeout(900);
      say(at, (await texts()).slice(0, 160));
    }
    await step('member of old server', async () => base);
  });
