import { connectionType } from '~/platform/connection';
import { deviceInfo } from '~/platform/deviceInfo';
import { send } from '~/platform/http';
import type { FormPart, HttpCall, HttpReply } from '~/platform/http.types';
import { tidied } from '~/platform/tidied';
import { store } from '~/store/store';
import { beginChange, type Some } from '../changes';
import { getBaseConfig } from '../environment';
import { ExceptionReporter } from './ExceptionReporter';
import { RequestError } from './failure';
import { withQuery, type Query } from './query';
import { keep, keepReply, maskEntry, type NetworkRecordEntry } from './record';
import { RequestQueue } from './RequestQueue';

export { RequestError } from './failure';
export { networkRecord } from './record';
export { encode, formatQuery, segment } from './query';

/** What the customer's server wraps every reply in. */
export interface ApiReply<T = unknown> {
  success: boolean;
  errorMsg?: string;
  /** Servers send null where they have nothing: `api.ts` says what stands for it, and pages get whole values. */
  data: T | null;
  error?: string;
  mark?: string;
}

export interface RequestOptions {
  method: string;
  query?: Query;
  /** A record or list goes out as JSON, a text as it is. */
  body?: object | string;
  /** Parts of a multipart form; takes the place of the body. */
  form?: FormPart[];
  headers?: Record<string, string>;
  /** Milliseconds from the moment the exchange starts; 15000 unless given. */
  timeout?: number;
  /** Reads the raw reply in place of the JSON parser. */
  transformer?: (text: string) => any;
  /** Any 2xx reply will do, whatever its `success` says. */
  clearance?: boolean;
  /** What the call changes on the server: whatever shows it is then asked for again (see `core/changes`). */
  changes?: Some;
  /** The login to send in place of the one in force, for a user who has just signed out. */
  token?: string;
}

const expired = '登录过期，请重新登录';
const queueSettings = { taskTotal: 4 };
const queue = new RequestQueue(queueSettings);

export const setConfig = (settings: Partial<typeof queueSettings>): void => {
  Object.assign(queueSettings, settings);
};

let logout = () => {};
/** The lifecycle service says here what to do when the server no longer knows the login. */
export const onLoginExpired = (handler: () => void): void => {
  logout = handler;
};

/** Line breaks are dropped and "." and ".." followed, encoded ones too: such a path ends up elsewhere on its host. */
const wanders = /[\t\r\n]|[/\\](\.|%2e){1,2}([/\\]| *$)/i;

