export interface ResponseRecord {
  url: string;
  headers: Record<string, string>;
  status: number;
  text: string;
}

/** One exchange, raw: whoever shows, copies or reports it passes it through `maskEntry` first. */
export interface NetworkRecordEntry {
  /** Last path segment of the address. */
  name: string;
  request: { url: string; options: Record<string, unknown> };
  response?: ResponseRecord;
  result?: unknown;
  error?: string;
}

/** Enough to look back over a few pages, without growing as long as the app runs. */
const most = 100;

export const networkRecord: NetworkRecordEntry[] = [];

export function keep(entry: NetworkRecordEntry): void {
  networkRecord.push(entry);
  if (networkRecord.length > most) networkRecord.splice(0, networkRecord.length - most);
}

/** A longer reply is only counted: a hundred articles with pasted photos are more than a cheap phone holds. */
const longest = 50_000;

/** Notes what has come back, and once it has been read what it says. */
export function keepReply(entry: NetworkRecordEntry, reply: ResponseRecord, result?: unknown): void {
  const { length } = reply.text;
  if (length <= longest) {
    entry.response = reply;
    entry.result = result;
    return;
  }
  const { success, errorMsg } = (result ?? {}) as { success?: unknown; errorMsg?: unknown };
  entry.response = { ...reply, text: `(${length} characters)` };
  entry.result = result && { success, errorMsg };
}

const hidden = '****';
const names = 'token|passw|pwd|secret|authorization|sparetire|authword|ticket|cookie|identity';
const secretName = new RegExp(names, 'i');

// A quote as it stands in JSON, in JSON inside a JSON text (\"), and in JSON inside an address (%22).
const quote = String.raw`(\\*"|(?:%5C)*%22)`;
const jsonName = String.raw`${quote}[\w.-]*(?:${names})[\w.-]*\2(?:\s*:\s*|%3A)`;
const jsonText = new RegExp(String.raw`(${jsonName}\2)(?!\2)[^]*?(?<!\\|%5C)\2`, 'gi');
const jsonNumber = new RegExp(String.raw`(${jsonName})\d[\d.]*`, 'gi');
const pair = new RegExp(String.raw`((?:${names})[\w.-]*\s*[:=]\s*)(?:"[^"]*"|[^&\s"<>\\]+)`, 'gi');
const identityNumber = /(?<!\d)\d{6}(?:19|20)\d\d(?:0[1-9]|1[0-2])(?:0[1-9]|[12]\d|3[01])\d{3}[\dx](?!\d)/gi;

/** An address, a reply or any other text without the values of secret fields and without identity numbers. */
export const maskText = (text: string): string =>
  text
    .replace(jsonText, `$1${hidden}$2`)
    .replace(jsonNumber, `$1$2${hidden}$2`)
    .replace(pair, `$1${hidden}`)
    .replace(identityNumber, hidden);

const isSecret = (key: unknown, value: unknown) =>
  typeof key === 'string' && secretName.test(key) && !!value && ['string', 'number'].includes(typeof value);

/** The same for a record or list, on a copy. */
export function mask<T>(value: T): T {
  if (typeof value === 'string') return maskText(value) as T;
  if (Array.isArray(value)) return value.map(mask) as T;
  if (!value || typeof value !== 'object') return value;
  if (Object.getPrototypeOf(value) !== Object.prototype) return value; // a form, a function's result: kept as it is
  const { name } = value as { name?: unknown }; // of a form's field, whose value stands beside it
  return Object.fromEntries(
    Object.entries(value).map(([key, item]) => [
      key,
      isSecret(key, item) || (key === 'value' && isSecret(name, item)) ? hidden : mask(item),
    ]),
  ) as T;
}

/** Enough of a login to tell two of them apart. What stands in place of one is no secret. */
export const maskToken = (token = ''): string =>
  ['', 'no_token', 'not an in-system api'].includes(token) ? token : hidden + token.slice(-4);

/** Addresses that carry, or answer with nothing but, a key to an account. */
const keyPath = /(\/api\/user\/sms\/|\/api\/auth\/sms\/code|\/auth\/ticket)([^?#]*)/;

/** The key to the map service, in its own words. */
const mapKey = /([?&](?:ak|mcode)=)[^&#]+/g;

export const maskAddress = (url: string): string =>
  maskText(url.replace(keyPath, (_all, path, key) => path + (key && hidden)).replace(mapKey, `$1${hidden}`));

/** One exchange as it may be shown, copied and reported. */
export function maskEntry({ name, request, response, result, error }: NetworkRecordEntry): NetworkRecordEntry {
  const isKey = keyPath.test(request.url);
  const text = response && maskText(response.text);
  const masked = mask(result);
  const answersKey = isKey && typeof (masked as { data?: unknown } | undefined)?.data === 'string';
  return {
    name: isKey ? hidden : name,
    request: { url: maskAddress(request.url), options: mask(request.options) },
    response: response && {
      url: maskAddress(response.url),
      headers: mask(response.headers),
      status: response.status,
      text: isKey ? text!.replace(/("data"\s*:\s*)"[^"]*"/, `$1"${hidden}"`) : text!,
    },
    result: answersKey ? { ...(masked as object), data: hidden } : masked,
    error: error && maskText(error),
  };
}
