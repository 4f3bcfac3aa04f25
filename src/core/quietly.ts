/** Lets an operation fail without a word: whoever calls it neither waits nor learns of it. */
export const quietly =
  <A extends unknown[]>(act: (...args: A) => unknown) =>
  (...args: A): void => {
    const run = async () => act(...args);
    run().catch(() => {});
  };
