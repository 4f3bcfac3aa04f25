/** Names the days of a week that stand as digits in a text: "1-5" reads "一-五". */
export const weekdays = (range = '', digits = '1234567'): string =>
  range.replace(/[1-7]/g, (digit) => (digits.includes(digit) ? '一二三四五六日'[Number(digit) - 1]! : digit));
