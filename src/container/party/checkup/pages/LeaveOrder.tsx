/*
 * Asks for a reason and sends it as a request for leave from the check-up given by id, using the
 * shared reason form.
 */
import { Toast } from '~/component/LGWidget/Toast';
import { ReasonForm } from '~/container/party/components/ReasonForm';
import type { PageProps } from '~/navigation/navigation.types';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { partyConsultationTypes as types } from '../types';

export default function LeaveOrder({ params: { id } }: PageProps<'LeaveOrder'>) {
  const send = async (content: string) => {
    // Awaited, so that success is told only after the request went through; a failure skips the
    // message and reaches the form.
    await store.dispatch(loadAsync(types.ABSENT_APPOINTMENT, { attendanceId: id, content }));
    Toast.info('请假成功');
  };
  return <ReasonForm title="请假理由" onSend={send} />;
}
