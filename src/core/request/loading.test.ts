/*
 * Sends two overlapping questions through the real store and saga, and answers them in reverse
 * order.
 */
import { all } from 'redux-saga/effects';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { loaders, recordOf } from './loading';

const type = '@@test/GET_ROOM';

test('everybody gets the answer to their own question, the store keeps the newest', async () => {
  // Each question stays open until the test calls the function kept here under its id.
  const answers: Record<string, (room: object) => void> = {};
  const ask = ({ id }: { id: string }) => new Promise((resolve) => (answers[id] = resolve));
  store.addAsyncReducer({ room: recordOf(type) });
  store.addAsyncSaga({
    rooms: [
      function* root() {
        yield all(loaders([{ type, ask }]));
      },
    ],
  });
  const first = store.dispatch(loadAsync(type, { id: 'a' }));
  const second = store.dispatch(loadAsync(type, { id: 'b' }));
  answers.b!({ name: '活动室' });
  await expect(second).resolves.toEqual({ name: '活动室' });
  // Question a was first, so its number 1 is below the 2 already answered: loadTask puts nothing
  // in the store, yet still resolves a's own promise.
  answers.a!({ name: '会议室' });
  await expect(first).resolves.toEqual({ name: '会议室' });
  expect(store.getState()).toMatchObject({ room: { name: '活动室' } });
});
