import type { State } from '~/component/status/State';
import { Label } from '~/component/text/Label';

const { WARNING, SUCCESS, BAN, EMPTY } = Label.status;
const states: Record<string, State | undefined> = {
  APPROVAL: { text: '审批中', color: WARNING },
  AGREE: { text: '同意', color: SUCCESS },
  DISAGREE: { text: '不同意', color: BAN },
  CANCEL: { text: '取消', color: EMPTY },
};
/** How an issue stands that an activity may be about. */
export const issueState = (status = ''): State => states[status] ?? { text: '未知', color: BAN };
