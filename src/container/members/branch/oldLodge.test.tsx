/*
 * Checks where OldLodge puts the parts above its member list, depending on the height that the
 * list gets. The request and the store are replaced, so the page renders with empty data for a
 * user who belongs to a branch.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { request } from '~/core/request/request';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { store } from '~/store/store';
import { OldLodge } from './components/OldLodge';

// Only request is replaced; the other exports of the module stay real.
jest.mock('~/core/request/request', () => ({
  ...jest.requireActual('~/core/request/request'),
  request: jest.fn(),
}));

const navigation = {
  isOpen: () => true,
  isFocused: () => true,
  setOptions: jest.fn(),
  setParams: jest.fn(),
  // Returns a function, as callers expect one for unsubscribing.
  addListener: () => () => {},
} as unknown as PageNavigation<any>;

// The two heights lie on either side of the limit of 256 in OldLodge.
test.each([
  [90, true],
  [300, false],
])('where %p points are left for the members the rest goes along with them: %p', async (height, goesAlong) => {
  jest.mocked(request).mockResolvedValue({ success: true, errorMsg: '', data: [] } as any);
  jest.spyOn(store, 'getState').mockReturnValue({ myMes: { id: 'li', belongOrg: 'org-1' } } as any);
  render(
    <PageContext.Provider value={navigation}>
      <OldLodge isSearch={false} />
    </PageContext.Provider>,
  );
  // Lets the resolved requests reach the state before anything is looked up.
  await act(async () => {});
  const list = () => within(screen.UNSAFE_getByType(FlatList));
  expect(list().queryByText('奖惩记录')).toBeNull();
  // The test renderer measures nothing, so the layout event has to be sent by hand.
  fireEvent(screen.UNSAFE_getByType(FlatList), 'layout', { nativeEvent: { layout: { height } } });
  await act(async () => {});
  expect(!!list().queryByText('奖惩记录')).toBe(goesAlong);
  // Throws unless the text is found exactly once, so the heading may be neither lost nor doubled
  // by the move.
  screen.getByText('奖惩记录');
});
