/*
 * Turns the status fields of a document into the text and colour of its label, and into the step
 * that the user can take now.
 */
import type { State } from '~/component/status/State';
import { Label } from '~/component/text/Label';
import type { RedFileDetail, RedFileRow } from './api';

const { status: looks } = Label;

export const receivedState = ({ isRead }: RedFileRow): State =>
  isRead ? { text: '已阅读', color: looks.WARNING } : { text: '未阅读', color: looks.BAN };

export function handledState({ status, userStatus: own }: RedFileRow): State {
  const userStatus = own ?? '';
  // Comes first, so a rejected document says so whatever the user's own status is.
  if (status === 'reject') return { text: '已驳回', color: looks.BAN };
  return { text: userStatus, color: userStatus.includes('待') ? looks.WARNING : looks.SUCCESS };
}

/** The step that waits for the user, if one does. */
export function openStep({ status, userStatus }: RedFileDetail): 'sign' | 'approve' | undefined {
  if (!userStatus?.includes('待')) return undefined;
  // Both fields must agree: "sign" with 待签发 gives "sign", but "approve" with 待签发 gives undefined.
  if (status === 'sign' && userStatus.includes('签发')) return 'sign';
  return status === 'approve' && userStatus.includes('审批') ? 'approve' : undefined;
}
