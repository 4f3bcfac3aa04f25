/*
 * Checks the grids against known dates, with the clock stopped late on 31 January 2026.
 */
import { monthGrid, rowOfToday } from './monthGrid';

/**
 * The Swedish locale writes 2026-01-31; a missing time gives an invalid date, which matches no
 * expectation.
 */
const dayOf = (time?: number) => new Date(time ?? NaN).toLocaleDateString('sv');

// Built from local parts, so the time zone of the machine does not matter.
beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 0, 31, 23, 59) }));
afterEach(() => jest.useRealTimers());

// from a 31st, counting months must not skip February, which here begins with its own Sunday
test.each([
  [0, '2025-12-28', '2026-02-07', 31],
  [1, '2026-02-01', '2026-03-14', 28],
  [-1, '2025-11-30', '2026-01-10', 31],
  [25, '2028-01-30', '2028-03-11', 29],
])('month %i runs from %s to %s', (offset, first, last, count) => {
  const days = monthGrid(offset);
  expect([days.length, dayOf(days[0]?.time), dayOf(days[41]?.time)]).toEqual([42, first, last]);
  expect(days.filter(({ isCurrentMonth }) => isCurrentMonth)).toHaveLength(count);
  expect(days.filter(({ isCurrentDate }) => isCurrentDate).map(({ time }) => dayOf(time))).toEqual(
    offset ? [] : ['2026-01-31'],
  );
});

// The grid starts on 28 December, so the 31st is cell 34, and 34 / 7 rounds down to 4.
test('today lies in the last but one week', () => expect(rowOfToday()).toBe(4));
