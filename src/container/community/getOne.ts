import { gone } from '~/core/request/failure';
import { request, type RequestOptions } from '~/core/request/request';

/** A record without which there is nothing to show; `what` it is, the user reads when it has gone. */
export async function getOne<T>(what: string, url: string, query: RequestOptions['query']): Promise<T> {
  const { data } = await request<T>(url, { method: 'GET', query });
  if (!data) throw gone(`${what}不存在或已删除`);
  return data;
}
