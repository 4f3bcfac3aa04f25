import { listOf, recordOf, stateOf } from '~/core/request/loading';
import type { OrgAppointmentRow, PublicityRow } from './api';

const names = [
  'GET_APPOINTMENT_LIST',
  'REQUEST_APPOINTMENT',
  'REQUEST_APPOINTMENT_DETAIL',
  'CANCEL_APPOINTMENT',
  'EVALUATE_PERSON',
  'GET_PUBLIC_LIST',
  'DEAL_PUBLIC',
] as const;

/** Each has the companions _SUCCESS and _FAIL. */
export const partyAppointmentTypes = Object.fromEntries(
  names.map((name) => [name, `@@partyAppointment/${name}`]),
) as Record<(typeof names)[number], string>;

const types = partyAppointmentTypes;

/** Pages keep the check-up that they show: the store holds only the last one, so `RootState` doesn't know it. */
export const managerSlices = {
  appointmentList: listOf(types.GET_APPOINTMENT_LIST, true),
  appointmentPublicList: listOf(types.GET_PUBLIC_LIST, true),
  // No page reads these.
  getAppointmentListState: stateOf(types.GET_APPOINTMENT_LIST),
  appointmentDetail: recordOf(types.REQUEST_APPOINTMENT_DETAIL),
  getAppointmentDetailState: stateOf(types.REQUEST_APPOINTMENT_DETAIL),
};

declare module '~/store/state' {
  interface RootState {
    appointmentList: OrgAppointmentRow[];
    appointmentPublicList: PublicityRow[];
  }
}
