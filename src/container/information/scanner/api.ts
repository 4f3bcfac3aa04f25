import { request } from '~/core/request/request';

/** Signs the user in at the terminal that shows the code. */
export const signInAtTerminal = (uuid: string) =>
  request('/api/sweep/login', { method: 'POST', query: { uuid }, body: {} });
