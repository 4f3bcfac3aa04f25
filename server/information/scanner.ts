/*
 * Draws a page of QR codes to scan and carries out the sign-in at a shared terminal. Each world
 * keeps one terminal with a `uuid` and a `userName`: the page shows the first as a code, the login
 * route fills in the second, and the page's script asks every second who has signed in. Drawing
 * the page again gives a used terminal a new code and an empty name. The survey page stands apart
 * and greets its visitor by name if the login is known.
 */
import { randomUUID } from 'node:crypto';
import { html, raw } from 'hono/html';
import qrcode from 'qrcode-generator';
import { need, Refusal, type Routes } from '../core/routes';
import { userOf } from '../core/sessions';
import { seed, type World } from '../core/world';

/** A shared terminal: whoever scans its code is signed in there. Each code holds once. */
const terminal = seed('terminal', () => ({ uuid: randomUUID() as string, userName: '' }));

export function scanner({ post, open }: Routes): void {
  post('/api/sweep/login', ({ world, user, query }) => {
    const { uuid } = need({ uuid: query('uuid') }, 'uuid');
    const waiting = terminal(world);
    // A name that is already set means that the code was used, so a second scan is refused until
    // the page is drawn anew.
    if (waiting.uuid !== uuid || waiting.userName) throw new Refusal('该二维码已使用或不存在');
    // Written on the kept terminal, which is how the waiting page learns of it at its next
    // request.
    waiting.userName = user.userName;
  });

  // A login that is not known gives undefined, for which `survey` puts in the empty name and so
  // greets an anonymous visitor.
  open.get('/survey', ({ world, query, c }) => c.html(survey(userOf(world, query('token'))?.userName)));
}

const head = (title: string) =>
  html`<!doctype html>
    <html lang="zh-CN">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      <title>${title}</title>
     `;

/** A survey knows its visitor by the login in its address. */
export const survey = (userName = '') =>
  html`${head('问卷调查')}
    <body style="margin:0;padding:24px;font:16px/1.7 sans-serif;color:#333">
      <h1 style="font-size:20px">职工食堂满意度调查</h1>
      <p>${userName ? `${userName}，您好！感谢参与本次调查。` : '您以匿名方式参与本次调查。'}</p>
    </body>`;

function picture(text: string): string {
  // Set on the library itself and needed before `addData`, which turns the text into bytes. By
  // default the library keeps just the low byte of each character, which would spoil the Chinese
  // texts; here they go in as UTF-8.
  qrcode.stringToBytes = (letters) => [...Buffer.from(letters)];
  // Type 0 lets the library choose the smallest code that holds the text; `M` is the medium level
  // of error correction.
  const code = qrcode(0, 'M');
  code.addData(text);
  code.make();
  // Cells of 5 pixels with a margin of 20, which makes the blank border 4 cells wide, as scanners
  // expect.
  return code.createDataURL(5, 20);
}

/** What a customer's codes say, by what they are for. */
function codesOf(world: World, origin: string): [title: string, text: string][] {
  // The customer's path goes between origin and route, so the addresses lead to that customer's
  // own server. The survey under `/dev` leaves it out and therefore has no customer's login to go
  // by.
  const { name, path } = world.customer;
  return [
    ['共享终端扫码登录', JSON.stringify({ uuid: terminal(world).uuid })],
    ['活动签到', JSON.stringify({ uuid: 'activity-1', type: 'amSweepSignin' })],
    ['志愿服务签到', JSON.stringify({ uuid: 'volunteer-9', type: 'VOLUNTEERSERVICE' })],
    ['党群活动签到', JSON.stringify({ uuid: 'service-activity-9', type: 'DQHDDetail' })],
    ['场地签到', JSON.stringify({ sn: 'venue-1', verification_code: '582913' })],
    ['本单位的问卷', `${origin}${path}/survey?id=1&ruvoType=wjdc`],
    ['外部问卷，得不到登录信息', `${origin}/dev/survey?id=1&ruvoType=wjdc`],
    ['网页', `${origin}${path}/storage/agreement/service.html`],
    ['文字', `欢迎来到${name}党群服务中心，开放时间：工作日 8:30 至 18:00。`],
    ['缺少编号的码', JSON.stringify({ type: 'visitor' })],
  ];
}

/** Codes of every kind to scan, and the terminals of the customers. */
export const codesPage = (worlds: World[], origin: string) =>
  html`${head('二维码')}
    <style>
      body {
        margin: 0;
        padding: 24px;
        font: 14px/1.6 sans-serif;
        color: #333;
        background: #f5f5f5;
      }
      section {
        display: grid;
        grid-template-columns: repeat(auto-fill, minmax(240px, 1fr));
        gap: 16px;
        margin-bottom: 32px;
      }
      figure {
        margin: 0;
        padding: 12px;
        text-align: center;
        background: #fff;
        border-radius: 8px;
      }
      img {
        max-width: 100%;
      }
      figcaption {
        font-weight: bold;
      }
      code {
        display: block;
        overflow-wrap: anywhere;
        color: #666;
        user-select: all;
      }
    </style>
    <p>用手机扫描，或保存图片后从相册识别，或复制下面的文字输入。</p>
    ${worlds.map((world) => {
      if (terminal(world).userName) Object.assign(terminal(world), { uuid: randomUUID(), userName: '' });
      const { cid, name } = world.customer;
      return html`<h2>${name}（${cid}）</h2>
        <p>共享终端：<output data-cid="${cid}">等待扫码登录</output></p>
        <section>
          ${codesOf(world, origin).map(
            ([title, text]) =>
              html`<figure>
                <img alt="${title}" src="${raw(picture(text))}" />
                <figcaption>${title}</figcaption>
                <code>${text}</code>
              </figure>`,
          )}
        </section>`;
    })}
    <script>
      setInterval(async () => {
        for (const { cid, userName } of await (await fetch('/dev/terminals')).json())
          if (userName) document.querySelector('[data-cid="' + cid + '"]').textContent = userName + ' 已登录';
      }, 1000);
    </script>`;

/** The code that each customer's terminal shows, and who has signed in with it. */
export const terminals = (worlds: World[]) => worlds.map((world) => ({ cid: world.customer.cid, ...terminal(world) }));
