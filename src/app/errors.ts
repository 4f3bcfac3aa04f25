/** In a release an uncaught error ends nothing and shows nothing; a developer sees it. */
export function discardErrors(): void {
  const { ErrorUtils } = globalThis as {
    ErrorUtils?: { setGlobalHandler(handler: (error: unknown, isFatal?: boolean) => void): void };
  };
  if (!__DEV__) ErrorUtils?.setGlobalHandler(() => {});
}

/** A release writes no log output. */
export function silenceLog(): void {
  if (__DEV__) return;
  for (const level of ['log', 'info', 'debug', 'warn', 'error'] as const) console[level] = () => {};
}
