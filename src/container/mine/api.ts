/*
 * Gathers the requests about the signed-in user: ways to log in, reading and changing the own
 * record, and finding the page for installing the app. The logins share one result type and differ
 * in path and body. Nothing is caught here, so a failed request reaches the caller.
 */
import { getConfig } from '~/core/environment';
import type { LoginResult, UserProfile } from '~/core/profile';
import { eachRow, fields, flag } from '~/core/request/fields';
import { getData } from '~/core/request/getList';
import { request, type ApiReply } from '~/core/request/request';
import type { FormPart } from '~/platform/http.types';

/** The organisation of the user. */
export interface OwnOrganisation {
  id?: string;
  orgName?: string;
}

export const getOwnOrganisation = () => getData<OwnOrganisation>('/api/org/myself');

/**
 * Either authWord alone, or name and password together with the fixed from value; both shapes go
 * to the same path.
 */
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

/**
 * Names only the fields that need converting: branch in each row of orgs, and isLastGridMan inside
 * gridMan.
 */
const toProfile = fields<UserProfile>({
  orgs: eachRow(fields<NonNullable<UserProfile['orgs']>[number]>({ branch: flag })),
  gridMan: fields<NonNullable<UserProfile['gridMan']>>({ isLastGridMan: flag }),
});
export async function getMyself(): Promise<ApiReply<UserProfile>> {
  const reply = await request<UserProfile>('/api/user/myself', { method: 'GET' });
  // The rest of the reply is kept as it came; without data there is nothing to convert, and the
  // missing value is passed on.
  return { ...reply, data: reply.data && toProfile(reply.data) };
}

export const uploadAvatar = (form: FormPart[]) =>
  request<{ url: string }>('/api/storage/avatar', {
    method: 'POST',
    form,
    headers: { 'Content-Type': 'multipart/form-data' },
    timeout: 10_000_000,
  });

/**
 * Takes the avatar as a string, not the picture itself, and names 'member' as what it changes,
 * which uploadAvatar does not.
 */
export const saveAvatar = (avatar: string) =>
  request('/api/user/avatar', { method: 'PUT', body: { avatar }, changes: 'member' });

/** Changes fields of the signed-in user's own record. */
export const saveContact = (fields: { [field in 'cellphone' | 'telephone' | 'email' | 'address']?: string }) =>
  request('/api/user/myself', { method: 'PUT', body: fields, changes: 'member' });

/** What the server says of the number under which the update server offers the app to this customer's users. */
export interface AppCustomer {
  exist?: boolean;
  cid?: string;
}
/** The page from which others install the app; none where the customer has none. */
export async function getDownloadPage(): Promise<string | undefined> {
  const data = await getData<AppCustomer>('/api/sys/app/cid');
  // The flag is tested first, so the assertion on data is reached only when the answer says that
  // the customer exists.
  return flag(data?.exist) ? `${getConfig().updateServer}/Ostrel/v1/app/${data!.cid}` : undefined;
}
