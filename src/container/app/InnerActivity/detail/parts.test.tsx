/*
 * Runs parts of the detail page against the real store with a mocked `request`. Importing `'..'`
 * runs `defineArea`, which hands over the slices and tasks of activities. `open` puts a record of
 * activity 'a' into the store and renders one part for it; a test then moves the fake clock with
 * `pass` and decides when answers arrive. The tests share one store, so what one leaves there is
 * still present in the next.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Alert } from 'react-native';
import { Provider } from 'react-redux';
import { DiscussInput } from '~/component/comments/DiscussInput';
import { startSession } from '~/container/mine/session';
import { mineTypes } from '~/container/mine/types';
import { request } from '~/core/request/request';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { loadData } from '~/store/actions';
import { store } from '~/store/store';
import { activityTypes } from '../types';
import { ActivityExperiences } from './components/ActivityExperiences';
import { StatusBanner } from './components/StatusBanner';
import '..';

jest.mock('~/core/request/request', () => ({
  ...jest.requireActual('~/core/request/request'),
  request: jest.fn(),
}));
startSession();
void store.dispatch(loadData(mineTypes.GET_MY_MESSAGE_SUCCESS, { id: 'me' }));
const asked = jest.mocked(request);
const navigation = {
  state: { key: '1', params: { id: 'a' } },
  addListener: () => () => {},
  isFocused: () => true,
  isOpen: () => true,
} as unknown as PageNavigation<any>;
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
/**
 * `createdBy` is the id of the user stored above, which makes the experience the user's own.
 */
const row = (id: string) => ({ id, feeling: `心得${id}`, userName: '', createdBy: 'me', createdAt: 0 });

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

async function open(part: ReactNode, record: object) {
  void store.dispatch(loadData(activityTypes.GET_ACTIVITY_DETAIL_SUCCESS, { id: 'a', ...record }, { id: 'a' }));
  render(
    <Provider store={store}>
      <PageContext.Provider value={navigation}>{part}</PageContext.Provider>
    </Provider>,
  );
  await pass(1);
}
const openExperiences = () => open(<ActivityExperiences />, { operation: true, progressStatus: 2, activityStatus: 1 });

test('what was published stays, also when the first load of the list comes after it', async () => {
  const input = jest.spyOn(DiscussInput, 'show').mockReturnValue({ close() {} });
  let arrive = (_reply: any) => {};
  asked.mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
  await openExperiences();
  asked.mockResolvedValue({ success: true, data: [row('新')] } as any);
  fireEvent.press(screen.getByText('写心得'));
  await act(async () => input.mock.lastCall![0].onSend!('新'));
  await pass(1);
  // The late answer is an empty list asked for before the publishing; it must not wipe out '新'.
  await act(async () => arrive({ data: [] }));
  await pass(1);
  screen.getByText('心得新');
});

test('an experience that was deleted goes at once, so that nobody deletes it again', async () => {
  const question = jest.spyOn(Alert, 'alert');
  asked.mockResolvedValue({ success: true, data: [row('1'), row('2')] } as any);
  await openExperiences();
  fireEvent.press(screen.getAllByLabelText('删除心得')[0]!);
  // Reset first, so that the next answers are known: the deletion succeeds, and any later request
  // stays open. The row must therefore vanish without waiting for a new list.
  asked
    .mockReset()
    .mockResolvedValueOnce({} as any)
    .mockReturnValue(new Promise(() => {}));
  await act(async () => question.mock.lastCall![2]![0]!.onPress!());
  expect(screen.queryByText('心得1')).toBeNull();
  screen.getByText('心得2');
  expect(asked.mock.calls[0]).toMatchObject(['/api/interactive/amFeeling/delete', { query: { id: '1' } }]);
});

test('who waits for an activity sees when it can be joined, however far away that is', async () => {
  // 40 days are 3,456,000,000 ms, more than the 2,147,483,647 that a single `setTimeout` can hold;
  // a plain timer would fire at once.
  const startDate = Date.now() + 40 * 24 * 3_600_000;
  await open(<StatusBanner />, { progressStatus: 1, activityStatus: 1, startDate });
  // `open` has already used a second: 15 min 59 s remain here and 14 min 59 s after the next
  // minute, so the change has to fall between the two.
  await pass(40 * 24 * 3600 - 16 * 60);
  screen.getByText('活动未开始');
  await pass(60);
  screen.getByText('活动即将开始');
});
