import { ReasonForm } from '~/container/party/components/ReasonForm';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { partyConsultationTypes as types } from '../types';

export default function LeaveOrder() {
  const send = (content: string) => {
    const { id: attendanceId } = store.getState().myAppointmentDetail;
    return store.dispatch(loadAsync(types.ABSENT_APPOINTMENT, { attendanceId, content }));
  };
  return <ReasonForm title="请假理由" onSend={send} />;
}
