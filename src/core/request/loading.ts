import { call, put } from 'redux-saga/effects';
import { loadData, RM_TOKEN, type AsyncAction, type DataAction } from '~/store/actions';
import { each } from '~/store/tasks';
import { failureText } from './failure';
import { rowsOf } from './getList';
import { request } from './request';

interface Loader {
  type: string;
  path: string | ((param: any) => string);
  /** The fields to send: the action's own parameter, or fixed ones. */
  query?: 'param' | Record<string, unknown>;
  onFailure?: (message: string) => void;
}

const outcome = (type: string, result: 'SUCCESS' | 'FAIL') => `${type.replace(/CATEGORY_DATE$/, 'CATEGORY')}_${result}`;

/**
 * The task behind an action that loads one thing: puts the action's `_SUCCESS` with the reply's data, or its `_FAIL`. Who
 * dispatched it is answered with the same: `useRecord(() => store.dispatch(loadAsync(type, { id })))`.
 */
export const loadTask = ({ type, path, query, onFailure }: Loader) =>
  function* load({ param, resolve, reject }: AsyncAction): Generator<any, void, any> {
    try {
      const { data } = yield call(request, typeof path === 'string' ? path : path(param ?? {}), {
        method: 'GET',
        query: query === 'param' ? param : query,
      });
      yield put(loadData(outcome(type, 'SUCCESS'), data));
      resolve?.(data);
    } catch (error) {
      yield put(loadData(outcome(type, 'FAIL')));
      onFailure?.(failureText(error));
      reject?.(error);
    }
  };

export const loaders = (list: Loader[]) => list.map((one) => each(one.type, loadTask(one)));

const record: Record<string, never> = {};
const list: never[] = [];

/** A slice that such a task fills. `forgotten`: it empties when the user signs out, not only with the next login. */
const filledBy =
  <T>(empty: T) =>
  (type: string, forgotten = false) =>
  (value: T = empty, action: DataAction): T => {
    if (action.type === `${type}_SUCCESS`) {
      return Array.isArray(empty) ? (rowsOf(action.data) as T) : (action.data ?? empty);
    }
    return forgotten && action.type === RM_TOKEN ? empty : value;
  };
export const recordOf = filledBy<any>(record);
export const listOf = filledBy<any>(list);

export type LoadState = 'init' | 'request' | 'success' | 'fail';

/** A slice that says how such a task stands; `began` names another action that begins it. */
export const stateOf =
  (type: string, began = type) =>
  (state: LoadState = 'init', action: DataAction): LoadState => {
    if (action.type === began) return 'request';
    if (action.type === `${type}_SUCCESS`) return 'success';
    return action.type === `${type}_FAIL` ? 'fail' : state;
  };
