/*
 * Shows as a coloured label whether a request for leave is waiting, granted or refused.
 */
import type { State } from '~/component/status/State';
import { Label } from '~/component/text/Label';
import type { LeaveRequest } from '../api';

const waits: State = { text: '待审批', color: Label.status.WARNING };
const states: Record<string, State | undefined> = {
  pass: { text: '通过', color: Label.status.SUCCESS },
  reject: { text: '驳回', color: Label.status.BAN },
};

/**
 * Undecided requests wait whatever their result says, and so do decided ones with an unknown
 * result.
 */
export const LeaveState = ({ isApprove, approveResult }: Partial<LeaveRequest>) => (
  <Label state={(isApprove && states[approveResult ?? '']) || waits} />
);
