/*
 * Gives tests a middleware, `watch`, that wraps the calls under the given prefixes, and a set of
 * routes that steer it. Both work on the `rules`, `log` and `waiting` inside `createControls`, so
 * two sets of controls share nothing of these. A call is logged first, then takes the first rule
 * that matches, gets the rule's answer or the real one, and waits out the delay last. It picks its
 * rule once, on entry: rules posted later don't change it, though removing its rule or a reset
 * ends its delay.
 */
import { setTimeout as sleep } from 'node:timers/promises';
import type { HttpBindings } from '@hono/node-server';
import { Hono, type Context, type MiddlewareHandler } from 'hono';
import { failure, Refusal } from './routes';
import type { World } from './world';

/** What an area lets tests change in the data of a customer (`cid`, else 1001): `POST /dev/checkup`. */
export type Orders = Record<string, (world: World, wishes: any) => void>;
/** What it shows them of all customers: `GET /dev/sms`. */
export type Views = Record<string, (c: Context, worlds: World[]) => Response | Promise<Response>>;

/** What to do with the next calls of a path. */
interface Rule {
  method?: string;
  path: string;
  /**
   * In milliseconds. When the real route answers, its work is done before the wait begins.
   */
  delay?: number;
  /**
   * 0 cuts the connection instead of answering.
   */
  status?: number;
  body?: unknown;
  /**
   * How many calls the rule serves; without it the rule stays until it is removed, replaced or
   * reset.
   */
  times?: number;
}

interface LogEntry {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  body: unknown;
  at: number;
  /** Missing while the call is open. */
  status?: number;
}

interface Actions {
  reset(): void;
  sockets: {
    drop(loginName?: string): void;
    refuse(value: boolean): void;
    push(loginName: string, frame: Record<string, unknown>): number;
  };
}

const logLength = 2000;

/**
 * Turns a body into something that `/log` can show as JSON. Files shrink to name and size, a part
 * becomes a list even if it came once, text that is no JSON stays text, and an empty body leaves
 * the field out.
 */
async function bodyOf(c: Context): Promise<unknown> {
  if (c.req.method === 'GET') return undefined;
  if (c.req.header('content-type')?.startsWith('multipart/')) {
    const parts = await c.req.parseBody({ all: true }).catch(() => ({}));
    const shown = (part: unknown) => (part instanceof File ? { file: part.name, size: part.size } : part);
    return Object.fromEntries(Object.entries(parts).map(([name, part]) => [name, [part].flat().map(shown)]));
  }
  const text = await c.req.text();
  try {
    return JSON.parse(text);
  } catch {
    return text || undefined;
  }
}

