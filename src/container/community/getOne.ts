import { gone } from '~/core/request/failure';
import { getData } from '~/core/request/getList';
import type { Query } from '~/core/request/query';

/** A record without which there is nothing to show; `what` it is, the user reads when it has gone. */
export async function getOne<T>(what: string, url: string, query: Query): Promise<T> {
  const data = await getData<T>(url, query);
  if (!data) throw gone(`${what}不存在或已删除`);
  return data;
}
