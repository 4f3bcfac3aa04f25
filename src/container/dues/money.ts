import type { DuesMonth, DuesPayer } from './api';

/** Yuan as whole fen: sums of decimals leave remainders that would pass for money. */
export const toFen = (yuan: number | string | undefined): number => Math.round(Number(yuan || 0) * 100) || 0;
export const inYuan = (fen: number): string => (fen / 100).toFixed(2);

/** "2026/03": by it a month is the same month in everybody's list. Servers mean their own time zone. */
export const monthLabel = ({ month }: Pick<DuesMonth, 'month'>): string =>
  new Date(month + 8 * 3_600_000).toISOString().slice(0, 7).replace('-', '/');

/** Nothing where the months of this payer aren't known. */
export const monthsOf = (payer?: DuesPayer): DuesMonth[] | undefined =>
  payer?.myselfDuesPaymentBaseVos?.filter((month) => !!month?.month);

export interface DuesSums {
  monthly: number;
  due: number;
  paid: number;
}

/** In fen, over the chosen months. */
export function sumUp(months: readonly DuesMonth[]): DuesSums {
  const sum = (field: 'amount' | 'monthBaseAmount') => months.reduce((total, month) => total + toFen(month[field]), 0);
  const [base, paid] = [sum('monthBaseAmount'), sum('amount')];
  return { monthly: months.length ? Math.round(base / months.length) : 0, due: Math.max(0, base - paid), paid };
}

export type MonthStatus = 'paid' | 'partlyPaid' | 'unpaid' | 'toCome';

export function statusOf({ month, monthBaseAmount, amount }: DuesMonth, now = Date.now()): MonthStatus {
  const [base, paid] = [toFen(monthBaseAmount), toFen(amount)];
  if (base > 0 ? paid >= base : paid > 0) return 'paid';
  if (base > 0 && paid > 0) return 'partlyPaid';
  return paid === 0 && month <= now ? 'unpaid' : 'toCome';
}
