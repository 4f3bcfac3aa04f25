import { useSelector } from 'react-redux';
import {
  applyMiddleware,
  combineReducers,
  legacy_createStore as createStore,
  type Middleware,
  type Reducer,
  type Store,
  type UnknownAction,
} from 'redux';
import createSagaMiddleware, { type Saga } from 'redux-saga';
import * as types from './actions';
import { rootSlices, type RootState } from './state';

/** Every dispatch answers a promise; it settles only when a task calls the action's `resolve` or `reject`. */
const withPromise: Middleware = () => (next) => (action) => {
  const promise = new Promise((resolve, reject) => Object.assign(action as UnknownAction, { resolve, reject }));
  promise.catch(() => {}); // a sender that doesn't wait is no fault
  next(action);
  return promise;
};

const tasks = createSagaMiddleware({
  onError: (error) => console.error(error),
});
const slices: Record<string, Reducer<any, any>> = { ...rootSlices };
const groups = new Set<string>();

/** What doesn't belong to one user. */
const lasting = ['nav', 'statusBar'];

/** All slices together. A new login begins with none of what the last user left; at the start there was no user. */
function combined(): Reducer<any, UnknownAction> {
  const reduce = combineReducers(slices);
  return (state, action) => {
    const isNewLogin = action.type === types.SAVE_TOKEN && state && state.token !== null;
    return reduce(isNewLogin ? Object.fromEntries(lasting.map((key) => [key, state[key]])) : state, action);
  };
}

interface AppStore extends Omit<Store<RootState>, 'dispatch'> {
  /** The second kind is what `Provider` takes. */
  dispatch: ((action: UnknownAction) => Promise<any>) & Store['dispatch'];
  /** Slices of a feature area, by state key. A key that is taken keeps its slice. */
  addAsyncReducer(added: Record<string, Reducer<any, any>>): void;
  /** Tasks of a feature area, by group name, started at once. A name that is taken is left out. */
  addAsyncSaga(added: Record<string, Saga[]>): void;
}

const created = createStore(combined(), applyMiddleware(withPromise, tasks));

export const store: AppStore = Object.assign(created as unknown as AppStore, {
  addAsyncReducer(added: Record<string, Reducer<any, any>>) {
    for (const [key, reducer] of Object.entries(added)) slices[key] ??= reducer;
    created.replaceReducer(combined());
  },
  addAsyncSaga(added: Record<string, Saga[]>) {
    for (const [name, group] of Object.entries(added)) {
      if (groups.has(name)) continue;
      groups.add(name);
      for (const task of group) tasks.run(task);
    }
  },
});

export const useStoreState = <T>(select: (state: RootState) => T): T => useSelector(select);
