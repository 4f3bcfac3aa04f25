import { useRecord } from '~/component/status/useRecord';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import type { AppointmentDetail } from './api';
import { partyAppointmentTypes as types } from './store';

const nothing: AppointmentDetail = {};

/** One check-up with all who take part. */
export function useAppointment(id = '') {
  const { record, view, renewal } = useRecord<AppointmentDetail | null>(
    () => store.dispatch(loadAsync(types.REQUEST_APPOINTMENT_DETAIL, id)),
    { shows: ['checkupBooking', 'checkupScore', 'checkup'] },
  );
  const detail = record ?? nothing;
  return { detail, view: { ...view, hasData: !!Object.keys(detail).length }, renewal };
}
