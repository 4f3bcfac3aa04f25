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
