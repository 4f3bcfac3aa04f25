/*
 * Checks which copy of an activity its row shows when the list and the store disagree: the one
 * that arrived last. The page is rendered with the real store and a mocked request, then a detail
 * is loaded, the list refreshed and another detail loaded, with the subjects compared after each
 * round.
 */
import { act, render, screen } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';
import { Provider } from 'react-redux';
import { startSession } from '~/container/mine/session';
import { request } from '~/core/request/request';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { loadData } from '~/store/actions';
import { store } from '~/store/store';
import { activityTypes } from '../types';
import ActivityPage from './pages/ActivityPage';
import '..';

// Only request is replaced; the module's other exports stay real.
jest.mock('~/core/request/request', () => ({
  ...jest.requireActual('~/core/request/request'),
  request: jest.fn(),
}));
startSession();
const navigation = {
  state: { key: '1', params: {} },
  setOptions() {},
  // Hands back a function, so that an effect has something to call when it unsubscribes.
  addListener: () => () => {},
  isFocused: () => true,
} as unknown as PageNavigation<any>;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Puts a detail into the store as a finished load would, without any request.
 */
const load = (id: string, subject: string) =>
  act(() => void store.dispatch(loadData(activityTypes.GET_ACTIVITY_DETAIL_SUCCESS, { id, subject }, { id })));
/**
 * Picks up every text that begins with '活动', so test data must keep that beginning and other texts
 * on the page must not share it.
 */
const subjects = () => screen.getAllByText(/^活动/).map(({ props }) => props.children);

test('the row of an activity that was loaded shows it as it is now, until the list knows better', async () => {
  // Declared with let because the mock reads the variable at each call: assigning new rows later
  // changes the next answer.
  let records = ['a', 'b'].map((id) => ({ id, subject: `活动${id}`, activityStatus: 1, progressStatus: 1 }));
  jest.mocked(request).mockImplementation(async () => ({ success: true, data: { records, total: 2 } }) as any);
  render(
    <Provider store={store}>
      <PageContext.Provider value={navigation}>
        <ActivityPage navigation={navigation} params={{ type: 'DYDH' }} />
      </PageContext.Provider>
    </Provider>,
  );
  await act(() => jest.advanceTimersByTimeAsync(1000));
  // Newer than the list, so row b changes while row a keeps the list's subject.
  load('b', '活动b，改期');
  expect(subjects()).toEqual(['活动a', '活动b，改期']);

  // Built from the list's own rows, so b becomes '活动b，取消' and the earlier '活动b，改期' must vanish
  // after the refresh.
  records = records.map((row) => ({ ...row, subject: `${row.subject}，取消` }));
  act(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  await act(() => jest.advanceTimersByTimeAsync(1000));
  // Loaded after the refresh, so it wins for a, while b keeps what the list brought.
  load('a', '活动a，照旧');
  expect(subjects()).toEqual(['活动a，照旧', '活动b，取消']);
});
