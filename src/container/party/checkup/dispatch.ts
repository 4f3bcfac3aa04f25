import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { partyConsultationTypes as types } from './types';

export const loadCheckups = () => void store.dispatch(loadAsync(types.REQUEST_MY_APPOINTMENT));
/** Settles when the read has ended, however it ends. */
export const loadCheckup = (attendanceId: string) =>
  store.dispatch(loadAsync(types.REQUEST_MY_APPOINTMENT_DETAIL, { attendanceId })).catch(() => {});
