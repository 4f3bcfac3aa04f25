import type { Paper } from '~/container/study/questions/questions';
import { listOf, recordOf, stateOf, type LoadState } from '~/core/request/loading';
import type { DataAction } from '~/store/actions';
import type { AppointmentRow, AttendanceDetail, CheckupReport, ExchangeEntry } from './api';
import { partyConsultationTypes as types } from './types';

type Slice<T> = (value: T | undefined, action: DataAction) => T;

/** Emptied when it is asked for anew, so that nothing of the last one is shown meanwhile. */
const emptiedBy =
  <T>(type: string, slice: Slice<T>): Slice<T> =>
  (value, action) =>
    slice(action.type === type ? undefined : value, action);

const listSuccess = `${types.REQUEST_MY_APPOINTMENT}_SUCCESS`;
const detailSuccess = `${types.REQUEST_MY_APPOINTMENT_DETAIL}_SUCCESS`;
const rows: Slice<AppointmentRow[]> = emptiedBy(
  types.REQUEST_MY_APPOINTMENT,
  listOf(types.REQUEST_MY_APPOINTMENT, true),
);

export const checkupSlices = {
  myAppointmentList(list: AppointmentRow[] | undefined, action: DataAction): AppointmentRow[] {
    if (action.type !== types.CHANGE_MY_APPOINTMENT_STATUS) return rows(list, action);
    const { index, status } = action as unknown as { index: number; status: string };
    return (list ?? []).map((row, place) => (place === index ? { ...row, status } : row));
  },
  getMyAppointmentListState: stateOf(types.REQUEST_MY_APPOINTMENT),
  myAppointmentDetail: emptiedBy<Partial<AttendanceDetail>>(
    types.RESET_MY_APPOINTMENT_DETAIL,
    recordOf(types.REQUEST_MY_APPOINTMENT_DETAIL),
  ),
  getMyAppointmentDetailState: stateOf(types.REQUEST_MY_APPOINTMENT_DETAIL, types.RESET_MY_APPOINTMENT_DETAIL),
  myExam: emptiedBy(types.GET_MY_EXAM, recordOf(types.GET_MY_EXAM)),
  otherExam: emptiedBy(types.GET_OTHER_EXAM, recordOf(types.GET_OTHER_EXAM)),
  otherCheckList: emptiedBy<ExchangeEntry[]>(types.GET_OTHERS_LIST, listOf(types.GET_OTHERS_LIST)),
  partyReport: emptiedBy<CheckupReport>(types.GET_REPORT, recordOf(types.GET_REPORT)),
  /** What the server's clock is ahead of the phone's. */
  timeSpace(offset = 0, { type, data }: DataAction): number {
    const now = type === listSuccess ? data?.[0]?.now : type === detailSuccess ? data?.now : undefined;
    return now ? now - Date.now() : offset;
  },
};

declare module '~/store/state' {
  interface RootState {
    myAppointmentList: AppointmentRow[];
    getMyAppointmentListState: LoadState;
    myAppointmentDetail: Partial<AttendanceDetail>;
    getMyAppointmentDetailState: LoadState;
    myExam: Paper;
    otherExam: Paper;
    otherCheckList: ExchangeEntry[];
    partyReport: CheckupReport;
    timeSpace: number;
  }
}
