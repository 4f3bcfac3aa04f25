/** Room for a bar above the keyboard; Android's keyboard needs none. */
export const KeyboardFix = (_props: { minHeight?: number }) => null;
