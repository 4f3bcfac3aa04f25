/*
 * Turns evaluation codes and counts into the words and shares that are shown. Code tables give
 * both the text of a single code and, through `sharesBy`, the order of the shares; stars take
 * their order from the server's rows instead. Both ways end in `sharesOf`, which divides by the
 * sum of its own parts.
 */
import { rowsOf } from '~/core/request/getList';
import type { UserEvaluationStats } from './api';

const attitudes = [
  ['SATISFACTION', '满意'],
  ['SOMEWHAT_SATISFACTION', '基本满意'],
  ['GENERAL', '一般'],
  ['DIS_SATISFACTION', '不满意'],
] as const;
const efficiencies = [
  ['HIGH', '高'],
  ['MEDIUM', '一般'],
  ['LOW', '低'],
] as const;
type Codes = readonly (readonly [code: string, text: string])[];
const nameIn = (codes: Codes, code?: string) => codes.find(([known]) => known === code)?.[1] ?? '';
export const attitudeText = (code?: string): string => nameIn(attitudes, code);
export const efficiencyText = (code?: string): string => nameIn(efficiencies, code);

/** An average with at most two places, where it is longer than five signs. */
export function gradeText(grade?: number): string {
  // 4.6666667 becomes "4.67", while 4.125 has just five signs and keeps its three places.
  const text = String(grade ?? 0);
  return text.length > 5 && text.includes('.') ? Number(grade).toFixed(2) : text;
}
/** Nobody has evaluated it yet. */
export const hasNoGrade = (grade?: number): boolean => gradeText(grade) === '0';

export interface ShareEntry {
  name: string;
  /** From 0 to 1. */
  rate: number;
}
/**
 * Each share is rounded by itself, so three equal ones show 33% each and add up to 99%.
 */
export const percentText = ({ rate }: ShareEntry): string => `${Math.round(rate * 100)}%`;

function sharesOf(parts: { name: string; count: number }[]): ShareEntry[] {
  // Counts 3 and 1 give rates 0.75 and 0.25; when all are zero the rate is 0 instead of the NaN of
  // 0 / 0.
  const sum = parts.reduce((total, { count }) => total + count, 0);
  return parts.map(({ name, count }) => ({ name, rate: sum ? count / sum : 0 }));
}
const sharesBy = (codes: Codes, counts?: Record<string, number | undefined>) =>
  sharesOf(codes.map(([code, name]) => ({ name, count: counts?.[code] ?? 0 })));

export const starShares = ({ details }: UserEvaluationStats) =>
  sharesOf(rowsOf(details?.gradeCounts).map(({ grade, count }) => ({ name: `${grade}星`, count })));
export const attitudeShares = ({ details }: UserEvaluationStats) => sharesBy(attitudes, details?.attitudeCounts);
export const efficiencyShares = ({ details }: UserEvaluationStats) => sharesBy(efficiencies, details?.efficiencyCounts);
