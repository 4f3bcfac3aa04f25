/*
 * Asks for a reason with the shared ReasonForm and, when that sends, dispatches the cancellation
 * with the appointment's id and the text as content.
 */
import { Toast } from '~/component/LGWidget/Toast';
import { ReasonForm } from '~/container/party/components/ReasonForm';
import type { PageProps } from '~/navigation/navigation.types';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { partyAppointmentTypes as types } from '../store';

export default function CancelAppointment({ params: { id } }: PageProps<'CancelAppointment'>) {
  const send = (content: string) => store.dispatch(loadAsync(types.CANCEL_APPOINTMENT, { id, content }));
  return <ReasonForm title="请填写取消理由" tell={Toast.fail} onSend={send} />;
}
