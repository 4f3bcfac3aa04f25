import { listOf, recordOf, stateOf } from '~/core/request/loading';
import type { DataAction } from '~/store/actions';
import type { AppointmentRow } from './api';
import { partyConsultationTypes as types } from './types';

const listSuccess = `${types.REQUEST_MY_APPOINTMENT}_SUCCESS`;
const detailSuccess = `${types.REQUEST_MY_APPOINTMENT_DETAIL}_SUCCESS`;
const rows = listOf(types.REQUEST_MY_APPOINTMENT, true);

/**
 * Pages keep the records of the check-up that they show. The store holds only the one that was asked for last, so `RootState`
 * doesn't know them.
 */
export const checkupSlices = {
  myAppointmentList(list: AppointmentRow[] | undefined, action: DataAction): AppointmentRow[] {
    if (action.type !== types.CHANGE_MY_APPOINTMENT_STATUS) return rows(list, action);
    const { index, status } = action as unknown as { index: number; status: string };
    return (list ?? []).map((row, place) => (place === index ? { ...row, status } : row));
  },
  /** What the server's clock is ahead of the phone's. */
  timeSpace(offset = 0, { type, data }: DataAction): number {
    const now = type === listSuccess ? data?.[0]?.now : type === detailSuccess ? data?.now : undefined;
    return now ? now - Date.now() : offset;
  },
  // No page reads these.
  getMyAppointmentListState: stateOf(types.REQUEST_MY_APPOINTMENT),
  myAppointmentDetail: recordOf(types.REQUEST_MY_APPOINTMENT_DETAIL),
  getMyAppointmentDetailState: stateOf(types.REQUEST_MY_APPOINTMENT_DETAIL),
  myExam: recordOf(types.GET_MY_EXAM),
  otherExam: recordOf(types.GET_OTHER_EXAM),
  otherCheckList: listOf(types.GET_OTHERS_LIST),
  partyReport: recordOf(types.GET_REPORT),
};

declare module '~/store/state' {
  interface RootState {
    myAppointmentList: AppointmentRow[];
    timeSpace: number;
  }
}
