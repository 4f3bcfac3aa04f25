import { call, put } from 'redux-saga/effects';
import { loadData, RM_TOKEN, type AsyncAction, type DataAction } from '~/store/actions';
import { each } from '~/store/tasks';
import { failureText } from './failure';
import { getData, rowsOf } from './getList';

interface Reading {
  path: string | ((param: any) => string);
  /** The fields to send: the action's own parameter, or fixed ones. */
  query?: 'param' | Record<string, unknown>;
}

type Loader = { type: string; onFailure?: (message: string) => void } & (
  | {
      /** A function of `api.ts`, one that changes something too. It gets the action's parameter. */
      ask: (param: any) => unknown;
    }
  | Reading
);

const reading =
  ({ path, query }: Reading) =>
  async (param: any) => {
    const url = typeof path === 'string' ? path : path(param ?? {});
    return getData(url, query === 'param' ? param : query);
  };

const outcome = (type: string, result: 'SUCCESS' | 'FAIL') => `${type.replace(/CATEGORY_DATE$/, 'CATEGORY')}_${result}`;

/**
 * The task behind an action that asks the server for one thing: puts the action's `_SUCCESS` with what came back, or its
 * `_FAIL`. Who dispatched it is answered with the same: `useRecord(() => store.dispatch(loadAsync(type, { id })))`.
 * Several may be under way; an answer that is older than the last one is for whoever asked alone.
 */
export const loadTask = (loader: Loader) => {
  const { type, onFailure } = loader;
  const ask = 'ask' in loader ? loader.ask : reading(loader);
  let asked = 0;
  let answered = 0;
  return function* load({ param, resolve, reject }: AsyncAction): Generator<any, void, any> {
    const own = ++asked;
    const tell = (...[result, data]: ['SUCCESS', unknown] | ['FAIL']) => {
      if (own < answered) return undefined;
      answered = own;
      return put(loadData(outcome(type, result), data));
    };
    try {
      const data = yield call(ask, param);
      yield tell('SUCCESS', data);
      resolve?.(data);
    } catch (error) {
      yield tell('FAIL');
      onFailure?.(failureText(error));
      reject?.(error);
    }
  };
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
