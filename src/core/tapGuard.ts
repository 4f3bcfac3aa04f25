let open = true;
let reopening: ReturnType<typeof setTimeout> | undefined;

/** One guard for the whole app: after a guarded tap, no guarded control answers until the interval is over. */
export function callOnceInInterval<T>(action: () => T, interval = 600): T | undefined {
  if (!open) return undefined;
  open = false;
  clearTimeout(reopening);
  reopening = setTimeout(() => {
    open = true;
  }, interval);
  return action();
}

interface Tap {
  on: object;
  x: number;
  y: number;
  at: number;
}
let last: Tap | undefined;
/** In milliseconds and points; a popup's window may count its points from another edge than the page's. */
const doubleTap = { pause: 500, reach: 40 };

interface Press {
  pageX?: number;
  pageY?: number;
  /** A browser counts the taps itself. */
  detail?: number;
}

/**
 * Whether a tap on something is the second half of a double tap that began on something else. What the first half has
 * opened, or uncovered, lies there by then, and nobody meant to press it.
 */
export function isEcho(on: object, { pageX: x, pageY: y, detail }: Press = {}): boolean {
  if (x === undefined || y === undefined) return false; // pressed by a key or a screen reader
  const at = Date.now();
  const isSecond = detail === undefined ? !!last && at - last.at < doubleTap.pause : detail > 1;
  if (isSecond && last && last.on !== on) {
    if (Math.max(Math.abs(last.x - x), Math.abs(last.y - y)) < doubleTap.reach) return true;
  }
  last = { on, x, y, at };
  return false;
}
