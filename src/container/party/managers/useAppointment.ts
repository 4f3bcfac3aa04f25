/*
 * Loads one check-up through the store but shows the record that `useRecord` holds, so that a page
 * keeps its own when another is opened above it.
 */
import { useRecord } from '~/component/status/useRecord';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import type { AppointmentDetail } from './api';
import { partyAppointmentTypes as types } from './store';

/**
 * One shared object, so `detail` stays identical between renders without a record.
 */
const nothing: AppointmentDetail = {};

/** One check-up with all who take part. */
export function useAppointment(id = '') {
  const { record, view, renewal } = useRecord<AppointmentDetail | null>(
    () => store.dispatch(loadAsync(types.REQUEST_APPOINTMENT_DETAIL, id)),
    { shows: ['checkupBooking', 'checkupScore', 'checkup'] },
  );
  const detail = record ?? nothing;
  // A success with an empty object still counts as no data.
  const hasData = view.status === 'success' && !!Object.keys(detail).length;
  return { detail, view: { ...view, hasData }, renewal };
}
