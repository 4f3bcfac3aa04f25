/** A key of the keypad: a digit, ".", "delete" or "hidden". */
export type AmountKey = string;

/** The text after one key. More than two decimals, and a second point, are not taken. */
export function editAmount(text: string, key: AmountKey): string {
  if (key === 'delete') return text.slice(0, -1);
  if (key === '.') return text.includes('.') ? text : `${text}.`;
  return /\..{2}/.test(text) ? text : text + key;
}

/** Once the keypad goes: ".5" is 0.5, "12." is 12.0. */
export function tidyAmount(text: string): string {
  if (text.startsWith('.')) return `0${text}`;
  return text.endsWith('.') ? `${text}0` : text;
}
