import { request, type RequestOptions } from './request';

/** What ought to be a list: anything else counts as an empty one, and rows that are missing are left out. */
export const rowsOf = <T>(data: readonly T[] | null | undefined): T[] =>
  Array.isArray(data) ? data.filter((row) => row !== null) : [];

/** What the server answers as a plain list. */
export async function getList<T>(url: string, query?: RequestOptions['query']): Promise<T[]> {
  const { data } = await request<T[]>(url, { method: 'GET', query });
  return rowsOf(data);
}
