/*
 * Runs the requests of the check-up pages as sagas and moves the listed check-ups on by the clock.
 * A loaded list goes into the store and then starts the loop, which moves at most one row a second
 * to its next status, until no row has one or the stop action comes. The other requests are built
 * by `loadTask` from an action type and an api function.
 */
import { all, call, delay, put, race, select, take } from 'redux-saga/effects';
import { loadTask } from '~/core/request/loading';
import { loadAsync, loadData, type AsyncAction } from '~/store/actions';
import type { RootState } from '~/store/state';
import { each, latest } from '~/store/tasks';
import {
  askForLeave,
  checkup,
  checkups,
  handInPeerCheck,
  handInSelfCheck,
  makeReport,
  peerPaper,
  peers,
  selfPaper,
  type AppointmentRow,
} from './api';
import { partyConsultationTypes as types } from './types';

type Task = Generator<any, any, any>;

function* getAppointmentAsync({ resolve, reject }: AsyncAction): Task {
  try {
    const rows = yield call(checkups);
    yield put(loadData(`${types.REQUEST_MY_APPOINTMENT}_SUCCESS`, rows));
    // `passTime` takes its rows from the store and not from this action, so the _SUCCESS above has
    // to come first.
    yield put(loadAsync(types.LOOP_MY_APPOINTMENT, rows));
    resolve?.(rows);
  } catch (error) {
    yield put(loadData(`${types.REQUEST_MY_APPOINTMENT}_FAIL`));
    reject?.(error);
  }
}
const getAppointmentDetailAsync = loadTask({ type: types.REQUEST_MY_APPOINTMENT_DETAIL, ask: checkup });
const absentAppointmentAsync = loadTask({ type: types.ABSENT_APPOINTMENT, ask: askForLeave });
const getMyExamAsync = loadTask({ type: types.GET_MY_EXAM, ask: selfPaper });
const submityExamAsync = loadTask({ type: types.SUBMIT_MY_EXAM, ask: handInSelfCheck });
const getOtherListAsync = loadTask({ type: types.GET_OTHERS_LIST, ask: peers });
const getOtherAsync = loadTask({ type: types.GET_OTHER_EXAM, ask: peerPaper });
const submitOtherExamAsync = loadTask({ type: types.SUBMIT_OTHER_EXAM, ask: handInPeerCheck });
const getReportAsync = loadTask({
  type: types.GET_REPORT,
  *ask(param): Task {
    const report = yield call(makeReport, param);
    yield delay(500); // so that one sees it being made
    return report;
  },
});

/** The server counts a check-up as over only so long after its end. */
export const closing = 35_000;

/**
 * Names the status that follows and the time from which it holds; a status without an entry is
 * final for the loop. With `endAt` 1,000,000 a row turns OVER at 1,035,000.
 */
const next: Record<string, { status: string; due: (row: AppointmentRow) => number } | undefined> = {
  SUCCESS_APPOINTMENT: { status: 'INSPECTING', due: ({ beginAt }) => beginAt },
  INSPECTING: { status: 'OVER', due: ({ endAt }) => endAt + closing },
};

/** While the list is open its check-ups begin and end by the server's clock, without asking it. */
function* passTime(): Task {
  for (;;) {
    yield delay(1000);
    const { myAppointmentList: list, timeSpace }: RootState = yield select();
    // Takes the unfinished row nearest the end of the list; those before it wait. With
    // SUCCESS_APPOINTMENT, INSPECTING, OVER that is index 1, and index 0 has its turn once row 1
    // is OVER too.
    const index = list.findLastIndex(({ status }) => next[status]);
    if (index < 0) return;
    const { due, status } = next[list[index]!.status]!;
    // The offset turns the phone's time into the server's: 10,000 on the phone with a `timeSpace`
    // of 2,000 counts as 12,000, so a row due at 12,000 moves now.
    if (Date.now() + timeSpace >= due(list[index]!)) {
      yield put({ type: types.CHANGE_MY_APPOINTMENT_STATUS, index, status });
    }
  }
}
function* loopFilter(): Task {
  // The race cancels its loser, so the stop action breaks `passTime` off even in the middle of its
  // delay.
  yield race([call(passTime), take(types.STOP_LOOP_MY_APPOINTMENT)]);
}

export function* PartyConsultation(): Task {
  yield all([
    latest(types.REQUEST_MY_APPOINTMENT, getAppointmentAsync),
    latest(types.LOOP_MY_APPOINTMENT, loopFilter),
    each(types.REQUEST_MY_APPOINTMENT_DETAIL, getAppointmentDetailAsync),
    each(types.ABSENT_APPOINTMENT, absentAppointmentAsync),
    each(types.GET_MY_EXAM, getMyExamAsync),
    each(types.SUBMIT_MY_EXAM, submityExamAsync),
    each(types.GET_OTHERS_LIST, getOtherListAsync),
    each(types.GET_OTHER_EXAM, getOtherAsync),
    each(types.SUBMIT_OTHER_EXAM, submitOtherExamAsync),
    each(types.GET_REPORT, getReportAsync),
  ]);
}
