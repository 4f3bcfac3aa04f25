import type { ResponseRecord } from './record';

/** The message is the text for the user. */
export class RequestError extends Error {
  /** The raw text of a reply that could not be read, or the envelope of a refusal. */
  res?: any;
  response?: ResponseRecord;
  /** Something was sent and no clear answer came: the server may have done what it was asked for, or not. */
  isUnclear = false;

  constructor(message: string, details: { res?: unknown; response?: ResponseRecord } = {}) {
    super(message);
    Object.assign(this, details);
  }
}

/** Whether the server itself has said no, with words of its own: asked again it would say them again. */
export const isRefusal = (error: unknown): error is RequestError =>
  error instanceof RequestError && !!(error.res as { errorMsg?: string } | undefined)?.errorMsg;

/** For a record that the server answers with nothing: it has been withdrawn. */
export const gone = (text: string): RequestError => new RequestError(text, { res: { errorMsg: text } });

const inChinese = /[\u4e00-\u9fff]/;

/**
 * What a failure says to the user. Servers may word theirs in any language; of all others only Chinese ones are meant
 * for users. The rest ("Cannot read properties of null") comes from the engine or the phone, and the general text stands
 * for it.
 */
export function failureText(error: unknown, general = '网络异常，请稍后重试'): string {
  const message = (error as Error | undefined)?.message;
  return (message && (error instanceof RequestError || inChinese.test(message)) && message) || general;
}
