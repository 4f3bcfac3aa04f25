import type { Paged, PagedReply } from './paged';
import type { Query } from './query';
import { request } from './request';

/** What tells a row from all others; lists that can be edited have it. */
export const idOf = (row: unknown): unknown => {
  const { id, key } = (row ?? {}) as { id?: unknown; key?: unknown };
  return id ?? key ?? undefined;
};

/** Leaves out rows that came before, word for word: `before` and as it goes along. */
export function notRepeating<Row>(before: readonly Row[] = []): (row: Row) => boolean {
  const known = new Map(before.map((row) => [idOf(row), row]));
  return (row) => {
    const id = idOf(row);
    if (id === undefined) return true;
    const same = known.get(id);
    known.set(id, row);
    return same === undefined || JSON.stringify(same) !== JSON.stringify(row);
  };
}

/**
 * What ought to be a list: anything else counts as an empty one. Rows that are missing, and those that some servers send
 * twice, are left out.
 */
export const rowsOf = <T>(data: readonly T[] | null | undefined): T[] =>
  Array.isArray(data) ? data.filter((row) => row !== null).filter(notRepeating()) : [];

/** What the server answers, such as one record; null where it has none. */
export const getData = async <T>(url: string, query?: Query): Promise<T | null> =>
  (await request<T>(url, { method: 'GET', query })).data;

/** What the server answers as a plain list. */
export const getList = async <T>(url: string, query?: Query): Promise<T[]> => rowsOf(await getData<T[]>(url, query));

/** The first page of a paged list, for who looks for one of its rows: `firstRows(letters({ status: 1 }))`. */
export async function firstRows<Item>({ getRequestParam, read }: Paged<Item>, size = 20): Promise<Item[]> {
  const query = { current: 1, size, pageNo: 1, pageNum: 1, pageSize: size };
  const { url, ...options } = getRequestParam({ query, method: 'GET', url: '', lastItem: {} });
  const { data } = await request<PagedReply<Item>>(url, options);
  const rows = rowsOf(data?.records);
  return read ? rows.map(read) : rows;
}
