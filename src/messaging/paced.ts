/**
 * Work that may be asked for more often than it is worth doing: everything asked for at once is one run, the next one
 * comes an interval later at the earliest, and the last request always gets its run.
 */
export function paced(run: () => void, interval: number) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let asked = false;
  const next = () => {
    timer = undefined;
    if (!asked) return;
    asked = false;
    timer = setTimeout(next, interval);
    run();
  };
  return {
    ask(): void {
      asked = true;
      timer ??= setTimeout(next, 0);
    },
    cancel(): void {
      clearTimeout(timer);
      timer = undefined;
      asked = false;
    },
  };
}
