/*
 * Plays fingers on `PagerMotion` without drawing anything and checks where the row and its
 * pictures come to rest. A helper builds a row of measured pictures and swipes in small steps.
 * Time is faked, so glides run only when a test lets them; their targets can be read at once,
 * since a glide notes its target when it starts.
 */
import { PagerMotion } from './motion';

const page = { width: 400, height: 800 };
const landscape = { width: 800, height: 400 };

function pager(count = 3, index = 1, size = landscape) {
  const onTurn = jest.fn();
  const motion = new PagerMotion({ count, index, page, flipThreshold: 200, onTurn });
  for (let at = 0; at < count; at++) motion.pictureAt(at).measure({ size });
  // Keeps the order of a real gesture: the touch notes where the row stands, the drags add up, the
  // release decides.
  const swipe = (x: number, y = 0, speed = { x: 0, y: 0 }) => {
    motion.touch();
    for (let step = 0; step < 10; step++) motion.drag({ x: x / 10, y: y / 10 });
    motion.release(speed);
  };
  return { motion, onTurn, swipe, place: () => motion.pictureAt(motion.options.index).place };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// The threshold is 200, so 210 turns and 190 does not; past either end there is no neighbour to
// turn to.
it.each([
  ['more than half the screen to the left', 3, 1, -210, 2],
  ['more than half the screen to the right', 3, 1, 210, 0],
  ['less than half', 3, 1, -190, 1],
  ['on past the last one', 3, 2, -390, 2],
  ['a single picture', 1, 0, 390, 0],
])('swipes %s', (_name, count, from, way, to) => {
  const { motion, onTurn, swipe } = pager(count, from);
  swipe(way);
  expect(onTurn.mock.calls).toEqual(from === to ? [] : [[to]]);
  jest.runAllTimers();
  expect(motion.position.now).toBe(to);
});

it('counts each of several quick swipes, though the picture before is still on its way', () => {
  const { motion, swipe } = pager(5, 0);
  // Only 50 of a glide's 220 ms pass. The index has changed at the release already, and the way is
  // counted from where the touch found the row, so each 250 turns once.
  for (let count = 0; count < 3; count++) {
    swipe(-250);
    jest.advanceTimersByTime(50);
  }
  expect(motion.options.index).toBe(3);
});

it('keeps what lies under the fingers there while it is enlarged, within limits', () => {
  const { motion, place } = pager();
  motion.pinchStart({ x: 300, y: 400 });
  motion.pinch(2, { x: 320, y: 400 });
  // Seen from the middle, the fingers go from 100 to 120, and 120 - 2 * 100 is -80.
  expect(place()).toEqual({ scale: 2, x: -80, y: 0 });
  motion.pinch(50, { x: 320, y: 400 });
  motion.pinchEnd();
  jest.runAllTimers();
  expect(place().scale).toBe(4.5);
  motion.pinchStart({ x: 200, y: 400 });
  motion.pinch(0.1, { x: 100, y: 100 });
  motion.pinchEnd();
  const { scale, x, y } = place();
  // Adding 0 turns -0 into 0, which `toEqual` tells apart.
  expect([scale, x + 0, y + 0]).toEqual([1, 0, 0]);
});

it('shows the rest of an enlarged picture before the next one, which begins at its own size', () => {
  const { motion, onTurn, swipe, place } = pager();
  motion.magnify({ x: 200, y: 400 });
  jest.runAllTimers();
  expect(place()).toEqual({ scale: 2.5, x: 0, y: 0 });
  // At 2.5 the picture is 1000 wide, 300 over on each side. The first swipe uses that up, 150 more
  // stays below the threshold, and 250 turns.
  swipe(-300);
  expect(place().x).toBe(-300);
  swipe(-150);
  jest.runAllTimers();
  expect(onTurn).not.toHaveBeenCalled();
  swipe(-250);
  jest.runAllTimers();
  expect(onTurn).toHaveBeenCalledWith(2);
  expect(place().scale).toBe(1);
  expect(motion.pictureAt(1).place.scale).toBe(1);
});

it('opens a long column at its top, as wide as the screen, and reads on with the speed of the finger', () => {
  const { motion, swipe, place } = pager(1, 0, { width: 750, height: 7500 });
  // The column fits as 80 by 800; five times that is 400 by 4000, and (4000 - 800) / 2 is 1600.
  expect(place()).toEqual({ scale: 5, x: 0, y: 1600 });
  // The finger's 100 and 1000 * 0.6 / 3 = 200 from its speed bring 1600 to 1300.
  swipe(0, -100, { x: 0, y: -1000 });
  expect(place()).toEqual({ scale: 5, x: 0, y: 1300 });
  motion.resize({ width: 800, height: 400 });
  expect(place()).toEqual({ scale: 20, x: 0, y: 3800 });
});
