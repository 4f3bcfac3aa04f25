const units = [
  [86_400_000, '天'],
  [3_600_000, '小时'],
  [60_000, '分'],
] as const;

/** "2天3小时4分5秒"; a unit counts only when more than one whole is left. Nothing once the time has come. */
export function countdown(left: number): string {
  if (left <= 0) return '';
  let text = '';
  let rest = left;
  for (const [unit, name] of units) {
    if (rest <= unit) continue;
    text += Math.floor(rest / unit) + name;
    rest %= unit;
  }
  return `${text}${Math.floor(rest / 1000)}秒`;
}
