/*
 * Gathers the login area for the server: its route installers, the sign-on switch and a view of
 * pending SMS codes.
 */
import type { Orders, Views } from '../core/controls';
import { accountArea } from './account';
import { login } from './login';
import { sentCodes } from './smsCodes';
import { singleSignOn, sso } from './sso';

export const orders: Orders = {
  // In the body, sso is the imported state, not this method.
  sso(world, { on = true }) {
    sso(world).on = on;
  },
};
export const views: Views = { sms: (c, worlds) => c.json(worlds.flatMap(sentCodes)) };

export default [login, singleSignOn, accountArea];
