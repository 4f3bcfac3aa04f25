import { request, type RequestOptions } from './request';

/** What the server answers as a plain list; anything else counts as an empty one. */
export async function getList<T>(url: string, query?: RequestOptions['query']): Promise<T[]> {
  const { data } = await request<T[]>(url, { method: 'GET', query });
  return Array.isArray(data) ? data : [];
}
