/** A browser lets no page touch the sessions of another one. */
export const clearCookies = async (): Promise<void> => {};
