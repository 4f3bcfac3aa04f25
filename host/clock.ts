// Time that nobody has to wait for: when all is done for now, it is the moment of the next timer.

interface Timer {
  at: number;
  run: () => void;
  every?: number;
}

export type Clock = Pick<
  typeof globalThis,
  'setTimeout' | 'clearTimeout' | 'setInterval' | 'clearInterval' | 'setImmediate' | 'clearImmediate'
> & { performance: { now(): number } };

/** `soon` runs something when all else is done; time stands while `isHeld`. Call `go` when that has changed. */
export function makeClock(soon: (run: () => void) => void, isHeld: () => boolean) {
  let now = 0;
  const timers = new Set<Timer>();
  let isTurning = false;

  function go(): void {
    if (isTurning) return;
    isTurning = true;
    soon(() => {
      isTurning = false;
      if (isHeld() || !timers.size) return;
      let next: Timer | undefined;
      for (const timer of timers) if (!next || timer.at < next.at) next = timer;
      const timer = next!;
      timers.delete(timer);
      now = Math.max(timer.at, now + 0.1); // whatever calls itself again at once can't hold the clock
      if (timer.every !== undefined) timers.add(Object.assign(timer, { at: now + timer.every }));
      go();
      timer.run();
    });
  }
  function add(run: Function, wait: number, rest: unknown[], every?: number): Timer {
    const timer = { at: now + Math.max(0, wait || 0), run: () => run(...rest), every };
    timers.add(timer);
    go();
    return timer;
  }
  const clear = (timer?: Timer) => void timers.delete(timer!);

  const clock = {
    setTimeout: (run: Function, wait = 0, ...rest: unknown[]) => add(run, wait, rest),
    setInterval: (run: Function, wait = 0, ...rest: unknown[]) => add(run, wait, rest, Math.max(1, wait)),
    setImmediate: (run: Function, ...rest: unknown[]) => add(run, 0, rest),
    clearTimeout: clear,
    clearInterval: clear,
    clearImmediate: clear,
    performance: { now: () => now },
  };
  return { ...(clock as unknown as Clock), go };
}
