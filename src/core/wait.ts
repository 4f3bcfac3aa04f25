/** So many milliseconds. */
export const wait = (time: number): Promise<void> => new Promise((resolve) => setTimeout(resolve, time));

/**
 * After a deletion, until the rows have been read again; not for ever, where that hangs. Told sooner that it has worked, the
 * user would tap on while the others move up under his finger.
 */
export const untilRead = (reading: Promise<unknown>): Promise<unknown> => Promise.race([reading, wait(8000)]);
