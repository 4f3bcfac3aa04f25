import { useEffect } from 'react';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { partyAppointmentTypes as types } from './store';

/** One check-up with all who take part, loaded as the page opens. */
export function useAppointment(id = '') {
  useEffect(() => void store.dispatch(loadAsync(types.REQUEST_APPOINTMENT_DETAIL, id)), [id]);
  const detail = useStoreState(({ appointmentDetail }) => appointmentDetail);
  const status = useStoreState(({ getAppointmentDetailState }) => getAppointmentDetailState);
  const isOwn = useStoreState(({ appointmentDetailId }) => appointmentDetailId === id);
  return { detail, view: { status: isOwn ? status : 'init', hasData: !!Object.keys(detail).length } as const };
}
