import { listOf, recordOf, stateOf, type LoadState } from '~/core/request/loading';
import type { AsyncAction, DataAction } from '~/store/actions';
import type { AppointmentDetail, OrgAppointmentRow, PublicityRow } from './api';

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
const detail = recordOf(types.REQUEST_APPOINTMENT_DETAIL);

export const managerSlices = {
  appointmentList: listOf(types.GET_APPOINTMENT_LIST, true),
  getAppointmentListState: stateOf(types.GET_APPOINTMENT_LIST),
  appointmentDetail: (value: AppointmentDetail | undefined, action: DataAction) =>
    detail(action.type === types.REQUEST_APPOINTMENT_DETAIL ? undefined : value, action),
  appointmentDetailId: (id = '', action: DataAction) =>
    action.type === types.REQUEST_APPOINTMENT_DETAIL ? ((action as AsyncAction<string>).param ?? '') : id,
  getAppointmentDetailState: stateOf(types.REQUEST_APPOINTMENT_DETAIL),
  appointmentPublicList: listOf(types.GET_PUBLIC_LIST, true),
};

declare module '~/store/state' {
  interface RootState {
    appointmentList: OrgAppointmentRow[];
    getAppointmentListState: LoadState;
    /** The one that was loaded last, whichever page shows it. */
    appointmentDetail: AppointmentDetail;
    /** Which one that is. */
    appointmentDetailId: string;
    getAppointmentDetailState: LoadState;
    appointmentPublicList: PublicityRow[];
  }
}
