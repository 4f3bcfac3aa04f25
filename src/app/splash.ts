/** Fetches the picture that the next launch shows. */
export async function checkSplash(): Promise<void> {}

export function removeSplash(): void {}
