import { call, cancelled, race, take, takeLatest, takeLeading } from 'redux-saga/effects';
import { RM_TOKEN, type AsyncAction } from './actions';

type Task = (action: AsyncAction<any>) => Generator<any, any, any>;

/** A run that fails never ends the watching; one that still waits when the user signs out ends there and then. */
const watching = (takeEach: typeof takeLatest | typeof takeLeading) => (type: string, task: Task) =>
  takeEach(type, function* run(action: AsyncAction) {
    try {
      yield race([call(task, action), take(RM_TOKEN)]);
    } catch (error) {
      if (__DEV__ && !(yield cancelled())) console.error(error);
    }
  });

/** A new action of the type ends the run still in progress. */
export const latest = watching(takeLatest);
/** New actions of the type do nothing while a run is in progress. */
export const leading = watching(takeLeading);
