import type { State } from '~/component/status/State';
import { Label } from '~/component/text/Label';
import type { LeaveStatus } from './api';

/** How a request for leave stands, as its tag says it. */
export const leaveStates: Record<LeaveStatus, State> = {
  PENDING: { text: '待审批', color: Label.status.WARNING },
  AGREE: { text: '通过', color: Label.status.SUCCESS },
  DISAGREE: { text: '驳回', color: Label.status.BAN },
};
