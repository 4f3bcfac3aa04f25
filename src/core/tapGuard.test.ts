import { isEcho } from './tapGuard';

const [row, backdrop] = [{}, {}];
const finger = { pageX: 100, pageY: 200 };

test.each([
  ['the second half of a double tap, which a slow phone hears late', 150, finger, true],
  ['a tap of its own', 900, finger, false],
  ['a tap elsewhere', 150, { pageX: 100, pageY: 300 }, false],
])('what a tap has opened hears %s', (name, later, place, echo) => {
  const timestamp = 10_000 * name.length;
  expect(isEcho(row, { ...finger, timestamp })).toBe(false);
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3000);
  expect(isEcho(backdrop, { ...place, timestamp: timestamp + later })).toBe(echo);
  now.mockRestore();
});
