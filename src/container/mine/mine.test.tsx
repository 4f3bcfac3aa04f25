/*
 * Renders the user's own page against the real store and checks its menu rows, its points and what
 * it reloads on return. Data is dispatched straight into the store as loaded results, and a fake
 * navigation records where rows lead. The store is shared, so what one test puts in remains for
 * the next.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { PushManager } from '~/messaging/PushManager';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import type { MenuEntry } from '~/service/menus/menu.types';
import { GET_MY_MENUS_SUCCESS, loadData, UPDATE_UNREAD_MESSAGE } from '~/store/actions';
import { store } from '~/store/store';
import Mine from './pages/Mine';
import { mineSlices, sessionSlices } from './store';
import { mineTypes } from './types';

jest.mock('~/component/CachedImages', () => ({ CachedImage: 'CachedImage' }));
jest.mock('~/messaging/PushManager', () => ({ PushManager: { clearMenuBadge: jest.fn() } }));

/**
 * Holds one listener per event name, the latest to register. A test can thus play a focus or blur
 * by calling it.
 */
const listeners: Record<string, () => void> = {};
/**
 * navigate returns true because the page clears a row's badge only when the navigation succeeded.
 */
const navigation = {
  navigate: jest.fn(() => true),
  isFocused: () => true,
  addListener: (event: string, listener: () => void) => {
    listeners[event] = listener;
    return () => {};
  },
} as unknown as jest.Mocked<PageNavigation>;

// The slices must be in the store before put is used, or the dispatched data would find no reducer
// to keep it.
store.addAsyncReducer({ ...mineSlices, ...sessionSlices });
const put = (type: string, data: unknown) => void store.dispatch(loadData(type, data));
/**
 * The title doubles as menuKey, which is also the key into the unread counts.
 */
const entry = (title: string, more: Partial<MenuEntry> = {}): MenuEntry => ({
  title,
  paths: [],
  menuKey: title,
  link: 'MyActivity',
  ...more,
});

function show() {
  render(
    <Provider store={store}>
      <PageContext.Provider value={navigation}>
        <Mine navigation={navigation} params={{}} />
      </PageContext.Provider>
    </Provider>,
  );
}

test('rows show what is unread, and open their page with their own parameters', () => {
  put(GET_MY_MENUS_SUCCESS, [
    entry('我的活动', { params: { title: '活动', tab: 2 } }),
    entry('我的学习'),
    entry('我的评论'),
  ]);
  // A count of 100 is cut to "99+", 0 shows nothing, and the third row has no count at all.
  put(UPDATE_UNREAD_MESSAGE, { 我的活动: { count: 100 }, 我的学习: { count: 0 } });
  show();
  expect(screen.getByText('99+')).toBeTruthy();
  expect(screen.queryByText('0')).toBeNull();
  fireEvent.press(screen.getByText('我的活动'));
  expect(PushManager.clearMenuBadge).toHaveBeenCalledWith('我的活动');
  expect(navigation.navigate).toHaveBeenCalledWith('MyActivity', { title: '活动', tab: 2 });
});

// The last column is how many explanations of the ranking are expected: one for an activist
// without a place, none for a member or once a place is known.
test.each([
  ['ACTIVIST', undefined, '-', 1],
  ['MEMBER', undefined, '-', 0],
  ['ACTIVIST', 7, '7', 0],
])('%s with the place %s reads "%s"', (type, orgRanking, shown, explained) => {
  put(mineTypes.GET_MY_MESSAGE_SUCCESS, { id: '1', type });
  put(mineTypes.GET_USER_INTEGRAL_SUCCESS, { totalScore: 12.5, orgRanking });
  show();
  expect(screen.getByText('12.50')).toBeTruthy();
  expect(screen.getByText(shown)).toBeTruthy();
  expect(screen.queryAllByLabelText('排名说明')).toHaveLength(explained);
});

test('coming back reloads the points and not the profile', () => {
  show();
  // Spying begins after the page is shown, so the requests made on mounting, the profile's among
  // them, aren't counted.
  const dispatch = jest.spyOn(store, 'dispatch');
  act(() => {
    listeners.blur!();
    listeners.focus!();
  });
  expect(dispatch.mock.calls.map(([{ type }]) => type)).toEqual([
    mineTypes.GET_USER_INTEGRAL,
    mineTypes.GET_ALL_GROUP_INTEGRAL,
    mineTypes.GET_LODGE_ORG,
    mineTypes.GET_ORG_INTEGRAL,
  ]);
});
