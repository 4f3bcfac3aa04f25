/**
 * Both functions ignore their flag and resolve at once, doing nothing.
 */
export async function updateApp(_isAutomatic: boolean): Promise<void> {}

export async function appUpdateJSBundle(_isAutomatic: boolean): Promise<void> {}
