import { all, call, put } from 'redux-saga/effects';
import { Toast } from '~/component/LGWidget/Toast';
import { failureText } from '~/core/request/failure';
import { request, segment } from '~/core/request/request';
import { settings } from '~/core/settings';
import { loadData } from '~/store/actions';
import { latest } from '~/store/tasks';
import { examTasks } from './examTasks';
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

export function* studyJob() {
  yield all([latest(types.GET_EXAM, getExamAsync), ...examTasks(types)]);
}
