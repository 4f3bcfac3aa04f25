const length = 11;

/**
 * The digits of what was typed or pasted into a field for a mobile number, without the code of the country. One that is
 * full takes no more.
 */
export function mobileNumber(text: string, before: string): string {
  const digits = text.replace(/\D/g, '').replace(/^(00)?86(?=1\d{10}$)/, '');
  return digits.length > length && before.length === length ? before : digits.slice(0, length);
}
