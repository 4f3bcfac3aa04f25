import type { PagedReply } from '../../src/core/request/paged';
import type { OpenCall } from './routes';

/** What a route that answers a list in pages names: `get<Page<DuesRefundRecord>>('/api/dues/list', ...)`. */
export type Page<Item> = PagedReply<Item>;

/** The part of a list that a call asks for, as the app's paged lists read it. */
export function page<T>(rows: readonly T[], { query }: Pick<OpenCall, 'query'>) {
  const first = (...names: string[]) => Number(names.map(query).find(Boolean));
  const current = Math.max(1, first('pageNo', 'current', 'pageNum') || 1);
  const size = Math.min(200, Math.max(1, first('size', 'pageSize') || 20));
  const records = rows.slice((current - 1) * size, current * size);
  return { records, total: rows.length, current, size, pages: Math.ceil(rows.length / size) };
}
