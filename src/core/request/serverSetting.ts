import { tidied } from '~/platform/tidied';
import { getData } from './getList';

/** A setting that the customer's administrators keep on the server; `value` is JSON text. */
export interface ServerSetting {
  key?: string;
  value: string;
}

/** The value of a setting; nothing when the server has none under this key. */
export async function getServerSetting<T>(key: string): Promise<T | undefined> {
  const data = await getData<ServerSetting[]>('/api/setting/bykey', { key });
  const text = data?.[0]?.value;
  return text === undefined ? undefined : (tidied(JSON.parse(text) as T | null) ?? undefined);
}
