/*
 * Names the actions of the stage pages and builds the slices that hold their answers. Apart from
 * the courses, which arrive in pages and have reducers of their own, the slices come from the
 * shared helpers for lists, records and load states. A request goes out under its plain name, and
 * the tasks report its outcome under that name with _SUCCESS or _FAIL appended.
 */
import type { CmsChannel } from '~/container/information/news/api';
import { listOf, recordOf, stateOf, type LoadState } from '~/core/request/loading';
import { RM_TOKEN, type DataAction } from '~/store/actions';
import type { CoursePage, MeasureList, PartyTreatment, PublicAppointment } from './api';

export const heartHealthTypes = {
  GET_CHANNEL: '@@heartHealth/GET_CHANNEL',
  GET_MEASURE_LIST: '@@heartHealth/GET_MEASURE_LIST',
  GET_TREATMENT: '@@heartHealth/GET_TREATMENT',
  GET_PUBLIC_LIST: '@@heartHealth/GET_PUBLIC_LIST',
  GET_PUBLIC_DETAIL: '@@heartHealth/GET_PUBLIC_DETAIL',
};
export const GET_PARTY_HISTORY = '@@partyHistory/GET_PARTY_HISTORY';
export const REQUEST_HEART_WAKE = '@@heartWake/REQUEST_HEART_WAKE';
export const GET_ALL_CHANNEL = '@@wakeEdu/GET_ALL_CHANNEL';
export const GET_PARTY_COURSE = '@@home/GET_PARTY_COURSE';

const forgotten = true;
const noCourses: CoursePage = {};

/** Further pages are added, the first one replaces all. */
function partyCourse(held: CoursePage = noCourses, { type, data }: DataAction<CoursePage>): CoursePage {
  if (type === RM_TOKEN) return noCourses;
  if (type !== `${GET_PARTY_COURSE}_SUCCESS`) return held;
  // A page without a number counts as the first, and an answer without data empties the list.
  if (!data || (data.current ?? 1) <= 1) return data ?? noCourses;
  // A page that was asked for before the list began anew would leave a gap.
  const rows = held.records ?? [];
  // With 20 rows held, page 3 is due. If a new page 1 has cut the list back to 10 meanwhile, a
  // late page 3 is dropped, because page 2 is due now. Returning held itself keeps the reference,
  // so readers see no change.
  if (data.current !== Math.floor(rows.length / 10) + 1) return held;
  // The other fields, total among them, stay as they were held.
  return { ...held, current: data.current, records: [...rows, ...(data.records ?? [])] };
}

function getPartyCourseState(state: LoadState = 'init', action: DataAction): LoadState {
  // Asking again, as for a further page, leaves a state that is past 'init' as it is; the outcome
  // still goes through stateOf.
  return action.type === GET_PARTY_COURSE && state !== 'init' ? state : stateOf(GET_PARTY_COURSE)(state, action);
}

export const stageSlices = {
  heartHealthChannel: listOf(heartHealthTypes.GET_CHANNEL),
  heartHealthFixMeasure: recordOf(heartHealthTypes.GET_MEASURE_LIST, forgotten),
  partyTreatment: recordOf(heartHealthTypes.GET_TREATMENT, forgotten),
  appointmentPublicedList: listOf(heartHealthTypes.GET_PUBLIC_LIST, forgotten),
  partyHistory: recordOf(GET_PARTY_HISTORY),
  partyCourse,
  getPartyCourseState,
  // No page reads these.
  getPartyTreatmentState: stateOf(heartHealthTypes.GET_TREATMENT),
  getAppointmentPublicedListState: stateOf(heartHealthTypes.GET_PUBLIC_LIST),
  publicityDetail: recordOf(heartHealthTypes.GET_PUBLIC_DETAIL),
  getPartyHistoryState: stateOf(GET_PARTY_HISTORY),
  heartWake: listOf(REQUEST_HEART_WAKE),
  getHeartWakeState: stateOf(REQUEST_HEART_WAKE),
  wakeEduChannel: listOf(GET_ALL_CHANNEL),
  getWakeEduChannelState: stateOf(GET_ALL_CHANNEL),
};

declare module '~/store/state' {
  interface RootState {
    heartHealthChannel: CmsChannel[];
    heartHealthFixMeasure: MeasureList;
    partyTreatment: PartyTreatment;
    getPartyTreatmentState: LoadState;
    appointmentPublicedList: PublicAppointment[];
    partyCourse: CoursePage;
    getPartyCourseState: LoadState;
  }
}
