/*
 * Renders the volunteer service page with the real store and a mocked request function, and checks
 * that a failing album leaves the rest of the page standing. The mock answers by the last segment
 * of the address, and the retry must ask for the album only.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import VolunteerServiceDetail from '~/container/community/volunteer/pages/VolunteerServiceDetail';
import { request } from '~/core/request/request';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { store } from '~/store/store';

// The other exports stay real; only the function that would reach the network is replaced.
jest.mock('~/core/request/request', () => ({
  ...jest.requireActual('~/core/request/request'),
  request: jest.fn(),
}));
const asked = jest.mocked(request);
const navigation = {
  state: {},
  isOpen: () => true,
  isFocused: () => true,
  addListener: () => () => {},
} as unknown as PageNavigation<any>;

test('a service shows itself whatever becomes of its album, which is asked for again alone', async () => {
  // Reassigned further down, so the same mock first fails and then succeeds.
  let album: () => unknown = () => {
    throw new Error('网络连接失败!');
  };
  asked.mockImplementation(async (url) => {
    const path = url.split('/').at(-1)!;
    // Never settles, so the page must also show itself while the participants are still awaited.
    if (path === 'joinPersonList') return new Promise(() => {});
    return { data: path === 'photoList' ? album() : path === 'getById' ? { name: '图书角整理' } : null } as any;
  });
  render(
    <Provider store={store}>
      <PageContext.Provider value={navigation}>
        <VolunteerServiceDetail navigation={navigation} params={{ id: '1' }} />
      </PageContext.Provider>
    </Provider>,
  );
  // Lets the answered requests and the renders they cause finish before anything is looked up.
  await act(async () => {});
  screen.getByText('图书角整理');
  screen.getByText('基本信息');
  // Forgets the calls made on opening but keeps the implementation, so the last check sees only
  // what the retry asked for.
  asked.mockClear();
  album = () => [];
  await act(async () => fireEvent.press(screen.getByText('点击重试')));
  screen.getByText('暂无数据');
  expect(asked.mock.calls.map(([url]) => url)).toEqual(['/api/volunteerService/photoList']);
});
