/*
 * Gives a text and a colour for a task's status, for a participant's own status and for whether a
 * copy was read, and a word for a grade. The two status lookups fall back to 错误 for a code they
 * lack. `readState` has no such case: whatever isn't 'viewed', a missing value included, counts as
 * unread.
 */
import type { State } from '~/component/status/State';
import { Label } from '~/component/text/Label';

const { status: looks } = Label;
type States = Record<string, State | undefined>;

const wrong = { text: '错误', color: looks.ERROR };
const states: States = {
  cancel: { text: '已取消', color: looks.BAN },
  draft: { text: '未发布', color: looks.BAN },
  finished: { text: '已完成', color: looks.BAN },
  handling: { text: '进行中', color: looks.SUCCESS },
  recall: { text: '已撤回', color: looks.BAN },
};
const userStates: States = {
  handled: { text: '已处理', color: looks.SUCCESS },
  unhandled: { text: '未处理', color: looks.WARNING },
  rejected: { text: '被驳回', color: looks.WARNING },
};
export const statusLabel = (status = ''): State => states[status] ?? wrong;
export const userStatusLabel = (status = ''): State => userStates[status] ?? wrong;

/** Of who only got a copy. */
export const readState = (viewStatus?: string): State =>
  viewStatus === 'viewed' ? { text: '已阅', color: looks.SUCCESS } : { text: '未阅', color: looks.WARNING };

/** Grades, in the order in which they are offered. */
export const grades = [
  ['优秀', 'A'],
  ['良好', 'B'],
  ['及格', 'C'],
  ['不及格', 'D'],
] as const;
/**
 * 'C' gives 及格; a task without a grade, or with an unlisted one, reads 未知.
 */
export const gradeText = (code?: string) => grades.find(([, known]) => known === code)?.[0] ?? '未知';
