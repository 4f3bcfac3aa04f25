/*
 * Plays through what members, secretaries and an outsider do with transfers, letters,
 * applications, records, the map and shared pictures. Each test signs the common phone in and
 * opens a route. Where a second person has to act, another phone is opened on the same server, so
 * that what one does is read by the other. Rules set through dev delay, fail or replace single
 * answers, and have to be in place before the action that asks for them.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator } from 'playwright-core';
import { openPhone, signIn, tapPause, toast } from './browser.ts';
import { back, browser, dev, leaveAndReturn, page, phone, server } from './fixture.ts';

/**
 * Takes the last match because pages opened earlier may remain in the document, before the one on
 * top. The common page runs on a clock that the test moves on, while other phones are given real
 * time.
 */
const tap = async (text: string, on = page) => {
  await on.getByText(text, { exact: true }).last().click();
  // as slow as a person, whose next tap may open a page again
  await (on === page ? page.clock.runFor(tapPause) : on.waitForTimeout(tapPause));
};

test('a transfer is applied for once, approved, and read by the member', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/UserTransfer');
  await page.getByPlaceholder('搜索系统内党支部').fill('测试');
  await page.getByRole('radio', { name: '测试技术党支部' }).click();
  await page.getByPlaceholder('请填写转移说明').fill('岗位调整');
  // a typed name alone counts for a branch elsewhere
  await tap('系统外');
  await tap('提交');
  await toast(page, '请选择或填写所要转入的支部');
  // The branch ticked before is still chosen on this side, so the form can now be sent without
  // choosing again.
  await tap('系统内');
  // Keeps the first request under way while the second click of the double click arrives. If both
  // were sent, the list below would hold one entry more than the two expected.
  await dev('rule', { method: 'POST', path: '/api/member/transfer/myself', delay: 300 });
  await page.getByRole('button', { name: '提交' }).dblclick();
  await toast(page, '申请提交成功');

  const approver = await openPhone(browser, server.address);
  await signIn(approver, server.address, 'secretary');
  await approver.page.goto('/TransferPartyTab');
  await approver.page.getByText('测试技术党支部').first().click();
  await approver.page.getByPlaceholder('请填写审批意见').fill('同意转出');
  await tap('同意', approver.page);
  await toast(approver.page, '审批成功');
  await approver.close();

  await page.goto('/UserTransferList');
  const own = page.getByText('软件研发党支部 转系统内 测试技术党支部');
  // Awaited before counting, since count() takes the list as it stands and could see it empty.
  await own.first().waitFor();
  assert.equal(await own.count(), 2); // this one, and one that was there
  await own.first().click();
  await page.getByText('审批意见：同意转出').waitFor();
});

test('a letter is saved, sent, handed on and answered', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/SecretaryLetterListPage');
  await tap('写信');
  await page.getByPlaceholder('请输入(64个字符以内)').fill('自行车棚');
  await page.getByLabel('信件内容').fill('车棚夜间没有灯。');
  // No category has been chosen yet, so even a draft is refused, and leaving the page then asks
  // first. 取消 stays on the form with its text, and the same draft is saved once the category is
  // set.
  await tap('草稿');
  await toast(page, '类别不能为空');
  await page.getByRole('button', { name: '返回' }).last().click();
  await page.getByText('退出将不保存结果！').waitFor();
  await tap('取消');
  await tap('困难求助');
  await tap('草稿');
  await toast(page, '保存成功!');
  await tap('发送');
  await toast(page, '发布成功!');
  await page.getByText('未回复', { exact: true }).last().waitFor();

  // The two rounds build on each other: the secretary hands the letter on, and only then does the
  // admin look for it in an inbox and answer it. Their order can't be changed.
  for (const [loginName, forwarded] of [
    ['secretary', true],
    ['admin', false],
  ] as const) {
    const other = await openPhone(browser, server.address);
    await signIn(other, server.address, loginName);
    await other.page.goto('/SecretaryLetterListPage');
    await tap('收件箱', other.page);
    await tap('自行车棚', other.page);
    await other.page.getByLabel('处理意见').fill('请尽快安装');
    if (forwarded) {
      await other.page.getByRole('switch', { name: '转发' }).click();
      await tap('请选择', other.page);
      await other.page.getByText('沈静仪').click();
    }
    await tap('确定', other.page);
    await toast(other.page, '操作成功');
    // who has dealt with it still reads it
    await other.page
      .getByText(forwarded ? '已转发' : '书记回复', { exact: true })
      .last()
      .waitFor();
    await other.close();
  }
  // The writer's page has been open all along. Coming back to it after a minute has to fetch the
  // answer without the page being opened again.
  await leaveAndReturn(() => page.clock.runFor(60_000));
  await page.getByText('书记回复').waitFor();
  await page.getByRole('button', { name: '返回' }).last().click();
  await page.clock.runFor(1000);
  await page.getByText('自行车棚').last().click();
  await page.getByText('周启明 转发 沈静仪').waitFor();
  await page.getByText('书记回复').waitFor();

  // a letter that doesn't come is no empty form, which would be saved over it
  await dev('rule', { path: '/api/smMail/details/mail-4', times: 1, body: { success: true, data: null } });
  await page.goto('/EditLetterPage?id=mail-4');
  await page.getByText('信件不存在').waitFor();
  // The rule above was good for one answer, so this load gets the real letter.
  await page.reload();
  assert.equal(await page.getByPlaceholder('请输入(64个字符以内)').inputValue(), '关于图书角的想法');
});

