import { Label } from '~/component/text/Label';
import type { LeaveRequest } from '../api';

const states = {
  wait: [Label.status.WARNING, '待审批'],
  pass: [Label.status.SUCCESS, '通过'],
  reject: [Label.status.BAN, '驳回'],
} as const;

export function LeaveState({ isApprove, approveResult }: Partial<LeaveRequest>) {
  const [status, text] = states[(isApprove && approveResult) || 'wait'] ?? states.wait;
  return <Label status={status} text={text} />;
}
