import { jsonRecord } from '~/core/jsonRecord';
import { getData } from '~/core/request/getList';
import { request, segment } from '~/core/request/request';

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

/** Users wait for these before they sign in; what was not answered is asked again. */
const quick = { method: 'GET', clearance: true, timeout: 5000 };

/** The agreements travel as JSON text inside the reply. Not every customer has any. */
export async function getAgreements(): Promise<UserAgreement[]> {
  const { data } = await request<string>('/api/sys/info?key=user.agreement', quick);
  const agreements: unknown = jsonRecord(data);
  return Array.isArray(agreements) ? (agreements as UserAgreement[]) : [];
}

export const getSsoSetting = () => request<SsoSetting>('/api/setting/sso', quick);

/** Sends a code to sign in with; answers the key to send along with it. */
export const requestLoginCode = (cellPhone: string) =>
  request<string>('/api/auth/sms/code', { method: 'POST', query: { cellPhone } });

const retrieval = (name: string) => `/api/user/sms/${segment(name)}`;

/** Sends a code to the phone of a user who forgot the password; answers its number, partly hidden. */
export const requestPasswordCode = (loginName: string) => request<string>(retrieval(loginName), { method: 'POST' });

/** Answers the security code with which one new password may be set. */
export async function checkPasswordCode(loginName: string, code: string): Promise<string> {
  const data = await getData<string>(retrieval(loginName), { code });
  if (!data) throw new Error('验证码错误');
  return data;
}

export const setNewPassword = (securityCode: string, password: string) =>
  request(retrieval(securityCode), { method: 'PUT', query: { password } });
