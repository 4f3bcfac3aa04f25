import { call, put, select } from 'redux-saga/effects';
import { Toast } from '~/component/LGWidget/Toast';
import { failureText } from '~/core/request/failure';
import { request } from '~/core/request/request';
import { loadData, type AsyncAction } from '~/store/actions';
import type { RootState } from '~/store/state';
import { latest } from '~/store/tasks';

type Task = Generator<any, void, any>;

/** What begins and ends the answering of a paper, behind the actions of whoever has papers. */
export function examTasks({ START_EXAM, END_EXAM }: Record<'START_EXAM' | 'END_EXAM', string>) {
  function* startExamAsync({ param, resolve, reject }: AsyncAction): Task {
    try {
      const { data } = yield call(request, '/api/es/exam/start', { method: 'POST', body: param });
      yield put(loadData(`${START_EXAM}_SUCCESS`, data));
      resolve?.(data);
    } catch (error) {
      Toast.fail(failureText(error));
      yield put(loadData(`${START_EXAM}_FAIL`));
      reject?.(error);
    }
  }

  function* endExamAsync({ param }: AsyncAction): Task {
    const asking = yield select(({ nav }: RootState) => nav);
    try {
      const { data } = yield call(request, '/api/es/exam/end', { method: 'POST', body: param });
      yield put(loadData(`${END_EXAM}_SUCCESS`, data));
      Toast.info('答题完毕', 1);
      asking.goBack();
    } catch (error) {
      Toast.fail(failureText(error));
      yield put(loadData(`${END_EXAM}_FAIL`));
    }
  }

  return [latest(START_EXAM, startExamAsync), latest(END_EXAM, endExamAsync)];
}
