/*
 * Opens the `BOOK` page with its web view replaced, so that the test itself sends the page's
 * messages and watches what it is told. This phone has 10.00 percent, the server 62.35. The
 * question has to wait for focus, come once, and lead to a jump; the progress kept last is what
 * the server gets on closing.
 */
import { act, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Alert } from 'react-native';
import { storage } from '~/platform/storage';
import { openPage } from '../../../../../test/openPage';
import { bookSettingsStore } from '../bookSettingsStore';
import type { ReaderWebView } from './ReaderWebView';

jest.mock('~/platform/files');
jest.mock('./readerFiles', () => ({ writeReaderFiles: async () => {} }));
jest.mock('./readerServer', () => ({ readerServer: { getServer: async () => 'http://phone', clearServer() {} } }));
/**
 * Holds the props of the latest render, through which the test reaches `reactions` and `ref`.
 */
let shown: ComponentProps<typeof ReaderWebView>;
jest.mock('./ReaderWebView', () => ({
  ReaderWebView: (props: ComponentProps<typeof ReaderWebView>) => {
    shown = props;
    return null;
  },
}));
afterEach(() => jest.useRealTimers());

test('whether to go on where another phone is, is asked once the book is in front; who then turns back is believed', async () => {
  // The fake clock also moves on with real time, so waits inside `openPage` can end by themselves.
  jest.useFakeTimers({ advanceTimers: true });
  const asked = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  await storage.setItem('userId', 'me');
  await bookSettingsStore.changeBookProgress('b', '10.00');
  const { navigation, tell, calls, settled } = await openPage(
    'BOOK',
    { id: 'b' },
    { '/api/cms/content/yz/b': { lastTime: 62.35 } },
  );
  const changeProgress = jest.fn();
  // The replaced view sets no ref, so the test supplies the handle that the reader calls.
  Object.assign(shown.ref!, { current: { changeProgress, cover() {} } });
  navigation.isFocused = jest.fn(() => false); // a notice was opened
  await tell('blur');
  await act(async () => shown.reactions.webLocationsLoaded!(undefined));
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(asked).not.toHaveBeenCalled();
  navigation.isFocused.mockReturnValue(true);
  await tell('focus');
  // A second focus must not ask again.
  await tell('focus');
  expect(asked.mock.calls.map(([, text]) => text)).toEqual(['监测到你在其他地方阅读到62.35%,是否跳转？']);

  asked.mock.lastCall![2]!.find(({ text }) => text === '确定')!.onPress!();
  expect(changeProgress).toHaveBeenCalledWith(62.35);
  await act(async () => shown.reactions.changePercent!('62.35'));
  // Going back to 50.00 after the jump shows that the kept progress is sent, not the highest one
  // reached.
  await bookSettingsStore.changeBookProgress('b', '50.00');
  screen.unmount();
  await settled();
  expect(calls.at(-1)!.body).toMatchObject({ businessId: 'b', schedule: '50.00' });
});
