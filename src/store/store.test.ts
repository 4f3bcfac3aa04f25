/*
 * Drives the real store through dispatches and through tasks watched by `latest`. The tests share
 * that one store and nothing resets it, so slices, tasks and the token carry over from one to the
 * next. The first test must therefore stay ahead of those that save a token: it expects null.
 */
import { put } from 'redux-saga/effects';
import * as types from './actions';
import { loadAsync, loadData, type AsyncAction } from './actions';
import { titleOf } from './state';
import { store } from './store';
import { latest } from './tasks';

test('slices and task groups are registered once, and root slices are never replaced', () => {
  store.addAsyncReducer({ token: () => 'stolen', own: (value = 1) => value });
  // Were this reducer taken, the action that `replaceReducer` sends would already turn `own` into
  // 2.
  store.addAsyncReducer({ own: () => 2 });
  expect(store.getState().token).toBeNull();
  expect((store.getState() as any).own).toBe(1);
});

test('a task settles the promise of its dispatch, and outlives its own failure', async () => {
  store.addAsyncSaga({
    sum: [
      function* root() {
        yield latest('sum', function* ({ param, resolve }: AsyncAction<number[]>) {
          if (!param) throw new Error('nothing to add');
          // A plain `put` doesn't wait for the promise that the store's dispatch returns; this one
          // is never settled, so waiting would hang the run.
          yield put(loadData('summed'));
          resolve!(param.reduce((a, b) => a + b, 0));
        });
      },
    ],
  });
  const noise = jest.spyOn(console, 'error').mockImplementation(() => {});
  // Throws inside the task. `guarded` logs it and the watching goes on, but this promise never
  // settles, so it must not be awaited.
  void store.dispatch(loadAsync('sum'));
  await expect(store.dispatch(loadAsync('sum', [1, 2]))).resolves.toBe(3);
  noise.mockRestore();
});

test('root slices follow their actions', () => {
  const { getState, dispatch } = store;
  void dispatch(loadData(types.CHANGE_STATUSBAR, { hidden: true }));
  void dispatch(loadData(types.CHANGE_STATUSBAR, { barStyle: 'dark-content' }));
  // Each change is laid over the standard values, not over the current ones, so `hidden` falls
  // back to false.
  expect(getState().statusBar).toEqual({ barStyle: 'dark-content', hidden: false });
  void dispatch(loadData(types.GET_MENUS_SUCCESS, null));
  expect(getState().menus).toEqual([]);
  void dispatch(loadData(types.SAVE_TOKEN, 't'));
  expect(getState().token).toBe('t');
  void dispatch(loadData(types.RM_TOKEN));
  expect(getState().token).toBe('');
});

test('a customer that names only some charts leaves the others their own titles', () => {
  void store.dispatch(loadData(types.GET_PARTY_SPIRIT_TITLE_SUCCESS, { PartySpiritRadar: '先锋指数图' }));
  expect(titleOf('PartySpiritRadar')(store.getState())).toBe('先锋指数图');
  expect(titleOf('PartySpiritTrend')(store.getState())).toBe('党建指数趋势图');
});

test('a login begins without what the one before has left; the restored one at the start finds everything', () => {
  const { getState, dispatch } = store;
  void dispatch(loadData(types.SAVE_TOKEN, 'first'));
  void dispatch(loadData(types.GET_MENUS_SUCCESS, [{ resPath: 'home' }]));
  // Saving "first" has reset the titles if an earlier test left a token other than null, so these
  // are the standard ones.
  const standard = getState().partySpiritTitle;
  void dispatch(loadData(types.GET_PARTY_SPIRIT_TITLE_SUCCESS, { PartySpiritRadar: '先锋指数图' }));
  void dispatch(loadData(types.CHANGE_STATUSBAR, { hidden: true }));
  void dispatch(loadData(types.RM_TOKEN));
  // Signing out alone leaves the menus; the next SAVE_TOKEN drops them.
  expect(getState().menus).toHaveLength(1);
  void dispatch(loadData(types.SAVE_TOKEN, 'second'));
  expect(getState().menus).toEqual([]);
  expect(getState().partySpiritTitle).toEqual(standard);
  expect(getState().statusBar.hidden).toBe(true);
  expect(getState().token).toBe('second');
});

test('a task that still waits when the user signs out never reaches the next one', async () => {
  let answer!: (text: string) => void;
  const reply = new Promise<string>((resolve) => (answer = resolve));
  const got: string[] = [];
  store.addAsyncSaga({
    waiting: [
      function* root() {
        yield latest('wait', function* () {
          got.push(yield reply);
        });
      },
    ],
  });
  void store.dispatch(loadAsync('wait'));
  // Wins the race in `guarded`, which cancels the task at its `yield reply`.
  void store.dispatch(loadData(types.RM_TOKEN));
  answer('late');
  // Lets the late answer go through its promise callbacks first; without this pause `got` would be
  // empty in any case.
  await new Promise((resolve) => setTimeout(resolve));
  expect(got).toEqual([]);
});
