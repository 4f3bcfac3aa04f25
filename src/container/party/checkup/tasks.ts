import { all, call, delay, put, race, select, take } from 'redux-saga/effects';
import { Toast } from '~/component/LGWidget/Toast';
import { failureText } from '~/core/request/failure';
import { request, segment, type RequestOptions } from '~/core/request/request';
import { loadAsync, loadData, type AsyncAction } from '~/store/actions';
import type { RootState } from '~/store/state';
import { each, latest } from '~/store/tasks';
import type { AppointmentRow, ExamAnswers, ExchangeEntry } from './api';
import { partyConsultationTypes as types } from './types';

type Task = Generator<any, any, any>;

const page = ({ nav }: RootState) => nav;
const get: RequestOptions = { method: 'GET', query: {} };
const done = (type: string, data?: unknown) => put(loadData(`${type}_SUCCESS`, data));
function* failed(type: string, error: unknown): Task {
  Toast.fail(failureText(error));
  yield put(loadData(`${type}_FAIL`));
}

function* getAppointmentAsync(): Task {
  try {
    const { data } = yield call(request, '/api/attendance/current', get);
    yield done(types.REQUEST_MY_APPOINTMENT, data);
    yield put(loadAsync(types.LOOP_MY_APPOINTMENT, data));
  } catch {
    yield put(loadData(`${types.REQUEST_MY_APPOINTMENT}_FAIL`)); // the list says so itself
  }
}

function* getAppointmentDetailAsync({ param, resolve, reject }: AsyncAction): Task {
  try {
    const { data } = yield call(request, `/api/attendance/current/${segment(param.attendanceId)}/`, get);
    yield done(types.REQUEST_MY_APPOINTMENT_DETAIL, data && { ...data, appTimeStamp: Date.now() });
    resolve?.();
  } catch (error) {
    yield* failed(types.REQUEST_MY_APPOINTMENT_DETAIL, error);
    reject?.();
  }
}

/** The page learns first that nothing is left to send. */
function* close(asking: RootState['nav'], resolve?: () => void): Task {
  resolve?.();
  yield delay(0);
  asking.goBack?.();
}

/** Another check-up that was opened meanwhile stays as it is. */
function* reload(param: { attendanceId?: string }): Task {
  const { id, attendanceId }: RootState['myAppointmentDetail'] = (yield select()).myAppointmentDetail;
  if ([id, attendanceId].includes(param.attendanceId)) {
    yield put(loadAsync(types.REQUEST_MY_APPOINTMENT_DETAIL, param));
  }
  yield put(loadAsync(types.REQUEST_MY_APPOINTMENT));
}

function* absentAppointmentAsync({ param, resolve, reject }: AsyncAction): Task {
  const asking = yield select(page);
  try {
    const path = `/api/attendance/${segment(param.attendanceId)}/absent`;
    const { data } = yield call(request, path, { method: 'POST', body: param });
    yield done(types.ABSENT_APPOINTMENT, data);
    Toast.info('请假成功');
    yield* close(asking, resolve);
    yield* reload(param);
  } catch (error) {
    yield* failed(types.ABSENT_APPOINTMENT, error);
    reject?.(error);
  }
}

function* getMyExamAsync({ param }: AsyncAction): Task {
  const asking = yield select(page);
  try {
    const { data } = yield call(request, `/api/soloEvaluation/${segment(param.attendanceId)}/self`, get);
    yield done(types.GET_MY_EXAM, data);
  } catch (error) {
    yield* failed(types.GET_MY_EXAM, error);
    asking.goBack();
  }
}

function* submityExamAsync({ param, resolve, reject }: AsyncAction<ExamAnswers>): Task {
  const { attendanceId, answer } = param!;
  const asking = yield select(page);
  try {
    const path = `/api/soloEvaluation/${segment(attendanceId)}/self`;
    const { data } = yield call(request, path, { method: 'POST', body: answer });
    yield done(types.SUBMIT_MY_EXAM, data);
    Toast.info('提交成功');
    yield* close(asking, resolve);
    yield* reload({ attendanceId });
  } catch (error) {
    yield* failed(types.SUBMIT_MY_EXAM, error);
    reject?.(error);
  }
}

