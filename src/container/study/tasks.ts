/*
 * Joins the exam request and the tasks of `examTasks` into one saga that runs them side by side.
 */
import { all } from 'redux-saga/effects';
import { Toast } from '~/component/LGWidget/Toast';
import { loaders } from '~/core/request/loading';
import { settings } from '~/core/settings';
import { getResource } from './courses/api';
import { examTasks } from './examTasks';
import { studyJobTypes as types } from './types';

/**
 * The lesson is looked up at each request, not when the module loads.
 */
const loadExam = { type: types.GET_EXAM, ask: () => getResource(settings.lessonOfExam), onFailure: Toast.fail };

export function* studyJob() {
  yield all([...loaders([loadExam]), ...examTasks(types)]);
}
