import type { ProblemType } from './api';

/** What can be reported, in the order in which the form offers it. */
export const problemTypes: { type: ProblemType; name: string; tag: string }[] = [
  { type: 'SYSTEM', name: '系统问题', tag: '系统相关' },
  { type: 'PARTY', name: '党务问题', tag: '党务问题' },
  { type: 'OTHER', name: '其他问题', tag: '其他问题' },
];

/** Types that this version doesn't know count as others. */
export const problemTypeOf = (code?: string) =>
  problemTypes.find(({ type }) => type === code) ?? problemTypes[problemTypes.length - 1]!;