/** Lets tests, and whoever tries things out, watch the server and make it slow or stubborn. */
export function createControls(prefixes: readonly string[], actions: Actions) {
  let rules: Rule[] = [];
  let log: LogEntry[] = [];
  /** Answers that wait out a rule's delay. */
  const waiting = new Map<AbortController, Rule>();

  // The path is the part behind the prefix. `/api/dues*` fits `/api/dues/7`, while `/api/dues`
  // fits just itself.
  const matches = (rule: Rule, method: string, path: string) =>
    (!rule.method || rule.method.toUpperCase() === method) &&
    (rule.path.endsWith('*') ? path.startsWith(rule.path.slice(0, -1)) : rule.path === path);

  function take(method: string, path: string): Rule | undefined {
    const rule = rules.find((candidate) => matches(candidate, method, path));
    // A counted rule goes with its last use: `times: 2` drops to 1 on the first call and to 0 on
    // the second, which still gets the rule.
    if (rule?.times !== undefined && --rule.times <= 0) rules = rules.filter((other) => other !== rule);
    return rule;
  }

  async function wait(rule: Rule): Promise<void> {
    const release = new AbortController();
    waiting.set(release, rule);
    // An abort makes `sleep` reject; swallowing that lets the call go on as if the time were up.
    await sleep(rule.delay ?? 0, undefined, { signal: release.signal }).catch(() => {});
    waiting.delete(release);
  }
  function letGo(which: (rule: Rule) => boolean): void {
    for (const [release, rule] of waiting) if (which(rule)) release.abort();
  }

  /** Around every call to the servers themselves. */
  const watch: MiddlewareHandler<{ Bindings: HttpBindings }> = async (c, next) => {
    // The slash keeps a prefix `/a` from catching `/ab/x`.
    const prefix = prefixes.find((start) => c.req.path === start || c.req.path.startsWith(`${start}/`));
    if (!prefix || c.req.method === 'OPTIONS') return next();
    const path = c.req.path.slice(prefix.length);
    const { method } = c.req;
    const entry: LogEntry = {
      method,
      path,
      query: c.req.query(),
      headers: c.req.header(),
      body: await bodyOf(c),
      at: Date.now(),
    };
    log.push(entry);
    if (log.length > logLength) log.shift();
    const rule = take(method, path);
    if (rule?.status === 0) {
      await wait(rule);
      c.env.incoming.socket.destroy();
      // The socket is gone, but Hono fails a call that ends without a response. The log entry
      // keeps no status.
      c.res = new Response();
      return undefined;
    }
    if (rule && (rule.status !== undefined || rule.body !== undefined)) c.res = replacement(rule);
    else await next();
    if (rule?.delay) await wait(rule);
    entry.status = c.res.status;
    return undefined;
  };

  const routes = new Hono();
  routes.post('/reset', (c) => {
    rules = [];
    letGo(() => true);
    // A fresh list: calls still open write their status into entries that are no longer shown.
    log = [];
    actions.sockets.refuse(false);
    actions.reset();
    return c.json({ success: true });
  });
  routes.post('/rule', async (c) => {
    const rule: Rule = await c.req.json();
    if (typeof rule.path !== 'string') return failure(400, 'path is missing');
    const same = (other: Rule) => other.path === rule.path && other.method === rule.method;
    const { method: _method, path: _path, ...effect } = rule;
    // A rule with nothing but method and path clears: it removes its equals, counted or not, and
    // frees the calls that wait on them.
    if (!Object.keys(effect).length) {
      rules = rules.filter((other) => !same(other));
      letGo(same);
    } else {
      // Counted rules come before lasting ones and queue in the order they were sent; a lasting
      // rule replaces its equal and goes ahead of the other lasting ones. With a lasting 500 for a
      // path, a later `status: 401, times: 1` gives one 401 and then 500 again.
      const lasting = rules.filter((other) => !other.times && (rule.times || !same(other)));
      rules = [...rules.filter((other) => other.times), rule, ...lasting];
    }
    return c.json({ success: true });
  });
  routes.get('/log', (c) => c.json(log));
  routes.post('/notice', async (c) => {
    const { loginName, frame } = await c.req.json();
    return c.json({ success: true, sockets: actions.sockets.push(loginName, frame) });
  });
  routes.post('/sockets', async (c) => {
    const { action, loginName } = await c.req.json();
    if (action === 'drop') actions.sockets.drop(loginName);
    else if (action === 'refuse' || action === 'accept') actions.sockets.refuse(action === 'refuse');
    else return failure(400, 'action is "drop", "refuse" or "accept"');
    return c.json({ success: true });
  });
  routes.onError((error) => {
    if (error instanceof Refusal) return failure(error.status, error.message);
    return failure(400, error instanceof SyntaxError ? 'The body is no JSON' : String(error));
  });
  return { routes, watch };
}

const expired = { success: false, errorMsg: '登录过期，请重新登录', error: 'Unauthorized' };

/**
 * A string goes out as it is, other bodies as JSON, `null` included. A status alone gets an error
 * reply with the number as its message, except 401, which reads as an expired login.
 */
function replacement({ status = 200, body }: Rule): Response {
  if (typeof body === 'string') return new Response(body, { status });
  if (body !== undefined) return Response.json(body, { status });
  return Response.json(status === 401 ? expired : { success: false, errorMsg: `${status}`, data: null }, { status });
}
