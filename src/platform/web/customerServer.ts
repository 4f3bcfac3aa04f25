/** What the app handed over about its user; the host's own screens work with it. */
export interface HostUser {
  userId?: string;
  token?: string;
  defaultUrl?: string;
}

/** A call of the host itself to the customer's server. */
export async function callServer<T = any>(
  { token = '', defaultUrl = '' }: HostUser,
  path: string,
  init: RequestInit & { json?: object } = {},
): Promise<T> {
  const { json, ...rest } = init;
  const type = json && { 'content-type': 'application/json' };
  const reply = await fetch(defaultUrl + path, {
    ...rest,
    ...(json && { method: rest.method ?? 'POST', body: JSON.stringify(json) }),
    headers: { authorization: token, ...type },
  }).catch(() => {
    throw new Error('网络连接失败!');
  });
  const { success, errorMsg, data } = await reply.json().catch(() => ({}));
  if (!success) throw new Error(errorMsg || '网络异常，请稍后重试');
  return data;
}
