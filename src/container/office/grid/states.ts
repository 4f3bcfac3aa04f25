/*
 * Turns the status of a grid problem into the text and colour of a label. A missing or unlisted
 * status gives 未知 in the ERROR colour, so callers need no check of their own.
 */
import type { State } from '~/component/status/State';
import { Label } from '~/component/text/Label';

const { status: looks } = Label;
const states: Record<string, State | undefined> = {
  UNSOLVE: { text: '未解决', color: looks.WARNING },
  SOLVE: { text: '已解决', color: looks.SUCCESS },
  REVIEWED: { text: '已评价', color: looks.SUCCESS },
  REPORT: { text: '已上报', color: looks.WARNING },
  PROCESS: { text: '未处理', color: looks.WARNING },
  DELETE: { text: '已删除', color: looks.BAN },
};

export const getStatusLabel = (status = ''): State => states[status] ?? { text: '未知', color: looks.ERROR };
