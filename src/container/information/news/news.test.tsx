/*
 * Checks the read list through the real store and AsyncStorage, then the picture area, the
 * duration text and another try on the channel page. The read list's module state and the storage
 * live on between tests, so the tests sign in users of their own. Storage is filled before
 * `signIn`, because a list is loaded once, when its user is first asked for.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { mineTypes } from '~/container/mine/types';
import { loadData } from '~/store/actions';
import { store } from '~/store/store';
import { openPage } from '../../../../test/openPage';
import { NewsPictures } from './components/NewsPictures';
import { durationText, toNewsItem } from './newsItem';
import { markRead, useIsRead } from './readList';

const signIn = (id: string) => act(() => void store.dispatch(loadData(mineTypes.GET_MY_MESSAGE_SUCCESS, { id })));
/**
 * Has to equal the key under which the read list is kept for a user, or the tests would look at an
 * empty place.
 */
const key = (user: string) => `${user}&informationReadListKey`;
const stored = async (user: string) => JSON.parse((await AsyncStorage.getItem(key(user)))!) as string[];
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
const isRead = (id: string) => renderHook(() => useIsRead(id), { wrapper });
/**
 * 250 ms outlasts the 200 ms after which a title turns grey; `act` lets the rows render that
 * change.
 */
const soon = () => act(() => new Promise<void>((resolve) => setTimeout(resolve, 250)));

test('an article is read for its user only, on every page, also after a new start', async () => {
  await AsyncStorage.setItem(key('anna'), '["old"]');
  await AsyncStorage.setItem(key('bert'), 'damaged');
  signIn('anna');
  // Two hooks for one article stand for rows on two pages.
  const rows = [isRead('new'), isRead('new')];
  // Marking waits for the stored list, so 'new' lands before 'old' instead of replacing it.
  const marking = markRead('new'); // before the stored list has come
  expect(rows[0]!.result.current).toBe(false);
  await marking;
  await soon();
  expect(rows.map(({ result }) => result.current)).toEqual([true, true]);
  expect(isRead('old').result.current).toBe(true);
  expect(await stored('anna')).toEqual(['new', 'old']);

  signIn('bert');
  expect(rows[0]!.result.current).toBe(false);
  await act(() => markRead('other'));
  await soon();
  expect(await stored('bert')).toEqual(['other']);
  expect(await stored('anna')).toEqual(['new', 'old']);
});

test('the list keeps the thousand newest, each once', async () => {
  // From n0, the newest, to n999. The known n5 changes nothing, not even the order; 'newest' makes
  // 1001, so n999 falls out.
  const ids = Array.from({ length: 1000 }, (_, place) => `n${place}`);
  await AsyncStorage.setItem(key('carl'), JSON.stringify(ids));
  signIn('carl');
  await act(() => markRead('n5'));
  expect(await stored('carl')).toEqual(ids);
  await act(() => markRead('newest'));
  expect(await stored('carl')).toEqual(['newest', ...ids.slice(0, -1)]);
  // Lets the waiting timer fire before the test ends.
  await soon();
});

test.each(['BIG_1', 'NORMAL_3', 'VIDEO_THUMBNAIL'])(
  'a row of type %s without a picture has no place for one',
  (type) => {
    const item = toNewsItem({ id: '1', title: '标题', pictureType: type });
    expect(render(<NewsPictures item={item} onPlay={() => {}} />).toJSON()).toBeNull();
  },
);

// 3725 seconds are 62 whole minutes and 5 seconds; 62 % 60 leaves 02, so the hour is not shown.
// Parts of a second are cut off, not rounded.
test.each([
  [3725, '02:05'],
  [59.6, '00:59'],
  [0, '--:--'],
  [undefined, '--:--'],
])('%s seconds read %s', (seconds, text) => {
  expect(durationText(seconds)).toBe(text);
});

test('channels that the server has refused can be asked for again: a tab is never left', async () => {
  // The object is changed after the page has opened, so the second request gets the channels.
  const replies: Record<string, unknown> = { '/api/cms/channel/zx': new Error('系统繁忙') };
  await openPage('Information', {}, replies);
  replies['/api/cms/channel/zx'] = [{ id: '1', name: '要闻', path: 'yw' }];
  await act(async () => fireEvent.press(screen.getByText('点击重试')));
  screen.getByText('要闻');
});
