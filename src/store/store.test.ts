import { put } from 'redux-saga/effects';
import * as types from './actions';
import { loadAsync, loadData, type AsyncAction } from './actions';
import { store } from './store';
import { latest } from './tasks';

test('slices and task groups are registered once, and root slices are never replaced', () => {
  store.addAsyncReducer({ token: () => 'stolen', own: (value = 1) => value });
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
          yield put(loadData('summed'));
          resolve!(param.reduce((a, b) => a + b, 0));
        });
      },
    ],
  });
  const noise = jest.spyOn(console, 'error').mockImplementation(() => {});
  void store.dispatch(loadAsync('sum'));
  await expect(store.dispatch(loadAsync('sum', [1, 2]))).resolves.toBe(3);
  noise.mockRestore();
});

test('root slices follow their actions', () => {
  const { getState, dispatch } = store;
  void dispatch(loadData(types.CHANGE_STATUSBAR, { hidden: true }));
  void dispatch(loadData(types.CHANGE_STATUSBAR, { barStyle: 'dark-content' }));
  expect(getState().statusBar).toEqual({ barStyle: 'dark-content', hidden: false });
  void dispatch(loadData(types.GET_MENUS_SUCCESS, null));
  expect(getState().menus).toEqual([]);
  void dispatch(loadData(types.SAVE_TOKEN, 't'));
  expect(getState().token).toBe('t');
  void dispatch(loadData(types.RM_TOKEN));
  expect(getState().token).toBe('');
});
