import dayjs from 'dayjs';
import 'dayjs/locale/zh-cn';
import { milliseconds } from '../platform/tidied';
import { getBaseConfig } from './environment';

dayjs.locale('zh-cn');

/** Milliseconds as a text would pass for a year with much behind it. */
dayjs.extend((_options, { prototype }) => {
  const { parse } = prototype as unknown as { parse(config: { date: unknown }): void };
  Object.assign(prototype, {
    parse(this: unknown, config: { date: unknown }) {
      const { date } = config;
      parse.call(
        this,
        typeof date === 'string' && milliseconds.test(date) ? { ...config, date: Number(date) } : config,
      );
    },
  });
});

export { dayjs };

export { getBaseConfig };

type Time = dayjs.ConfigType;

const formatter =
  (pattern: string) =>
  (time: Time): string | null =>
    time ? dayjs(time).format(pattern) : null;

export const millToString = formatter('YYYY-MM-DD HH:mm:ss');
export const millToString2 = formatter('YYYY-MM-DD HH:mm');
export const millToDate = formatter('YYYY-MM-DD');
export const millToString3 = formatter('YYYY-MM');
export const millToDay = formatter('MM-DD HH:mm');

export const formatTime =
  (time?: Time) =>
  (pattern: string): string =>
    dayjs(time).format(pattern);

/** Of a time that a record may lack: nothing stands there then, where `formatTime` would tell the present one. */
export const timeText = (time: Time, pattern: string): string => (time ? dayjs(time).format(pattern) : '');

const minute = 60_000;
const hour = 60 * minute;
const day = 24 * hour;

/** "刚刚", "5分钟前" and so on, then the date. With `after` it counts down: "还剩5分钟". */
export function getTime(time: Time, options: { day?: number; after?: string } = {}): string {
  if (!time) return '';
  const { day: longest = 7, after } = options;
  const distance = Math.abs(Date.now() - dayjs(time).valueOf());
  if (distance < minute) return after ? '马上开始' : '刚刚';
  if (distance > longest * day) return millToDate(time) ?? '';
  const [unit, name] = distance < hour ? [minute, '分钟'] : distance < day ? [hour, '小时'] : [day, '天'];
  const count = `${Math.trunc(distance / unit)}${name}`;
  return after ? after + count : `${count}前`;
}

/** Cuts to so many decimal places, toward zero. */
export function formatNumber(value: number | undefined, digits = 1): number | '' {
  if (value === undefined) return '';
  // moved in the number's own text, so that 1.1 cut to 2 places stays 1.1
  const shifted = Number(`${value}e${digits}`);
  return Number.isNaN(shifted) ? value : Number(`${Math.trunc(shifted)}e-${digits}`);
}

/** Lists need rows with keys of their own: a row whose `key` came before is left out. */
export function removeFlaseListRepeatData<T>(list: T[]): T[] {
  const key = (row: T) => (row as { key?: unknown } | null)?.key;
  if (!Array.isArray(list) || list.length === 0 || key(list[0]!) === undefined) return list;
  const seen = new Set<unknown>();
  return list.filter((row) => !seen.has(key(row)) && seen.add(key(row)));
}
