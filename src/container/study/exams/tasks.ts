import { all, call, put, select } from 'redux-saga/effects';
import { Toast } from '~/component/LGWidget/Toast';
import { loaders } from '~/core/request/loading';
import { request } from '~/core/request/request';
import { loadData, type AsyncAction } from '~/store/actions';
import type { RootState } from '~/store/state';
import { latest } from '~/store/tasks';
import { examTasks } from '../examTasks';
import { checkMyselfTypes, studyExamTypes as types } from './types';

/** Loads the name for anonymous exams, or saves a new one and closes the page that asked. */
function* getUserAnonymous({ param }: AsyncAction<{ userName: string }>): Generator<any, void, any> {
  const { GET_USER_ANONYMOUS: type } = types;
  const asking = yield select(({ nav }: RootState) => nav);
  try {
    const { data } = yield call(request, '/api/user/anonymous', { method: 'GET', query: param });
    yield put(loadData(`${type}_SUCCESS`, data?.userName));
    if (!param) return;
    Toast.success('保存成功');
    asking.pop();
  } catch {
    if (param) Toast.fail('保存失败');
    yield put(loadData(`${type}_FAIL`));
  }
}

export function* studyExam() {
  const exams = '/api/es/user/list';
  yield all([
    ...loaders([
      { type: types.GET_TODO, path: exams, query: 'param' },
      { type: types.GET_DONE, path: exams, query: 'param' },
      { type: types.GET_EXAM_DETAIL, path: '/api/es/exam', query: 'param' },
    ]),
    latest(types.GET_USER_ANONYMOUS, getUserAnonymous),
  ]);
}

/** The papers with which members check themselves. */
const selfCheckField = '1e850469dba5f9091b9f1e521d521ed';

export function* checkMyself() {
  yield all([
    ...loaders([
      {
        type: checkMyselfTypes.GET_CHECK_EXAM,
        path: '/api/es/paper/field',
        query: { fieldId: selfCheckField },
        onFailure: (message) => Toast.fail(message),
      },
    ]),
    ...examTasks(checkMyselfTypes),
  ]);
}
