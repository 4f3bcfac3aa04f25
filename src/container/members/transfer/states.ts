/*
 * Turns a transfer's raw codes into the short texts and colours that are shown for it, with plain
 * functions that keep no state.
 */
import type { State } from '~/component/status/State';
import { Label } from '~/component/text/Label';
import { timeText } from '~/core/timeUtils';
import { look } from '../look';
import type { TransferApplication } from './api';

const { status: looks } = Label;
const statuses: Record<string, State | undefined> = {
  H: { text: '审批中', color: looks.WARNING },
  P: { text: '通过', color: looks.SUCCESS },
  R: { text: '拒绝', color: looks.BAN },
};
/**
 * A missing or unknown status gives an empty text in the BAN colour, so callers get a State in
 * every case.
 */
export const transferState = (status = ''): State => statuses[status] ?? { text: '', color: looks.BAN };

export const rangeText = (flowRange?: string) => (flowRange === 'INTERNAL' ? '系统内' : '系统外');

/** How far a transfer is for the organisation that approves it. */
export function approvalOf({ flowType, status }: TransferApplication, isRecord: boolean): State {
  const isOut = flowType === 'TRANSFER_OUT';
  const isDone = isRecord && status === 'P';
  // An outgoing record with status P reads 已转出; the same transfer outside the records reads 待转出 in
  // the transferOut colour.
  return {
    text: `${isDone ? '已' : '待'}转${isOut ? '出' : '入'}`,
    color: isDone ? look.transferDone : isOut ? look.transferOut : look.transferIn,
  };
}

/** The last step that passed, or the first one while it waits. */
export function progressText({ memberTransferTasks }: TransferApplication): string {
  const steps = memberTransferTasks ?? [];
  const passed = steps.findLast(({ status }) => status === 'P');
  if (passed) return `${timeText(passed.approvedAt, 'YYYY-MM-DD HH:mm')} ${passed.taskName ?? ''}通过`;
  // Reached only when no step has passed; a first step that is not H gives an empty text.
  return steps[0]?.status === 'H' ? `待${steps[0].taskName ?? ''}` : '';
}
