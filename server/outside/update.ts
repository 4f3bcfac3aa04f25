import { createCipheriv, createDecipheriv } from 'node:crypto';
import { setTimeout as sleep } from 'node:timers/promises';
import { Hono } from 'hono';
import { codec } from '../../settings/sample.json';
import { customers } from '../core/world';

const encode = (text: string): string => {
  const cipher = createCipheriv('aes-128-cbc', codec.key, codec.iv);
  return cipher.update(text, 'utf8', 'base64') + cipher.final('base64');
};
const decode = (text: string): string => {
  const decipher = createDecipheriv('aes-128-cbc', codec.key, codec.iv);
  return decipher.update(text, 'base64', 'utf8') + decipher.final('utf8');
};

/** The maker's own server: it knows every customer's addresses and the newest release of the app. */
export function updateServer(): Hono {
  const app = new Hono();

  app.post('/Ostrel/v1/app/upgrade/server/codec', (c) => {
    const answer = (reply: object) => c.text(encode(JSON.stringify(reply)));
    let question: { cid?: unknown } = {};
    try {
      question = JSON.parse(decode(c.req.query('input') ?? ''));
    } catch {
      return answer({ success: false, errorMsg: '请求无法识别', mark: '请求无法识别' });
    }
    const customer = customers.find(({ cid }) => cid === String(question.cid));
    if (!customer) return answer({ success: false, errorMsg: '查询失败', mark: '找不到目标' });
    const { host } = new URL(c.req.url);
    return answer({
      success: true,
      server: `http://${host}${customer.path}`,
      im: `ws://${host}${customer.path}/im`,
      errorMsg: '',
      mark: '',
    });
  });

  // There is never a newer release, unless a rule under /dev/ says so.
  app.post('/Ostrel/v1/app/upgrade', async (c) => {
    const { cid, version } = await c.req.json().catch(() => ({}));
    if (!cid || !version) return c.json({ success: false, errorMsg: '参数校验失败' });
    return c.json({ success: true, upgrade: false });
  });

  // The hot-update service: the package of a deployment key, null for none.
  app.get('/hot/:deploymentKey', (c) => c.json(null));

  /** Packages of either kind hold nothing, but take their time. */
  app.get('/package/:name', () => {
    const size = 2_500_000;
    const parts = 25;
    return new Response(
      new ReadableStream({
        async start(stream) {
          for (let part = 0; part < parts; part++) {
            stream.enqueue(new Uint8Array(size / parts));
            await sleep(60);
          }
          stream.close();
        },
      }),
      { headers: { 'content-type': 'application/octet-stream', 'content-length': String(size) } },
    );
  });

  app.all('*', (c) => c.json({ success: false, errorMsg: '没有这个接口' }, 404));
  return app;
}
