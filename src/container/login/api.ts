import { request } from '../../request/request';

export interface UserAgreement {
  name: string;
  /** Server path of its page. */
  url: string;
}

export interface SsoSetting {
  ssoUrl: string;
  /** The customer signs its users in on a page of its own. */
  customizeHandle: boolean;
  url: string;
}

/** The agreements travel as JSON text inside the reply. */
export async function getAgreements(): Promise<UserAgreement[]> {
  const { data } = await request<string>('/api/sys/info?key=user.agreement', { method: 'GET', clearance: true });
  const agreements: unknown = JSON.parse(data);
  if (!Array.isArray(agreements)) throw new Error('No agreements');
  return agreements as UserAgreement[];
}

export const getSsoSetting = () => request<SsoSetting>('/api/setting/sso', { method: 'GET', clearance: true });
