/*
 * Holds how an issue's status looks as a label and which statuses the list offers as filters. A
 * missing or unlisted status reads 未知 in the BAN colour. ManageIssues finds a filter by its
 * position.
 */
import type { State } from '~/component/status/State';
import { Label } from '~/component/text/Label';

const { status: looks } = Label;
const states: Record<string, State | undefined> = {
  APPROVAL: { text: '审批中', color: looks.WARNING },
  AGREE: { text: '同意', color: looks.SUCCESS },
  DISAGREE: { text: '不同意', color: looks.BAN },
  CANCEL: { text: '已取消', color: looks.EMPTY },
};
export const issueState = (status = ''): State => states[status] ?? { text: '未知', color: looks.BAN };

/** What the list can be narrowed to. */
export const filters = [
  ['全部', ''],
  ['审核中', 'APPROVAL'],
  ['同意', 'AGREE'],
  ['不同意', 'DISAGREE'],
  ['已取消', 'CANCEL'],
] as const;
