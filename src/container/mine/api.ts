import type { FormPart } from '../../platform/http.types';
import { request } from '../../core/request/request';

/** The signed-in user, as GET /api/user/myself answers. */
export interface UserProfile {
  id: string;
  userName: string;
  loginName?: string;
  /** Server path of the picture. */
  avatar?: string;
  type?: 'MEMBER' | 'ACTIVIST' | 'MASSES';
  belongOrg?: string;
  belongOrgName?: string;
  orgId?: string;
  partyBranch?: string;
  orgs?: { id: string; orgName: string; branch?: boolean; tag?: string }[];
  roles?: { id: string }[];
  /** Permission codes. */
  paths?: string[];
  /** Only who looks after a part of the grid has one. */
  gridMan?: { isLastGridMan?: boolean; password?: string };
  phone?: string;
  email?: string;
  identity?: string;
  member?: Record<string, any>;
  [other: string]: any;
}

/** What every way of signing in answers. */
export interface LoginResult {
  token: string;
  id: string;
  loginName?: string;
  userName?: string;
  avatar?: string;
  /** The server judges the password weak. */
  weakFlag?: boolean;
}

export type PasswordLogin = { authWord: string } | { loginName: string; password: string; from: 'app' };

export const login = (body: PasswordLogin) => request<LoginResult>('/api/auth/login', { method: 'POST', body });

export const loginByCode = (body: { code: string; uuid: string }) =>
  request<LoginResult>('/api/auth/sms/login', { method: 'POST', body });

export const loginByTicket = ({
  headers,
  body,
}: {
  headers: { referer: string };
  body: { from: 'app'; ticket: string };
}) => request<LoginResult>('/api/auth/sso', { method: 'POST', headers, body });

export const getMyself = () => request<UserProfile>('/api/user/myself', { method: 'GET' });

export const uploadAvatar = (form: FormPart[]) =>
  request<{ url: string }>('/api/storage/avatar', {
    method: 'POST',
    form,
    headers: { 'Content-Type': 'multipart/form-data' },
    timeout: 10_000_000,
  });

export const saveAvatar = (avatar: string) => request('/api/user/avatar', { method: 'PUT', body: { avatar } });

/** Changes fields of the signed-in user's own record. */
export const saveContact = (fields: { [field in 'cellphone' | 'telephone' | 'email' | 'address']?: string }) =>
  request('/api/user/myself', { method: 'PUT', body: fields });

/** The number under which the update server offers the app to this customer's users. */
export const getAppCustomer = () => request<{ exist?: boolean; cid: string }>('/api/sys/app/cid', { method: 'GET' });
