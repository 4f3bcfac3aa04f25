export interface ResponseRecord {
  url: string;
  headers: Record<string, string>;
  status: number;
  text: string;
}

/** One exchange, raw: whoever shows, copies or reports it passes it through `mask` first. */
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

const secretName = /token|password|passwd|pwd|secret|authorization|sparetire|authword|ticket/i;
const hidden = '******';

const secretPairs =
  /(["']?(?:[\w-]*(?:token|password|passwd|pwd|secret|authorization|sparetire|authword|ticket)[\w-]*)["']?\s*[:=]\s*)("(?:[^"\\]|\\.)*"|'[^']*'|[^\s&,;"'}\]]+)/gi;

/** A text (an address, a JSON body) with the values of secret fields blotted out. */
export const maskText = (text: string): string =>
  text.replace(secretPairs, (_all, name: string, value: string) =>
    /^["']/.test(value) ? `${name}${value[0]}${hidden}${value[0]}` : `${name}${hidden}`,
  );

/** The same for a record or list, on a copy. */
export function mask<T>(value: T): T {
  if (typeof value === 'string') return maskText(value) as T;
  if (Array.isArray(value)) return value.map(mask) as T;
  if (!value || typeof value !== 'object') return value;
  if (Object.getPrototypeOf(value) !== Object.prototype) return value; // a form, a function's result: kept as it is
  return Object.fromEntries(
    Object.entries(value).map(([key, item]) => [
      key,
      secretName.test(key) && item !== null && typeof item !== 'object' ? hidden : mask(item),
    ]),
  ) as T;
}
