/** In a release an uncaught error ends nothing and shows nothing; a developer sees it. */
export function discardErrors(): void {
  const { ErrorUtils } = globalThis as {
    ErrorUtils?: { setGlobalHandler(handler: (error: unknown, isFatal?: boolean) => void): void };
  };
  if (!__DEV__) ErrorUtils?.setGlobalHandler((error) => console.error(error));
}
