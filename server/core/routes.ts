import { Hono, type Context } from 'hono';
import type { ApiReply } from '../../src/core/request/request';
import { awkward } from './awkward';
import type { Person } from './people';
import { userOf } from './sessions';
import type { World } from './world';

/** A request as the areas see it. */
export interface OpenCall {
  world: World;
  /** The record or list sent as JSON, or the text sent; an empty record when nothing came. */
  body: any;
  /** A part of the path, decoded. */
  param(name: string): string;
  /** A query's value; an empty text when the app had none to send. */
  query(name: string): string;
  /** The server's own address as the app wrote it, with the customer's path. */
  address: string;
  c: Context;
}
export interface Call extends OpenCall {
  user: Person;
}

/**
 * Whatever is returned becomes the reply's `data`; a Response goes out as it is. A route that answers data names the type
 * that the app reads it as: `get<DuesRefundRecord>('/api/dues/:id', ...)`.
 */
type Answer<T> = T | Response | Promise<T | Response>;
type Add<C extends OpenCall> = <T = void>(path: string, answer: (call: C) => Answer<NoInfer<T>>) => void;
type Methods<C extends OpenCall> = Record<'get' | 'post' | 'put' | 'del', Add<C>>;

/** What an area adds its routes to: `get`, `post`, `put` and `del` ask for a login, those under `open` don't. */
export interface Routes extends Methods<Call> {
  open: Methods<OpenCall>;
}
export type Area = (routes: Routes) => void;

/** Ends a call with a message for the user. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly status = 200,
    readonly error?: string,
  ) {
    super(message);
  }
}

/** Refuses a call that lacks one of these; a zero or false is a value. */
export function need<K extends string>(from: any, ...names: K[]): Record<K, any> {
  const missing = names.find((name) => from?.[name] === undefined || from[name] === null || from[name] === '');
  if (missing) throw new Refusal(`缺少参数：${missing}`);
  return from;
}

/** Refuses a user without this right. */
export function allow(user: Person, ...rights: string[]): void {
  if (!rights.some((right) => user.paths.includes(right))) throw new Refusal('没有权限', 403, 'Forbidden');
}

/** Answers as a server that has no such path yet. */
export function since(world: World, version: string): void {
  if (!world.reaches(version)) throw new Refusal('没有这个接口', 404);
}

/** The element with this id; refuses a call that names none. */
export function find<T extends { id?: unknown }>(list: readonly T[], id: unknown, what = '数据'): T {
  const found = list.find((item) => String(item.id) === String(id));
  if (!found) throw new Refusal(`${what}不存在或已删除`);
  return found;
}

export const failure = (status: number, errorMsg: string, error?: string): Response =>
  Response.json({ success: false, errorMsg, data: null, error }, { status });

async function readBody(c: Context): Promise<unknown> {
  if (c.req.method === 'GET' || c.req.header('content-type')?.startsWith('multipart/')) return {};
  const text = await c.req.text();
  if (!text) return {};
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

async function openCall(c: Context, world: World): Promise<OpenCall> {
  const { host } = new URL(c.req.url);
  return {
    c,
    world,
    body: await readBody(c),
    param: (name) => c.req.param(name) ?? '',
    query(name) {
      const value = c.req.query(name) ?? '';
      return value === 'null' ? '' : value;
    },
    address: `http://${host}${world.customer.path}`,
  };
}

/** What an address says in place of a value that its sender didn't have: no record is called so. */
function wordOfNothing(address: string): string | undefined {
  const { pathname, searchParams } = new URL(address);
  return [...pathname.split('/'), ...searchParams.values()].find((part) => part === 'undefined' || part === 'NaN');
}

/** Whether a route answers all that another one would: "/api/dues/:id" answers "/api/dues/total" too. */
function covers(route: string, other: string): boolean {
  const parts = route.split('/');
  const others = other.split('/');
  return parts.length === others.length && parts.every((part, at) => /^:\w+$/.test(part) || part === others[at]);
}

/** One customer's server: every area's routes around the data that the customer has just now. */
export function customerServer(areas: readonly Area[], world: () => World, isTidy = false): Hono {
  const app = new Hono();
  app.use((c, next) => {
    const absent = wordOfNothing(c.req.url);
    return absent ? Promise.resolve(failure(400, `参数错误：${absent}`)) : next();
  });
  const taken: { method: string; path: string; owner: string }[] = [];
  let owner = '';
  const methods = <C extends OpenCall>(read: (c: Context) => Promise<C>): Methods<C> => {
    const on =
      (method: string): Add<C> =>
      (path, answer) => {
        const first = taken.find((other) => other.method === method && covers(other.path, path));
        if (first) {
          throw new Error(
            `${method} ${path} of ${owner} would never be asked: ${first.path} of ${first.owner} answers it. Take that one, or add this one before it`,
          );
        }
        taken.push({ method, path, owner });
        app.on(method, path, async (c) => {
          const result = await answer(await read(c));
          if (result instanceof Response) return result;
          const data = (isTidy ? result : awkward(result, path)) ?? null;
          return c.json({ success: true, errorMsg: '', data } satisfies ApiReply);
        });
      };
    return { get: on('GET'), post: on('POST'), put: on('PUT'), del: on('DELETE') };
  };
  const open = methods((c) => openCall(c, world()));
  const signedIn = methods(async (c) => {
    const call = await openCall(c, world());
    const user = userOf(call.world, c.req.header('authorization') ?? c.req.header('sparetire'));
    if (!user) throw new Refusal('登录过期，请重新登录', 401, 'Unauthorized');
    return { ...call, user };
  });
  for (const area of areas) {
    owner = area.name;
    area({ ...signedIn, open });
  }

  app.onError((error) => {
    if (error instanceof Refusal) return failure(error.status, error.message, error.error);
    console.error(error);
    return failure(500, '服务异常，请稍后重试');
  });
  app.all('*', (c) => failure(404, `没有这个接口：${c.req.path}`));
  return app;
}
