/*
 * Words the labels of received and handled documents as a text with a status, and finds the step
 * that is open to the user.
 */
import { Label } from '~/component/text/Label';
import type { RedFileDetail, RedFileRow } from './api';

const { status: looks } = Label;

export const receivedLabel = ({ isRead }: RedFileRow) =>
  isRead ? { text: '已阅读', status: looks.WARNING } : { text: '未阅读', status: looks.BAN };

export function handledLabel({ status, userStatus: own }: RedFileRow) {
  const userStatus = own ?? '';
  // A rejection outranks the user's own status, which is not looked at then.
  if (status === 'reject') return { text: '已驳回', status: looks.BAN };
  return { text: userStatus, status: userStatus.includes('待') ? looks.WARNING : looks.SUCCESS };
}

/** The step that waits for the user, if one does. */
export function openStep({ status, userStatus }: RedFileDetail): 'sign' | 'approve' | undefined {
  // A missing userStatus ends here too, so the lines below can rely on a string.
  if (!userStatus?.includes('待')) return undefined;
  if (status === 'sign' && userStatus.includes('签发')) return 'sign';
  return status === 'approve' && userStatus.includes('审批') ? 'approve' : undefined;
}
