import { call, cancelled, race, take, takeEvery, takeLatest } from 'redux-saga/effects';
import { RM_TOKEN, type AsyncAction } from './actions';

type Task = (action: AsyncAction<any>) => Generator<any, any, any>;

/** A run that fails never ends the watching; one that still waits when the user signs out ends there and then. */
function* guarded(task: Task, action: AsyncAction): Generator<any, void, any> {
  try {
    yield race([call(task, action), take(RM_TOKEN)]);
  } catch (error) {
    if (!(yield cancelled())) console.error(error);
  }
}

/** A new action of the type ends the run still in progress; who waits for that one gets the answer of the new one. */
export function latest(type: string, task: Task) {
  const waiting = new Set<AsyncAction>();
  const settle = (how: 'resolve' | 'reject') => (value?: unknown) => {
    for (const action of waiting) action[how]?.(value);
    waiting.clear();
  };
  return takeLatest(type, function* run(action: AsyncAction) {
    waiting.add(action);
    yield* guarded(task, { ...action, resolve: settle('resolve'), reject: settle('reject') });
    // not reached by a run that a new action ends
    waiting.clear();
  });
}

/** Each action of the type has a run of its own, which no other ends. */
export const each = (type: string, task: Task) => takeEvery(type, (action: AsyncAction) => guarded(task, action));

/** New actions of the type do nothing while a run is in progress; who waits for one hears at once. */
export function leading(type: string, task: Task) {
  let busy = false;
  return takeEvery(type, function* run(action: AsyncAction) {
    if (busy) return action.resolve?.();
    busy = true;
    try {
      yield* guarded(task, action);
    } finally {
      busy = false;
    }
  });
}
