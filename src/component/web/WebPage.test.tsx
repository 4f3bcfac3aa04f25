import { act, render } from '@testing-library/react-native';
import { createRef, useEffect, useImperativeHandle } from 'react';
import { Dimensions } from 'react-native';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { RichText } from './RichText';
import { StaticWebView } from './StaticWebView';
import { WebPage } from './WebPage';
import type { WebPageHandle } from './WebPage.types';

const mockLoad = jest.fn();
const mockRun = jest.fn();
let mockView: any;
function MockWebView({ ref, ...props }: any) {
  useImperativeHandle(ref, () => ({ injectJavaScript: mockRun }));
  // Runs once per mount. A new key on the view therefore counts as another load, a mere redraw
  // doesn't.
  useEffect(() => mockLoad(), []);
  // Runs after each drawing, so that tests call the handlers of the latest one and not those of an
  // older round.
  useEffect(() => {
    mockView = props;
  });
  return null;
}
// Jest lifts this call above the imports and lets its factory use outer variables only if their
// names begin with "mock", in capitals or not.
jest.mock('react-native-webview', () => ({ WebView: MockWebView }));

test('what gets into the place of a page of our own is neither heard nor told anything, and goes at once', () => {
  const hear = jest.fn();
  const page = createRef<WebPageHandle>();
  render(<WebPage ref={page} source={{ html: '' }} onMessage={hear} />);
  const say = (data: string, url: string) => mockView.onMessage({ nativeEvent: { data, url } });
  const url = 'https://outside.test/';

  // A page made from a string has no address of its own and reports "null" or about:blank; a web
  // address gives a stranger away.
  say('own', 'null');
  say('foreign', 'https://outside.test');
  // Inside act the new round isn't drawn yet. The stranger is still in place then, and neither its
  // "null" message nor the call with the token may get through.
  act(() => {
    mockView.onNavigationStateChange({ url, loading: true, canGoBack: false });
    say('foreign, hiding its address', 'null');
    page.current!.call('beginReadNews', 'token');
  });
  // One load for the first view and one for the view that replaced it.
  expect(mockLoad).toHaveBeenCalledTimes(2);
  say('own again', 'about:blank');
  page.current!.call('init');
  expect(hear.mock.calls.map(([text]) => text)).toEqual(['own', 'own again']);
  // Only the call made after the replacement was injected; the earlier one is dropped, not kept
  // for later.
  expect(mockRun.mock.calls).toEqual([['init();true;']]);
});

test('a page of the web speaks for itself and may lead on', () => {
  const hear = jest.fn();
  const go = jest.fn();
  render(<WebPage source={{ uri: 'https://one.test' }} onMessage={hear} onNavigate={go} />);
  const place = { url: 'https://two.test', loading: false, canGoBack: true };
  // With a uri as source the move to another site is reported to the owner instead of starting a
  // new round.
  act(() => mockView.onNavigationStateChange(place));
  mockView.onMessage({ nativeEvent: { data: 'text', url: place.url } });
  expect(go).toHaveBeenCalledWith(place);
  expect(hear).toHaveBeenCalledWith('text', place.url);
});

test('the films of a page of the web stop when another page comes over it', () => {
  let cover!: () => void;
  // Keeps the listener, so that the test can play the blur of the page itself.
  const addListener = (_event: 'blur', listener: () => void) => {
    cover = listener;
    return () => {};
  };
  render(
    <PageContext.Provider value={{ addListener } as unknown as PageNavigation}>
      <WebPage source={{ uri: 'https://one.test' }} />
    </PageContext.Provider>,
  );
  mockRun.mockClear();
  cover();
  expect(mockRun.mock.calls).toEqual([[expect.stringContaining('.pause()')]]);
});

test('of a text that has changed, the pictures are asked for anew', () => {
  // Has no addListener: a page of our own doesn't ask for it, as only pages of the web are paused.
  const navigation = { navigate: jest.fn() } as unknown as PageNavigation;
  const draw = (html: string) => (
    <PageContext.Provider value={navigation}>
      <RichText html={html} />
    </PageContext.Provider>
  );
  const { rerender } = render(draw('<p>甲</p>'));
  // The page says once that it can be filled. The text that comes later is sent without a second
  // "ready".
  act(() => mockView.onMessage({ nativeEvent: { data: '{"type":"ready"}', url: 'null' } }));
  mockRun.mockClear();
  rerender(draw('<img src="/b.jpg">'));
  // Each script is cut at its first bracket, which leaves the name of the function called.
  const called = mockRun.mock.calls.map(([script]) => script.slice(0, script.indexOf('(')));
  expect(called).toEqual(['init', 'setOnclickAndGetSrc']);
});

test('a text that is longer than a view may grow scrolls in a place of its own until another one comes', () => {
  const tell = jest.fn();
  const draw = (html: string) => (
    <PageContext.Provider value={{} as PageNavigation}>
      <RichText html={html} onHeight={tell} />
    </PageContext.Provider>
  );
  const { rerender } = render(draw('<p>甲</p>'));
  const say = (value: number) =>
    act(() => mockView.onMessage({ nativeEvent: { data: JSON.stringify({ type: 'height', value }), url: 'null' } }));
  // 400 is below the limit of 30,000 and becomes the height. 40,000 is above it, so the view takes
  // 0.7 of the window and scrolls inside.
  say(400);
  expect(mockView.nestedScrollEnabled).toBe(false);
  say(40_000);
  expect(mockView.nestedScrollEnabled).toBe(true);
  say(900); // it was as high as its place
  expect(mockView.nestedScrollEnabled).toBe(true);
  // Another text sets the known height back to 0, and so 500 counts again, where 900 was ignored
  // before.
  rerender(draw('<p>乙</p>'));
  say(500);
  expect(mockView.nestedScrollEnabled).toBe(false);
  // Three heights were told: the 900 changed nothing, and the reset to 0 isn't passed on.
  const [first, boxed, last] = tell.mock.calls.flat();
  expect([first, last]).toEqual([400, 500]);
  expect(boxed).toBeLessThan(Dimensions.get('window').height);
});

test('the reader hears its own page, also from old web views, nobody else, and has it again after its process ended', () => {
  const hear = jest.fn();
  const nothing = () => {};
  const uri = 'http://127.0.0.1:7000/book.html';
  render(<StaticWebView setRef={null} uri={uri} onMessage={hear} onLoad={nothing} onError={nothing} />);
  const say = (data: string, url: string) => mockView.onMessage({ nativeEvent: { data, url } });

  // Newer views report the origin alone, older ones the full address; both come down to the same
  // origin.
  say('new', 'http://127.0.0.1:7000');
  say('old', uri);
  // The longer port begins with the same digits, so comparing only the start of the address would
  // let it in.
  say('another port', 'http://127.0.0.1:70001');
  say('a frame without an origin', 'null');
  expect(hear.mock.calls.flat()).toEqual(['new', 'old']);

  mockLoad.mockClear();
  // The end of the process must mount a new view, which the cleared counter shows as exactly one
  // load.
  act(() => mockView.onRenderProcessGone());
  expect(mockLoad).toHaveBeenCalledTimes(1);
});
