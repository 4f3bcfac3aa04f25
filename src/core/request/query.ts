const kept: [RegExp, string][] = [
  [/%40/g, '@'],
  [/%3A/gi, ':'],
  [/%24/g, '$'],
  [/%2C/gi, ','],
  [/%5B/gi, '['],
  [/%5D/gi, ']'],
  [/%20/g, '+'],
];

/** Encodes a query's key or value the way the servers read it. */
export const encode = (text: string): string =>
  kept.reduce((encoded, [code, sign]) => encoded.replace(code, sign), encodeURIComponent(text));

const asText = (value: unknown): string =>
  value === null || typeof value === 'object' ? JSON.stringify(value) : String(value);

/** One "key=value" for each field that has a value. Null is one: some filters mean it. */
export const formatQuery = (record: Record<string, unknown>): string[] =>
  Object.entries(record).flatMap(([key, value]) =>
    value === undefined ? [] : [`${encode(key)}=${encode(asText(value))}`],
  );

export type Query = Record<string, unknown> | Record<string, unknown>[] | string;

export function withQuery(address: string, query?: Query): string {
  if (query === undefined) return address;
  const text = typeof query === 'string' ? query : [query].flat().flatMap(formatQuery).join('&');
  return `${address}${address.includes('?') ? '&' : '?'}${text}`;
}

/**
 * An id, or any typed or scanned text, as one segment of a path. Addresses resolve "." and ".." even when they are
 * encoded once, so those two are encoded twice: the server then knows no such id.
 */
export const segment = (value: unknown): string =>
  encodeURIComponent(String(value)).replace(/^\.{1,2}$/, (dots) => dots.replaceAll('.', '%252E'));