/** Whether an address lies on the customer's server: only there does the login token go. */
export function isServerAddress(address: string): boolean {
  const server = getBaseConfig();
  if (!server || !address.startsWith(server)) return false;
  const [path = ''] = address.slice(server.length).split(/[?#]/);
  return (!path || path.startsWith('/')) && !wanders.test(path);
}

const isOffline = () =>
  connectionType().then(
    (type) => type === 'none',
    () => false,
  );

/** The id of a record that has none. */
const absentId = /\/(undefined|NaN)(?=[/?]|$)/;

/**
 * Never settles once the login that it went out with has ended: whoever sends one thing after the other would else go on
 * with the login of the next user.
 */
export function request<T = unknown>(url: string, options: RequestOptions): Promise<ApiReply<T>> {
  const { query, body, form, timeout, changes, token: given, ...rest } = options;
  const address = url.startsWith('http') ? url : getBaseConfig() + url;
  if (absentId.test(address)) return Promise.reject(new RequestError('数据不完整，无法加载'));
  const isServerUrl = isServerAddress(address);
  const login = (isServerUrl && !given && store.getState().token) || undefined;
  const token = isServerUrl ? given || login || 'no_token' : 'not an in-system api';
  const call: HttpCall = {
    url: withQuery(address, query),
    method: options.method.toUpperCase(),
    headers: {
      Accept: 'application/json',
      'Content-Type': 'application/json',
      Platform: 'android',
      'Client-Version': deviceInfo.appVersion,
      ...options.headers,
      Authorization: token,
      spareTire: token,
    },
    form,
    body: form || body === undefined ? undefined : typeof body === 'string' ? body : JSON.stringify(body),
  };
  /** A file that was uploaded is no record yet: it can be sent again. */
  const isRead = call.method === 'GET' || !!form;
  const entry: NetworkRecordEntry = {
    name:
      address
        .replace(/[?#].*$/, '')
        .split('/')
        .pop() ?? '',
    request: {
      url: call.url,
      options: { ...rest, method: call.method, headers: call.headers, body: form ?? call.body, isServerUrl },
    },
  };
  keep(entry);

  let status = 0;
  let wasOffline = Promise.resolve(false);
  const exchange = async (signal: AbortSignal) => {
    try {
      if (!isRead) wasOffline = isOffline();
      const reply = await send(call, signal);
      status = reply.status;
      keepReply(entry, reply);
      return await read(reply, entry, options, isServerUrl, token);
    } catch (error) {
      const { message } = error as Error;
      entry.error = message;
      throw message === 'Network request failed' ? new RequestError('网络连接失败!') : error;
    }
  };
  /** A refusal is clear, in words of the server's own or as any 4xx; and nothing has left a phone that was offline. */
  const isUnclear = async ({ res }: RequestError) =>
    status ? status >= 500 || (status < 400 && res?.success !== false) : !(await wasOffline);
  const isOver = () => !!login && store.getState().token !== login;
  const answer = new Promise<ApiReply<T>>((resolve, reject) => {
    const unlessOver =
      <V>(settle: (value: V) => void) =>
      (value: V) =>
        isOver() || settle(value);
    queue
      .enqueue(() => limited(exchange, timeout || 15000, isOver), !!form)
      .catch(async (error) => {
        if (!isRead && error instanceof RequestError) error.isUnclear = await isUnclear(error);
        throw error;
      })
      .then(unlessOver(resolve), unlessOver(reject));
  });
  return changes ? answer.finally(beginChange(changes)) : answer;
}

/**
 * Ends an exchange when its time is up, and with its login: it would go on holding one of the few places that the phone
 * has for a server.
 */
function limited<T>(
  exchange: (signal: AbortSignal) => Promise<T>,
  milliseconds: number,
  isOver: () => boolean,
): Promise<T> {
  return new Promise((resolve, reject) => {
    const control = new AbortController();
    const end = (reason: string) => {
      stop();
      reject(new RequestError(reason));
      control.abort();
    };
    const endWithLogin = () => {
      if (isOver()) end(expired);
    };
    const timer = setTimeout(() => end('网络连接超时，请稍后重试'), milliseconds);
    const unsubscribe = store.subscribe(endWithLogin);
    const stop = () => {
      clearTimeout(timer);
      unsubscribe();
    };
    endWithLogin(); // it may have waited for its place
    if (!control.signal.aborted) exchange(control.signal).then(resolve, reject).finally(stop);
  });
}

const messages: Record<number, string> = {
  401: '401:网络环境异常',
  500: '500:服务异常，请稍后重试',
  413: '413:文件大小超出限制',
};

async function read(
  reply: HttpReply,
  entry: NetworkRecordEntry,
  { transformer, clearance }: RequestOptions,
  isServerUrl: boolean,
  token: string,
): Promise<any> {
  const { status, text } = reply;
  const accepted = status >= 200 && status < 300;
  if (isServerUrl && (!accepted || reply.url.includes('/api/auth/login'))) {
    const name = `接口日志(${status}-${entry.name})`;
    const info = maskEntry(entry);
    ExceptionReporter.report({ name, reason: info.request.url, info });
  }

  const parsed = transformer ? transformer(text) : parse(text, entry, status);
  keepReply(entry, reply, parsed);
  const envelope = (parsed && typeof parsed === 'object' ? parsed : {}) as Partial<ApiReply> & Record<string, unknown>;
  // The fields of the reply itself stay: without data it says so.
  for (const name of Object.keys(envelope)) envelope[name] = tidied(envelope[name]);
  if (accepted) {
    if (clearance || envelope.success === true) return parsed;
    throw new RequestError(envelope.errorMsg || '错误：未找到错误信息', { res: parsed });
  }
  if (status === 404) throw new RequestError('404');
  if (status === 403) throw new RequestError('没有权限');
  if (status === 401 && clearance) throw new RequestError('401');
  if (status === 401 && isServerUrl && envelope.error === 'Unauthorized') {
    // Only the login that this request carried: a late reply must not end the next user's.
    if (token === store.getState().token) logout();
    throw new RequestError(expired, { response: reply });
  }
  throw new RequestError(messages[status] ?? '网络异常，请稍后重试', { response: reply });
}

function parse(text: string, entry: NetworkRecordEntry, status: number): unknown {
  try {
    return JSON.parse(text);
  } catch {
    entry.result = {};
    throw new RequestError(`${status}:网络环境异常`, { res: text });
  }
}
