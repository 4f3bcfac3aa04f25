import { fireEvent, render, screen } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';
import { WebPage } from './WebPage';

const heard = jest.fn();
const view = () => screen.UNSAFE_getByType(WebView);
const say = (url: string) => fireEvent(view(), 'message', { nativeEvent: { data: 'text', url } });
const goTo = (url: string) => fireEvent(view(), 'navigationStateChange', { url });
beforeEach(() => jest.clearAllMocks());

test('an address that got into the place of a page of our own has no say, and the page comes back', () => {
  render(<WebPage source={{ html: '<p>own</p>' }} onMessage={heard} />);
  say('null');
  say('https://outside.test');
  expect(heard.mock.calls).toEqual([['text', 'null']]);
  const before = view();
  goTo('about:blank');
  expect(view() === before).toBe(true);
  goTo('https://outside.test/page');
  expect(view() === before).toBe(false);
});

test('a page of the web speaks for itself and may lead on', () => {
  render(<WebPage source={{ uri: 'https://one.test' }} onMessage={heard} />);
  const before = view();
  goTo('https://two.test');
  say('https://two.test');
  expect(heard).toHaveBeenCalledWith('text', 'https://two.test');
  expect(view() === before).toBe(true);
});
