import { Label } from '~/component/text/Label';
import type { LeaveStatus } from './api';

/** How a request for leave stands, as its tag says it. */
export const leaveTags: Record<LeaveStatus, { text: string; status: string }> = {
  PENDING: { text: '待审批', status: Label.status.WARNING },
  AGREE: { text: '通过', status: Label.status.SUCCESS },
  DISAGREE: { text: '驳回', status: Label.status.BAN },
};
