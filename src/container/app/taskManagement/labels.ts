/*
 * Turns the status codes of tasks and of their participants into a text with a label look, and
 * grade codes into words. Both status lookups share one fallback, so a code that its table lacks
 * reads 错误.
 */
import { Label } from '~/component/text/Label';

const { status: looks } = Label;
type Tags = Record<string, { text: string; status: string } | undefined>;

const wrong = { text: '错误', status: looks.ERROR };
const statuses: Tags = {
  cancel: { text: '已取消', status: looks.BAN },
  draft: { text: '未发布', status: looks.BAN },
  finished: { text: '已完成', status: looks.BAN },
  handling: { text: '进行中', status: looks.SUCCESS },
  recall: { text: '已撤回', status: looks.BAN },
};
const userStatuses: Tags = {
  handled: { text: '已处理', status: looks.SUCCESS },
  unhandled: { text: '未处理', status: looks.WARNING },
  rejected: { text: '被驳回', status: looks.WARNING },
};
export const statusLabel = (status = '') => statuses[status] ?? wrong;
export const userStatusLabel = (status = '') => userStatuses[status] ?? wrong;

/** In the order in which they are offered. */
export const grades = [
  ['优秀', 'A'],
  ['良好', 'B'],
  ['及格', 'C'],
  ['不及格', 'D'],
] as const;
/**
 * No code, or one outside A to D, finds no pair and reads 未知; 'B' gives 良好.
 */
export const gradeText = (code?: string) => grades.find(([, known]) => known === code)?.[0] ?? '未知';
