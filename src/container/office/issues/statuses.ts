/*
 * Maps an issue's status to a label's text and look, with 未知 for one that is missing or unlisted,
 * and pairs each filter's name with the status it stands for.
 */
import { Label } from '~/component/text/Label';

const { status: looks } = Label;
const labels: Record<string, { text: string; status: string } | undefined> = {
  APPROVAL: { text: '审批中', status: looks.WARNING },
  AGREE: { text: '同意', status: looks.SUCCESS },
  DISAGREE: { text: '不同意', status: looks.BAN },
  CANCEL: { text: '已取消', status: looks.EMPTY },
};
export const issueLabel = (status = '') => labels[status] ?? { text: '未知', status: looks.BAN };

/** What the list can be narrowed to. */
export const filters = [
  ['全部', ''],
  ['审核中', 'APPROVAL'],
  ['同意', 'AGREE'],
  ['不同意', 'DISAGREE'],
  ['已取消', 'CANCEL'],
] as const;
