import { request, type RequestOptions } from '~/core/request/request';

/** One record; null where the server has none. */
export const get = async <T>(path: string, query: RequestOptions['query'] = {}): Promise<T | null> =>
  (await request<T>(path, { method: 'GET', query })).data;
