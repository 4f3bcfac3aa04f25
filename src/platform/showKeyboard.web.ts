/** A browser's keyboard comes with the focus. */
export const showKeyboard = (): (() => void) => () => {};
