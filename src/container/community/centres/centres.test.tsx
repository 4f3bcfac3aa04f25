/*
 * Opens the filter, hands back a choice through `finishBlock` and opens it again, to see that the
 * choice survives the round trip. The centre has an `area` and a `title` of its own, which must
 * not get into the params.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { FilteredList } from './components/FilteredList';

// A promise that never settles keeps answers from changing the list during the test.
jest.mock('~/core/request/request', () => ({ request: () => new Promise(() => {}) }));

test('the filter opens with what was chosen, whatever else the record of a centre holds', () => {
  const navigation = {
    isFocused: () => true,
    addListener: () => () => {},
    navigate: jest.fn(),
  } as unknown as jest.Mocked<PageNavigation<any>>;
  render(
    <PageContext.Provider value={navigation}>
      <FilteredList
        rows={() => ({ getRequestParam: () => ({ url: '', method: 'GET' }) })}
        isShowArea
        renderItem={() => null}
      />
    </PageContext.Provider>,
  );
  const open = () => {
    fireEvent.press(screen.getByText('筛选'));
    return navigation.navigate.mock.lastCall![1] as any;
  };
  const item = { id: 'centre-1', name: '望江路党群服务中心', area: '望江镇', title: '中心' };
  act(() => open().finishBlock({ item, area: '会议室' }));
  screen.getByText('望江路党群服务中心,会议室');
  // The venue must be 会议室, not the centre's own 望江镇, and an extra key such as `title` would fail
  // the comparison.
  expect(open()).toEqual({
    isShowArea: true,
    id: 'centre-1',
    name: '望江路党群服务中心',
    area: '会议室',
    finishBlock: expect.any(Function),
  });
});
