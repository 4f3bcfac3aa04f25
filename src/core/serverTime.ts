import { getData } from './request/getList';

/** What the customer's server has for a clock, in epoch milliseconds; this phone's where it doesn't say. */
export const serverTime = async (): Promise<number> => {
  const asked = Date.now();
  const data = await getData<{ ts?: number }>('/api/sys/info');
  const now = Date.now();
  // it said so about half-way
  const said = data?.ts;
  return said === undefined ? now : said + Math.round((now - asked) / 2);
};