test('an outsider applies to join and follows the stages', async () => {
  await signIn(phone, server.address, 'outsider');
  await page.goto('/JoinParty');
  await page.getByRole('button', { name: '申请入党' }).click();
  await tap('提交申请');
  await toast(page, '党支部不能为空');
  await tap('申请支部');
  // Closes the choice with nothing chosen. It has to open again afterwards and still take a
  // branch.
  await tap('完成');
  await tap('申请支部');
  await tap('机关党总支');
  // The branch lies one level down, so the organisation above it is opened first and the box is
  // ticked inside.
  await page.getByRole('checkbox', { name: '财务部党支部' }).click();
  await tap('完成');
  await tap('学历');
  await tap('硕士');
  await tap('提交申请');
  // The button on the page before has changed its name, which shows that the application arrived.
  await page.getByRole('button', { name: '您已提交申请' }).waitFor();
  await tap('我的申请');
  await page.getByText('财务部党支部').waitFor();
  await tap('申请入党');
  await page.getByText('党组织派人谈话').waitFor();
});

test('a secretary adds a member, who can sign in, and amends the record with its photo untouched', async () => {
  await signIn(phone, server.address, 'secretary');
  await page.goto('/PartyPeople');
  // The organisations fail to load once, as the form opens. The form has to stay usable, and the
  // branches have to be there when the field is tapped further down.
  await dev('rule', { path: '/api/org/tree', times: 1, status: 500 });
  await tap('新增');
  // Exact, so that a label which merely contains these words is not filled by mistake.
  const type = (label: string, text: string) => page.getByLabel(label, { exact: true }).fill(text);
  await type('姓名', '秦明月');
  await type('登录名', 'newcomer');
  await type('登录密码', 'Pavona123');
  // Typed with a hyphen and a space, as people write numbers; the form has to accept it.
  await type('手机号', '199-0000 9999');
  await page.getByRole('button', { name: '扫描身份证' }).click();
  await page.getByLabel('证件号码').fill('900101199001011234');
  await page.getByRole('button', { name: '识别完成' }).click();
  for (const [field, value] of [
    ['性别', '女'],
    ['人员类别', '预备党员'],
  ]) {
    await tap(field!);
    await tap(value!);
  }
  await tap('保存');
  await toast(page, '请选择所属党支部');
  await tap('所在党支部');
  await page.getByText('软件研发党支部').last().waitFor();
  // The first attempt to save fails on the server. The form stays filled, and the next attempt
  // asks for a confirmation before it sends the same person again.
  await dev('rule', { method: 'POST', path: '/api/member/', times: 1, status: 500 });
  await tap('保存');
  await page.clock.runFor(4000);
  await tap('保存');
  await tap('再次提交');
  await toast(page, '新建成功');
  await page.clock.runFor(2000);

  // Signing in on another phone with the new name proves that the account works, beyond the
  // message that it was created.
  const other = await openPhone(browser, server.address);
  await signIn(other, server.address, 'newcomer');
  await other.page.goto('/');
  await other.page.getByRole('button', { name: '立即签到' }).waitFor();
  await other.close();

  await page.goto('/DYInfoShowPage?id=user-1');
  await page.getByText('林晓雨', { exact: true }).last().waitFor();
  await page.getByRole('button', { name: '编辑' }).click();
  await page.clock.runFor(tapPause);
  await type('工作单位', '城南供电所');
  // The wait starts before the tap, since a request sent before anyone listens would be missed. It
  // is awaited after the tap.
  const sent = page.waitForRequest((request) => request.method() === 'PUT');
  await tap('保存');
  const { picture, partyBranch, password } = (await sent).postDataJSON();
  // Only the workplace was changed, so the photo has to go back with the path it is stored under,
  // the branch has to be included, and no password may be sent along.
  assert.match(picture, /^\/storage\/avatar\//);
  assert.ok(partyBranch);
  assert.equal(password, undefined);
  await page.clock.runFor(2000);
  await page.getByText('城南供电所').waitFor();
});

test('a telephone number and a photo that were changed are those that the address book shows and the record gives', async () => {
  await signIn(phone, server.address, 'secretary');
  await page.goto('/PartyPeople');
  await page.getByText('林晓雨', { exact: true }).click();
  await page.clock.runFor(tapPause);
  await page.getByText('登录名').waitFor(); // before the record has come there is nothing to amend
  await page.getByRole('button', { name: '编辑' }).click();
  await page.clock.runFor(tapPause);
  const field = page.getByLabel('手机号', { exact: true });
  const before = await field.inputValue();
  await field.press('Home');
  // A key press, not fill, because a limit on typing shows only when a character is added to a
  // full field. The number has to stay as it was.
  await field.press('9'); // a twelfth digit
  assert.equal(await field.inputValue(), before);
  await field.fill('19900001234');
  await tap('个人照片');
  // The file chooser opens during the tap, so both are started together: waiting for it afterwards
  // could be too late.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), tap('从手机相册选择')]);
  await chooser.setFiles('src/images/logo.png');
  await page.locator('img[src$="logo.png"]').first().waitFor({ state: 'attached' });
  await back();
  // the record itself can't be had afterwards: then better none than the old one
  const record = { method: 'GET', path: '/api/member/user-1' };
  await page.route('**/api/member/user-1', async (route) => {
    // Set at the moment the change is sent, and before it goes on to the server. The record could
    // thus be read until then, and each reading after the change fails until the rule is lifted.
    if (route.request().method() === 'PUT') await dev('rule', { ...record, status: 500 });
    await route.continue();
  });
  const sent = page.waitForRequest((request) => request.method() === 'PUT');
  await tap('保存');
  await toast(page, '修改成功');
  const { picture } = (await sent).postDataJSON();
  assert.match(picture, /^\/storage\/upload\//);
  // Listens from before the record is shown again, so the request for the new photo can't slip by.
  // It is awaited once the retry has brought the record.
  const shown = page.waitForRequest((request) => request.url().endsWith(picture));
  await page.clock.runFor(2000);
  await page.getByText('点击重试').waitFor();
  await tap('编辑'); // the form would write the old number back
  // The same method and path without a status, so the record can be had again. The tap on 编辑 above
  // must not have led away from the page, or the retry would be out of reach.
  await dev('rule', record);
  await tap('点击重试');
  await page.getByText('19900001234').last().waitFor();
  await shown;
  await page.getByRole('button', { name: '返回' }).last().click();
  // The row in the address book, which was loaded before the change, has to show the new number
  // too.
  await page
    .getByRole('button', { name: /林晓雨/ })
    .getByText('19900001234')
    .waitFor();
});

test('down the map to its points, to what is known of one, and back up; by organisation as well', async () => {
  await signIn(phone, server.address, 'member');
  await page.goto('/MapMainPage');
  // Pages left behind keep their headings in the document, so only a visible one tells where the
  // user is.
  const title = (text: string) => page.getByRole('heading', { name: text, exact: true }).filter({ visible: true });
  /** The map draws itself in a page of its own: a tap that comes too early finds nothing there. */
  const tapMap = async (x: number, y: number, then: Locator) => {
    // Looks before each click as well as after it: when the map has answered late, another click
    // at the same point would lead one level further down. After 20 tries the last wait fails with
    // a proper message.
    for (let tries = 0; tries < 20; tries++) {
      await page.clock.runFor(tapPause);
      if (await then.isVisible()) return;
      await page.mouse.click(x, y);
      await page.waitForTimeout(800);
      if (await then.isVisible()) return; // a toast may be gone when it is waited for
    }
    await then.waitFor();
  };
  await title('云溪市').waitFor();
  await tapMap(320, 520, page.getByText('暂无数据')); // nothing in there
  await tapMap(195, 395, title('中城区'));
  await tapMap(150, 330, title('高新片区'));
  await tapMap(150, 330, title('新港街道'));
  await page.waitForTimeout(1000);
  await page.mouse.click(150, 445);
  await page.waitForTimeout(500);
  await tap('区域概况');
  // Three digits after the city's own part of the id, one for each level gone down.
  await page.waitForURL(/RegionIntroPage\?id=area-1-5-\d-\d-\d&/);
  await page.clock.runFor(tapPause);
  await page.getByRole('button', { name: '返回', exact: true }).last().click();
  await page.clock.runFor(tapPause);
  // The way up is tried twice, by the control on the page and then by the phone's back key, and
  // each has to rise by exactly one level.
  await tap('返回上级区域');
  await title('高新片区').waitFor();
  await back();
  await title('中城区').waitFor();

  // enlarged and moved aside by fingers, the map stays there when it is enlarged further
  await tap('返回上级区域');
  await title('云溪市').waitFor();
  await page.waitForTimeout(1000);
  await page.mouse.move(195, 395);
  for (let turns = 0; turns < 5; turns++) await page.mouse.wheel(0, -300);
  await page.mouse.down();
  // Moves the map 140 pixels left and up, so what was at 195, 395 now lies at 55, 255. Enlarging
  // pushes it a little further out, and the tap at 40, 240 has to find the same district.
  await page.mouse.move(55, 255, { steps: 5 });
  await page.mouse.up();
  await page.getByRole('button', { name: '放大' }).click();
  await tapMap(40, 240, title('中城区'));

  await tap('列表');
  await tap('研发中心党总支');
  await tap('软件研发党支部');
  await page.getByText(/^党员数量 :\d+$/).waitFor();
  // In the list, too, going back leads to the organisation above and not out of the page.
  await back();
  await title('研发中心党总支').waitFor();
});

test('the poster comes once the tasks are done, and is shared as a picture', async () => {
  await signIn(phone, server.address, 'secretary');
  // Reports unfinished tasks for one answer. After the visit to the tasks the page has to ask
  // again, and the server's own answer then lets the poster be shared.
  await dev('rule', { path: '/api/remind/task/check', times: 1, body: { success: true, data: { finish: false } } });
  await page.goto('/DYPortraitDetailPage');
  await tap('您有待办任务，点击前往处理');
  await back();
  await tap('分享');
  await tap('微信好友');
  await tap('朋友圈'); // the sheet stays for the next choice
  await tap('取消');
  // The sample phone keeps a list of the calls made to it. The first share to a chat holds the
  // address under which the picture can be fetched.
  const [address, calls] = await page.evaluate(() => {
    const { calls: made } = (window as any).phone;
    const shared = made.find(({ name }: { name: string }) => name === 'WeChat.shareToSession');
    return [shared.args[0].webpageUrl as string, made.map(({ name }: { name: string }) => name) as string[]];
  });
  assert.ok(calls.includes('RNOpenRemoveCache'));
  const picture = Buffer.from(await (await fetch(address)).arrayBuffer());
  // A PNG file begins with one byte outside ASCII followed by these three letters, so bytes 1 to 3
  // are compared.
  assert.equal(picture.toString('latin1', 1, 4), 'PNG');
  assert.ok(picture.length > 50_000); // not an empty one
});

test('scores of 100 stand clear of the names of their axes', async () => {
  await signIn(phone, server.address, 'member');
  // Full scores on all six axes put each number as far out as it can go, closest to the names.
  const full = { theory: 100, politics: 100, mission: 100, cultivation: 100, style: 100, discipline: 100 };
  await dev('rule', { path: '/api/ai/org/party', body: { success: true, data: { user: {}, org: full } } });
  await page.goto('/OrgPortait');
  const chart = page.getByRole('img', { name: /^党组织：理论修养 100/ });
  await chart.getByText('100', { exact: true }).first().waitFor();
  const covered = await chart.evaluate((element) => {
    const texts = [...element.querySelectorAll('text')].map((text) => ({
      words: text.textContent,
      box: text.getBoundingClientRect(),
    }));
    // Each text is compared with those after it, so a pair is looked at once and no text is held
    // against itself.
    return texts.flatMap(({ words, box }, at) =>
      texts
        .slice(at + 1)
        .filter((other) => {
          // The width that two boxes share: from 10 to 50 and from 40 to 90 it is 50 - 40 = 10. A
          // negative result is the gap between them.
          const across = Math.min(box.right, other.box.right) - Math.max(box.left, other.box.left);
          const down = Math.min(box.bottom, other.box.bottom) - Math.max(box.top, other.box.top);
          return across > 0 && down > 4; // the empty part of two lines may meet
        })
        .map((other) => `${words} ${other.words}`),
    );
  });
  // Compared with an empty list, so that a failure names the pairs of texts that overlap.
  assert.deepEqual(covered, []);
});
