import { request } from './request/request';

/** What the customer's server has for a clock, in epoch milliseconds; this phone's where it doesn't say. */
export const serverTime = async (): Promise<number> =>
  (await request<{ ts?: number }>('/api/sys/info', { method: 'GET' })).data?.ts ?? Date.now();
