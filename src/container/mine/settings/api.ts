import { request } from '~/core/request/request';

/** Both under the server's key, where it has one. */
export interface PasswordChange {
  newPassword: string;
  oldPassword: string;
}

export const savePassword = (body: PasswordChange) => request('/api/user/password', { method: 'POST', body });

/** Ends the login on the server; answers where the customer's single sign-on is to be ended too, if anywhere. */
export const endLogin = () => request<string>('/api/auth/logout', { method: 'POST' });

const telephone = (bound: boolean) => `/api/user/${bound ? 'unbind' : 'active'}/telephone`;

/** Sends a code to the user's phone, to unbind a number that is bound, else to bind it. */
export const requestPhoneCode = (bound: boolean) =>
  request<{ uuid: string }>(`${telephone(bound)}/code`, { method: 'POST' });

export const confirmPhone = (bound: boolean, body: { cellphone: string; code: string; uuid: string }) =>
  request(`${telephone(bound)}/validate`, { method: 'POST', body });
