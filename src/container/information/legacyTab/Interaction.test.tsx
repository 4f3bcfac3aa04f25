/*
 * Renders the interaction tab on the real store, filled through the same actions as in the app,
 * and checks its marks and what a press does. The chat rows are mocked away, so that the numbers
 * and dots found belong to the menu entries.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { PushManager } from '~/messaging/PushManager';
import type { PageNavigation } from '~/navigation/navigation.types';
import { GET_INTERACTION_MENUS_SUCCESS, loadData, UPDATE_UNREAD_MESSAGE } from '~/store/actions';
import type { UnreadMap } from '~/store/state';
import { store } from '~/store/store';
import Interaction from './pages/Interaction';

// other rows of the tab
jest.mock('~/container/interaction/chat/components/ChatRows', () => ({ ChatRows: () => null }));

/**
 * `params` is there to show that a press does not hand it on.
 */
const share = { title: '分享圈', link: 'RedCircle', paths: [], menuKey: 'APP_MENU_KEY_RED_SHARE', params: { a: 1 } };
const help = { title: '结对帮扶', link: 'PovertyAlleviationPage', paths: [], menuKey: 'HELP' };
/**
 * Answers true, since a row with a link clears its mark only when the navigation went through.
 */
const navigation = { navigate: jest.fn(() => true) } as unknown as PageNavigation;

function show(unread: UnreadMap) {
  void store.dispatch(loadData(GET_INTERACTION_MENUS_SUCCESS, [share, help]));
  void store.dispatch(loadData(UPDATE_UNREAD_MESSAGE, unread));
  render(
    <Provider store={store}>
      <Interaction navigation={navigation} params={{}} />
    </Provider>,
  );
}

// 150 comments show as 99+ and take the place of the dot for the 2; with 0 comments both entries
// show dots.
test.each<[UnreadMap, string | undefined, number]>([
  [{ TOPIC_CODE_RS_DISCUSS: { count: 150 }, APP_MENU_KEY_RED_SHARE: { count: 2 } }, '99+', 0],
  [{ TOPIC_CODE_RS_DISCUSS: { count: 0 }, APP_MENU_KEY_RED_SHARE: { count: 2 }, HELP: { count: 1 } }, undefined, 2],
  [{ TOPIC_CODE_RS_DISCUSS: { count: 3 }, HELP: { count: 0 } }, '3', 0],
])('%j shows %s and %i dots', (unread, count, dots) => {
  show(unread);
  // Matches digits with an optional plus, which no title here does.
  expect(screen.queryAllByText(/^\d+\+?$/).map(({ props }) => props.children)).toEqual(count ? [count] : []);
  expect(screen.queryAllByLabelText('未读')).toHaveLength(dots);
});

test('a row clears its own mark and opens its page with its title alone', () => {
  const clear = jest.spyOn(PushManager, 'clearMenuBadge').mockImplementation(() => {});
  show({});
  for (const { title, menuKey, link } of [share, help]) {
    fireEvent.press(screen.getByText(title));
    expect(clear).toHaveBeenLastCalledWith(menuKey);
    expect(navigation.navigate).toHaveBeenLastCalledWith(link, { title });
  }
});
