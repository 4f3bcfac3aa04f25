/*
 * Turns recorded exchanges into what a person can read: a short row, labelled lines or JSON to
 * copy, and filters them by address. The two full forms start from maskEntry, while the row masks
 * its address and message itself. Success is judged in one place, from the status and the result
 * together.
 */
import { getBaseConfig } from '~/core/environment';
import { mask, maskAddress, maskEntry, maskText, maskToken, type NetworkRecordEntry } from '~/core/request/record';

/**
 * The truth check comes first because typeof null is also 'object'. Text, null or a missing result
 * becomes {}, so callers can read its fields and get undefined.
 */
const resultOf = (entry: NetworkRecordEntry) =>
  (entry.result && typeof entry.result === 'object' ? entry.result : {}) as { success?: unknown; errorMsg?: unknown };

export function succeeded(entry: NetworkRecordEntry): boolean {
  // Without a response the status counts as 0, which falls outside 200 to 299.
  const status = entry.response?.status ?? 0;
  return resultOf(entry).success === true && status >= 200 && status < 300;
}

/** Requests whose answering address holds a text, whatever its letters' case. */
export const search = (entries: NetworkRecordEntry[], lowerCaseText: string): NetworkRecordEntry[] =>
  entries.filter(({ response }) => (response?.url ?? '').toLowerCase().includes(lowerCaseText));

/** What a row of the list says about a request. */
export function summary(entry: NetworkRecordEntry) {
  const { errorMsg } = resultOf(entry);
  return {
    address: maskAddress(entry.request.url).replace(getBaseConfig(), ''),
    method: String(entry.request.options.method ?? ''),
    status: String(entry.response?.status ?? ''),
    success: succeeded(entry),
    errorMsg: errorMsg ? maskText(String(errorMsg)) : '',
  };
}

/**
 * JSON.stringify(undefined) gives undefined and not a string, hence the fallback to ''. Strings
 * pass without added quotes.
 */
const asText = (value: unknown) => (typeof value === 'string' ? value : (JSON.stringify(value) ?? ''));

/** Everything about one exchange, as labelled lines. */
export function details(entry: NetworkRecordEntry): [label: string, value: string][] {
  const { request, response, result, error } = maskEntry(entry);
  const headers = entry.request.options.headers as { Authorization?: string } | undefined;
  return [
    ['url:', request.url],
    ['method:', asText(request.options.method)],
    ['status:', asText(response?.status)],
    ['token:', maskToken(headers?.Authorization)],
    ['body:', asText(request.options.body)],
    ['result:', JSON.stringify(result ?? {})],
    ['responseText:', response?.text ?? ''],
    ['error:', error ?? ''],
  ];
}

function parsed(body: unknown): unknown {
  try {
    // A missing body makes JSON.parse throw just as malformed text does, and both end as ''.
    // Parsing before masking lets toJson nest the body as an object.
    return JSON.parse(body as string);
  } catch {
    return '';
  }
}

/** One exchange for whoever is to look into a problem. */
export function toJson(entry: NetworkRecordEntry): string {
  const { request, response, result, error } = maskEntry(entry);
  return JSON.stringify({
    url: request.url,
    status: response?.status ?? '',
    body: mask(parsed(entry.request.options.body)),
    result: result ?? {},
    error: error ?? '',
  });
}