const exchange = ({ graderId = '', attendanceId }: ExamAnswers) =>
  `/api/soloEvaluation/${segment(graderId)}/exchange/${segment(attendanceId)}`;

function* getOtherListAsync({ param }: AsyncAction): Task {
  try {
    const { data } = yield call(request, `/api/soloEvaluation/${segment(param)}/exchange/list`, get);
    yield done(types.GET_OTHERS_LIST, data);
  } catch (error) {
    yield* failed(types.GET_OTHERS_LIST, error);
  }
}

function* getOtherAsync({ param }: AsyncAction): Task {
  try {
    const { data } = yield call(request, exchange(param), get);
    yield done(types.GET_OTHER_EXAM, data);
  } catch (error) {
    yield* failed(types.GET_OTHER_EXAM, error);
  }
}

function* submitOtherExamAsync({ param, resolve, reject }: AsyncAction<ExamAnswers>): Task {
  const asking = yield select(page);
  try {
    const { data } = yield call(request, exchange(param!), { method: 'POST', body: param!.answer });
    yield done(types.SUBMIT_OTHER_EXAM, data);
    Toast.info('提交成功');
    yield* close(asking, resolve);
    const others: ExchangeEntry[] = (yield select()).otherCheckList;
    if (others.some(({ grader }) => grader === param!.graderId)) {
      yield put(loadAsync(types.GET_OTHERS_LIST, param!.graderId));
    }
  } catch (error) {
    yield* failed(types.SUBMIT_OTHER_EXAM, error);
    reject?.(error);
  }
}

function* getReportAsync({ param }: AsyncAction): Task {
  try {
    const path = `/api/attendance/${segment(param.attendanceId)}/report`;
    const { data } = yield call(request, path, { method: 'POST', body: {} });
    yield delay(500);
    yield done(types.GET_REPORT, data);
  } catch (error) {
    yield* failed(types.GET_REPORT, error);
  }
}

/** The server counts a check-up as over only so long after its end. */
export const closing = 35_000;

const next: Record<string, { status: string; due: (row: AppointmentRow) => number } | undefined> = {
  SUCCESS_APPOINTMENT: { status: 'INSPECTING', due: ({ beginAt }) => beginAt },
  INSPECTING: { status: 'OVER', due: ({ endAt }) => endAt + closing },
};

/** While the list is open its check-ups begin and end by the server's clock, without asking it. */
function* passTime(): Task {
  for (;;) {
    yield delay(1000);
    const { myAppointmentList: list, timeSpace }: RootState = yield select();
    const index = list.findLastIndex(({ status }) => next[status]);
    if (index < 0) return;
    const { due, status } = next[list[index]!.status]!;
    if (Date.now() + timeSpace >= due(list[index]!)) {
      yield put({ type: types.CHANGE_MY_APPOINTMENT_STATUS, index, status });
    }
  }
}
function* loopFilter(): Task {
  yield race([call(passTime), take(types.STOP_LOOP_MY_APPOINTMENT)]);
}

export function* PartyConsultation(): Task {
  yield all([
    latest(types.REQUEST_MY_APPOINTMENT, getAppointmentAsync),
    latest(types.LOOP_MY_APPOINTMENT, loopFilter),
    latest(types.REQUEST_MY_APPOINTMENT_DETAIL, getAppointmentDetailAsync),
    latest(types.ABSENT_APPOINTMENT, absentAppointmentAsync),
    latest(types.GET_MY_EXAM, getMyExamAsync),
    each(types.SUBMIT_MY_EXAM, submityExamAsync),
    latest(types.GET_OTHERS_LIST, getOtherListAsync),
    latest(types.GET_OTHER_EXAM, getOtherAsync),
    each(types.SUBMIT_OTHER_EXAM, submitOtherExamAsync),
    latest(types.GET_REPORT, getReportAsync),
  ]);
}
