/*
 * Connects the exam action types to their requests in two sagas, one for the user's exams and one
 * for self-check papers. Plain loads go through `loaders`; the anonymous name has its own task
 * because one action type both loads and saves it.
 */
import { all, call, put } from 'redux-saga/effects';
import { Toast } from '~/component/LGWidget/Toast';
import { loaders } from '~/core/request/loading';
import { loadData, type AsyncAction } from '~/store/actions';
import { each } from '~/store/tasks';
import { examTasks } from '../examTasks';
import { anonymousName, examDetail, examList, selfCheckPapers } from './api';
import { checkMyselfTypes, studyExamTypes as types } from './types';

/**
 * Shared by all runs of the task below. If a load takes 1 and a save takes 2, the load's late
 * reply finds 1 !== 2 and is not stored.
 */
let newest = 0;

/** Loads the name for anonymous exams, or saves a new one: an older load must not take that away again. */
function* getUserAnonymous({ param, resolve, reject }: AsyncAction<{ userName: string }>): Generator<any, void, any> {
  const { GET_USER_ANONYMOUS: type } = types;
  const own = ++newest;
  try {
    const name = yield call(anonymousName, param);
    if (param) Toast.success('保存成功');
    if (own === newest || param) yield put(loadData(`${type}_SUCCESS`, name));
    // The caller gets the name even when it was too old to be stored.
    resolve?.(name);
  } catch (error) {
    if (param) Toast.fail('保存失败');
    yield put(loadData(`${type}_FAIL`));
    reject?.(error);
  }
}

export function* studyExam() {
  yield all([
    ...loaders([
      { type: types.GET_TODO, ask: examList },
      { type: types.GET_DONE, ask: examList },
      { type: types.GET_EXAM_DETAIL, ask: ({ id }: { id?: string }) => examDetail(id) },
    ]),
    each(types.GET_USER_ANONYMOUS, getUserAnonymous),
  ]);
}

export function* checkMyself() {
  yield all([
    ...loaders([{ type: checkMyselfTypes.GET_CHECK_EXAM, ask: selfCheckPapers, onFailure: Toast.fail }]),
    ...examTasks(checkMyselfTypes),
  ]);
}
