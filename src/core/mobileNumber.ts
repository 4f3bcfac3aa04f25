const length = 11;

/** The digits of what was typed or pasted into a field for a mobile number. One that is full takes no more. */
export function mobileNumber(text: string, before: string): string {
  const digits = text.replace(/\D/g, '');
  return digits.length > length && before.length === length ? before : digits.slice(0, length);
}
