import { call, cancelled, takeLatest, takeLeading } from 'redux-saga/effects';
import type { AsyncAction } from './actions';

type Task = (action: AsyncAction<any>) => Generator<any, any, any>;

/** A run that fails never ends the watching. */
const watching = (take: typeof takeLatest | typeof takeLeading) => (type: string, task: Task) =>
  take(type, function* run(action: AsyncAction) {
    try {
      yield call(task, action);
    } catch (error) {
      if (__DEV__ && !(yield cancelled())) console.error(error);
    }
  });

/** A new action of the type ends the run still in progress. */
export const latest = watching(takeLatest);
/** New actions of the type do nothing while a run is in progress. */
export const leading = watching(takeLeading);
