import { call, cancelled, takeLatest } from 'redux-saga/effects';
import type { AsyncAction } from './actions';

type Task = (action: AsyncAction<any>) => Generator<any, any, any>;

/** A new action of the type ends the run still in progress; a run that fails never ends the watching. */
export const latest = (type: string, task: Task) =>
  takeLatest(type, function* run(action: AsyncAction) {
    try {
      yield call(task, action);
    } catch (error) {
      if (__DEV__ && !(yield cancelled())) console.error(error);
    }
  });
