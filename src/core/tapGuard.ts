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
interface TapEvent {
  pageX?: number;
  pageY?: number;
  /** When the finger came, on the phone. */
  timestamp?: number;
  /** A browser counts the taps itself. */
  detail?: number;
}
let last: Tap | undefined;
/** In milliseconds and points; a popup's window may count its points from another edge than the page's. */
const doubleTap = { pause: 500, reach: 40 };

/**
 * Whether a tap on something is the second half of a double tap that began on something else. What the first half has
 * opened, or uncovered, lies there by then, and nobody meant to press it.
 */
export function isEcho(on: object, { pageX: x, pageY: y, timestamp, detail }: TapEvent = {}): boolean {
  if (x === undefined || y === undefined) return false; // pressed by a key or a screen reader
  // A slow phone hears of the second tap only once it has drawn what the first one opened.
  const at = timestamp ?? Date.now();
  const isSecond = detail === undefined ? !!last && Math.abs(at - last.at) < doubleTap.pause : detail > 1;
  if (isSecond && last && last.on !== on) {
    if (Math.max(Math.abs(last.x - x), Math.abs(last.y - y)) < doubleTap.reach) return true;
  }
  last = { on, x, y, at };
  return false;
}
