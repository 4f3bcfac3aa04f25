import { all, call, put, select } from 'redux-saga/effects';
import { Toast } from '../../component/LGWidget/Toast';
import { failureText } from '../../core/request/failure';
import { request, segment } from '../../core/request/request';
import { settings } from '../../core/settings';
import { loadData, type AsyncAction } from '../../store/actions';
import type { RootState } from '../../store/state';
import { latest } from '../../store/tasks';
import { studyJobTypes as types } from './types';

type Task = Generator<any, void, any>;

function* getExamAsync(): Task {
  try {
    const { data } = yield call(request, `/api/lesson/${segment(settings.lessonOfExam)}/resource`, { method: 'GET' });
    yield put(loadData(types.GET_EXAM_SUCCESS, data));
  } catch (error) {
    Toast.fail(failureText(error));
    yield put(loadData(types.GET_EXAM_FAIL));
  }
}

function* startExamAsync({ param }: AsyncAction): Task {
  try {
    const { data } = yield call(request, '/api/es/exam/start', { method: 'POST', body: param });
    yield put(loadData(types.START_EXAM_SUCCESS, data));
  } catch (error) {
    Toast.fail(failureText(error));
    yield put(loadData(types.START_EXAM_FAIL));
  }
}

function* endExamAsync({ param }: AsyncAction): Task {
  const asking = yield select(({ nav }: RootState) => nav);
  try {
    const { data } = yield call(request, '/api/es/exam/end', { method: 'POST', body: param });
    yield put(loadData(types.END_EXAM_SUCCESS, data));
    Toast.info('答题完毕', 1);
    asking.goBack();
  } catch (error) {
    Toast.fail(failureText(error));
    yield put(loadData(types.END_EXAM_FAIL));
  }
}

/** None of these settles the promise of its dispatch. */
export function* studyJob() {
  yield all([
    latest(types.GET_EXAM, getExamAsync),
    latest(types.START_EXAM, startExamAsync),
    latest(types.END_EXAM, endExamAsync),
  ]);
}
