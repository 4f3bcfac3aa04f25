/*
 * Checks that answers asked for ahead of time go to the login that asked, and are passed over
 * after a change of login. The faked `send` writes the Authorization header into the logo, so the
 * logo tells under which token a request went out.
 */
import * as http from '~/platform/http';
import { loadData, SAVE_TOKEN } from '~/store/actions';
import { store } from '~/store/store';
import { askHomeEarly, takeHome } from './askHome';

const signIn = (token: string) => void store.dispatch(loadData(SAVE_TOKEN, token));

it('what was asked early serves the login that has asked, once, and nobody after it', async () => {
  const send = jest.spyOn(http, 'send').mockImplementation(async ({ url, headers }) => {
    const data = url.includes('getClientSetting') ? { clientLogo: `logo of ${headers.Authorization}` } : null;
    return { url, status: 200, headers: {}, text: JSON.stringify({ success: true, data }) };
  });
  signIn('first');
  askHomeEarly();
  await expect(takeHome().logo).resolves.toBe('logo of first');
  const asked = send.mock.calls.length;
  // Asked as the first login but taken as the second: the kept answers must not be used, and new
  // requests have to go out.
  askHomeEarly();
  signIn('second');
  await expect(takeHome().logo).resolves.toBe('logo of second');
  expect(send.mock.calls.length).toBeGreaterThan(asked);
});
