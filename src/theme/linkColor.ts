/** Names and actions that stand inside a text. */
export const linkColor = '#1677ff';
