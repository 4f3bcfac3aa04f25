/** The phone itself tells a drag from a press. */
export const dropPress = (): void => {};
export const dropHeldPress = (): void => {};
