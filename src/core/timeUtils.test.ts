/*
 * Pins down the time texts, the cutting of numbers and the removal of repeated rows at the values
 * where their results change.
 */
import { formatNumber, getTime, millToString, removeFlaseListRepeatData } from './timeUtils';

const second = 1000;
const day = 24 * 3600 * second;

test.each<[number, Parameters<typeof getTime>[1], string | RegExp]>([
  [59 * second, {}, '刚刚'],
  [61 * second, {}, '1分钟前'],
  [-3 * 3600 * second, {}, '3小时前'],
  [7 * day, {}, '7天前'],
  [7 * day + 1, {}, /^\d{4}-\d\d-\d\d$/],
  [20 * day, { day: 30 }, '20天前'],
  [-30 * second, { after: '还剩' }, '马上开始'],
  [-5 * 60 * second - second, { after: '还剩' }, '还剩5分钟'],
])('%i ms ago with %j', (distance, options, text) => {
  // The clock stands still so that `getTime` measures exactly the given distance: one millisecond
  // more would push the case of 7 days over the limit and give a date.
  jest.useFakeTimers({ now: 1_790_000_000_000 });
  expect(getTime(Date.now() - distance, options)).toEqual(
    typeof text === 'string' ? text : expect.stringMatching(text),
  );
  jest.useRealTimers();
});

test('an empty time has no text', () => {
  expect(getTime(0)).toBe('');
  expect(millToString(0)).toBeNull();
});

test.each([
  [85.67, undefined, 85.6],
  [-1.25, undefined, -1.2],
  [1.1, 2, 1.1],
  [3, 2, 3],
  [undefined, 1, ''],
])('%s cut to %s places is %s', (value, digits, cut) => {
  expect(formatNumber(value, digits)).toBe(cut);
});

test('rows are told apart by their key, if the first one has any', () => {
  const rows = ['a', 'b', 'a', 'c'].map((key) => ({ key }));
  expect(removeFlaseListRepeatData(rows).map(({ key }) => key)).toEqual(['a', 'b', 'c']);
  // The first row has no key, so the very same array comes back, with the second 'a' still in it.
  const plain = [{}, { key: 'a' }, { key: 'a' }];
  expect(removeFlaseListRepeatData(plain)).toBe(plain);
});
