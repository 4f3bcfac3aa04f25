/*
 * Drives the navigator with small pages and checks what ends up open, in front and in the store.
 * The pages are registered once as the module loads; each test then gets a render of its own on
 * fake timers and starts from the home page. Two views of the state run through the tests: nav()
 * is the card page that the store holds, topPage() the page in front, which may be a modal one.
 * Requests are made inside act, and later() lets them finish before the outcome is checked.
 * Indexes count from Home at 0.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Alert, Pressable, Text } from 'react-native';
import { Provider } from 'react-redux';
import { Touch } from '~/component/buttons/Touch';
import { Window, WindowLayers, WindowLevel } from '~/component/LGWidget/Window';
import { Popup } from '~/component/popups/Popup';
import { withExitConfirm } from '~/component/questions/withExitConfirm';
import type { PageNavigation, PageProps } from '~/navigation/navigation.types';
import { addModalPage, addNav } from '~/navigation/registry';
import { topPage } from '~/navigation/topPage';
import { PageRegistry } from '~/service/menus/PageRegistry';
import { store } from '~/store/store';

// Jest lifts this call above the imports, so the factory can't use the Text imported here and
// requires its own. The label stands in for the home page and opens First when pressed.
jest.mock('~/container/information/home/pages/HomeContainer', () => ({
  __esModule: true,
  default: ({ navigation }: PageProps) => {
    const { Text: Label } = require('react-native');
    return <Label onPress={() => navigation.navigate('First', { title: '甲' })}>首页</Label>;
  },
}));

/**
 * Counters: drawn goes up with each draw of First, sent with each press that gets through Touch,
 * loaded with each new handle or new mount of First.
 */
const drawn = jest.fn();
const sent = jest.fn();
const loaded = jest.fn();
const First = ({ params, navigation }: PageProps) => {
  drawn();
  useEffect(() => loaded(navigation), [navigation]);
  return (
    <>
      <Text>{`第一页 ${params.title}`}</Text>
      <Pressable accessibilityLabel="two" onPress={() => navigation.navigate('Second')} />
      <Touch accessibilityLabel="send" onPress={() => sent()} />
      <Pressable accessibilityLabel="modal" onPress={() => navigation.navigate('Pick')} />
    </>
  );
};
// The page's own options rank below those of its route: the title given here loses to the one in
// addNav, while headerRight is shown because the route names none.
First.navigationOptions = { title: '页面自己的', headerRight: <Text>右键</Text> };
const Second = () => <Text>第二页</Text>;
const Asking = () => (
  <Popup visible>
    <Text>请选择</Text>
  </Popup>
);
const Pick = ({ navigation }: PageProps) => <Text onPress={() => navigation.navigate('Second')}>选择</Text>;

addNav({
  First: { screen: First, navigationOptions: ({ navigation }) => ({ title: `标题${navigation.state.params.title}` }) },
  Second: { screen: Second, navigationOptions: { header: null } },
  Asking: { screen: Asking },
  Paper: { screen: withExitConfirm(() => <Text>题目</Text>) },
});
addModalPage({ Pick: { screen: Pick }, Sheet: { screen: withExitConfirm(() => <Text>措施</Text>) } });

/**
 * Adds the test pages to the route types, so that navigate checks their names and params. It has
 * no effect at run time; the unregistered 'Nowhere' further down therefore needs a cast.
 */
declare module '~/navigation/routes' {
  interface Routes {
    First: { title?: string };
    Second: { id?: string };
    Asking: {};
    Paper: {};
    Pick: {};
    Sheet: {};
  }
}

/**
 * Read afresh at each call, since a card page that comes into focus puts its own handle into the
 * store. A modal page doesn't, so under one this is still the card page below.
 */
const nav = () => store.getState().nav as PageNavigation;
/**
 * Moves the fake clock on by 600 ms; the async form also lets promises settle between the timers.
 */
const later = () => act(() => jest.advanceTimersByTimeAsync(600));

beforeEach(async () => {
  loaded.mockClear();
  jest.useFakeTimers();
  // Required here and not imported above: an import would be evaluated before the addNav and
  // addModalPage calls of this module.
  const { RootNavigator } = require('./RootNavigator') as typeof import('./RootNavigator');
  render(
    <Provider store={store}>
      <RootNavigator />
      <WindowLayers />
    </Provider>,
  );
  await later();
});
afterEach(() => {
  // Timers still waiting run on the fake clock, before the real one is back.
  jest.runOnlyPendingTimers();
  jest.useRealTimers();
});

test('a name is registered once', () => {
  // New stands before the clashing First, yet the next line can still register it: a call that
  // throws has registered nothing.
  expect(() => addNav({ New: { screen: Second }, First: { screen: Second } })).toThrow('已存在navigationFirst');
  expect(() => addNav({ New: { screen: Second } })).not.toThrow();
  expect(() => addModalPage({ Pick: { screen: Pick } })).toThrow('已存在modalPagePick');
});

test('pages open, title their header, and are the current page of the store', async () => {
  expect(nav().state).toMatchObject({ routeName: 'Home', index: 0 });
  fireEvent.press(screen.getByText('首页'));
  await later();
  expect(screen.getByText('第一页 甲')).toBeTruthy();
  expect(screen.getByText('标题甲')).toBeTruthy();
  expect(screen.getByText('右键')).toBeTruthy();
  expect(nav().state).toMatchObject({ routeName: 'First', index: 1, params: { title: '甲' } });
  act(() => nav().goBack());
  await later();
  expect(nav().state.routeName).toBe('Home');
});

test('the bar alone follows what its page says, as far as the route leaves it free', async () => {
  act(() => nav().navigate('First', { title: '甲' }));
  await later();
  // Cleared after the page has opened, so that the count holds just the draws that setOptions
  // causes. None may come: PageFrame keeps the page's element and draws the bar alone.
  drawn.mockClear();
  act(() => nav().setOptions({ title: '别的', headerRight: <Text>保存</Text> }));
  expect(screen.getByText('标题甲')).toBeTruthy();
  expect(screen.getByText('保存')).toBeTruthy();
  expect(screen.queryByText('右键')).toBeNull();
  expect(drawn).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: '返回' }));
  await later();
  expect(nav().state.routeName).toBe('Home');
});

test('a page that is told something keeps its handle, and is drawn anew with it', async () => {
  act(() => nav().navigate('First', { title: '甲' }));
  await later();
  const handle = topPage()!;
  // Params reach the page as a prop while the handle stays the same object. The effect in First
  // depends on the handle, so loaded stays at one call although the page is drawn again.
  act(() => handle.setParams({ title: '乙' }));
  expect(screen.getByText('第一页 乙')).toBeTruthy();
  expect(screen.getByText('标题乙')).toBeTruthy();
  expect(handle.state.params).toEqual({ title: '乙' });
  expect(loaded).toHaveBeenCalledTimes(1);
});

test('a page that cannot be drawn leaves those below it as they are, and can be tried again', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  act(() => nav().navigate('First', { title: '甲' }));
  await later();
  // First calls drawn while it is being drawn, so this makes the upper page fail; the lower one is
  // not drawn again and doesn't notice. The mockReset below takes the error away before the retry.
  drawn.mockImplementation(() => {
    throw new TypeError("Cannot read property 'name' of null");
  });
  act(() => nav().navigate('First', { title: '乙' }));
  await later();
  expect(screen.getByText('加载失败')).toBeTruthy();
  drawn.mockReset();
  fireEvent.press(screen.getByText('点击重试'));
  expect(screen.getByText('第一页 乙')).toBeTruthy();
  // Both pages have a back button in their bar; the last one found belongs to the upper page.
  fireEvent.press(screen.getAllByRole('button', { name: '返回' }).at(-1)!);
  await later();
  expect(screen.getByText('第一页 甲')).toBeTruthy();
  expect(loaded).toHaveBeenCalledTimes(2); // the one below was never drawn anew
  jest.restoreAllMocks();
});

test('with the login its pages have gone: none of them is open or in front any more', async () => {
  act(() => nav().navigate('First', { title: '甲' }));
  await later();
  const page = topPage()!;
  expect([page.isOpen(), page.isFocused()]).toEqual([true, true]);
  // Unmounting runs the clean-up in PageFrame, which marks the page as no longer drawn and takes
  // it off the top. The handle kept in page outlives it and has to answer false.
  screen.unmount();
  expect([topPage(), page.isOpen(), page.isFocused()]).toEqual([undefined, false, false]);
});

test('a page that is sliding away answers to no more taps', async () => {
  act(() => nav().navigate('First'));
  await later();
  // The first match is Touch as First wrote it, with the bare onPress; the second lies inside it
  // and carries the handler that Touch passes on. It is picked up before goBack, so that it can
  // still be called while the page leaves.
  const [, pressable] = screen.UNSAFE_getAllByProps({ accessibilityLabel: 'send' });
  const press: () => void = pressable!.props.onPress;
  press();
  act(() => nav().goBack());
  press(); // had waited while a slow phone was busy with the first
  expect(sent).toHaveBeenCalledTimes(1);
});

test('of two quick requests only the first is carried out, on whatever page', async () => {
  // Both requests go through the same handle with no time passing between them. The second is
  // dropped, so First stands at index 1 with nothing above it; the press afterwards shows that
  // First can still open a page.
  const home = nav();
  act(() => home.navigate('First', { title: '乙' }));
  act(() => home.navigate('Second'));
  await later();
  expect(nav().state).toMatchObject({ routeName: 'First', index: 1 });
  fireEvent.press(screen.getByLabelText('two'));
  await waitFor(() => expect(screen.getByText('第二页')).toBeTruthy());
});

test('a modal page leaves the card page current, and opens card pages in its place', async () => {
  act(() => nav().navigate('First', { title: '丙' }));
  await later();
  fireEvent.press(screen.getByLabelText('modal'));
  await later();
  expect(nav().state.routeName).toBe('First');
  fireEvent.press(screen.getByText('选择'));
  await later();
  expect(screen.queryByText('选择')).toBeNull();
  // Home is 0, First 1 and Second 2: the modal page has made way and takes up no index.
  expect(nav().state).toMatchObject({ routeName: 'Second', index: 2 });
});

test('a modal page opens nothing more once another page lies over it', async () => {
  act(() => nav().navigate('Pick'));
  await later();
  const hub = topPage()!;
  act(() => void hub.navigate('Pick'));
  act(() => void hub.navigate('Pick'));
  await later();
  // One step back has to reach hub. Had the second request opened a page too, another picker would
  // still lie over it.
  act(() => topPage()!.goBack());
  await later();
  expect(topPage()).toBe(hub);
});

test('a notice leaves its page alone above the home page', async () => {
  const home = topPage()!.state.key;
  act(() => nav().navigate('First', { title: '丁' }));
  await later();
  act(() => PageRegistry.jumpForDetail({ link: 'Second' }, { id: '5' }));
  await later();
  // Index 1, not 2: First was closed before Second opened. The key compared below shows that the
  // home page was kept and not built again.
  expect(nav().state).toMatchObject({ routeName: 'Second', index: 1, params: { id: '5' } });
  act(() => nav().goBack());
  await later();
  expect(topPage()!.state.key).toBe(home); // as the user left it
});

test.each([
  ['a paper', false],
  ['a paper with a picker over it', true],
])('a notice asks before it closes %s, and opens its page after a yes', async (_what, isCovered) => {
  const asked = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  act(() => nav().navigate('Paper'));
  await later();
  // The refusal comes first, so that the paper is still open for the second round. Alert is mocked
  // and answers nothing by itself: the page stays until the test calls onPress of the chosen
  // button.
  for (const answer of ['取消', '确定']) {
    if (isCovered) act(() => topPage()!.navigate('Pick'));
    await later();
    act(() => PageRegistry.jumpForDetail({ link: 'Second' }, {}));
    await later();
    expect(nav().state.routeName).toBe('Paper');
    const [title, , answers] = asked.mock.lastCall!;
    expect(title).toBe('是否退出？');
    act(() => answers!.find(({ text }) => text === answer)!.onPress!());
    await later();
    expect(nav().state.routeName).toBe(answer === '确定' ? 'Second' : 'Paper');
  }
});

test('a notice closes nothing below modal pages until each that asks has got a yes', async () => {
  const asked = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  const agree = async () => {
    // Takes the latest question. After the first yes that is the one from the other Sheet, so two
    // answers are needed before Second opens.
    act(() => asked.mock.lastCall![2]!.find(({ text }) => text === '确定')!.onPress!());
    await later();
  };
  act(() => nav().navigate('Sheet'));
  await later();
  act(() => void topPage()!.navigate('Sheet'));
  await later();
  act(() => PageRegistry.jumpForDetail({ link: 'Second' }, {}));
  await agree();
  // Hidden elements are included, so that a page opened too early beneath the sheets would be
  // found as well.
  expect(screen.queryByText('第二页', { includeHiddenElements: true })).toBeNull();
  await agree();
  expect(screen.getByText('第二页')).toBeTruthy();
});

test('a notice about something that this version lacks says so', async () => {
  act(() => PageRegistry.jumpForDetail(PageRegistry.getPageByPath('PAY')!, { id: '5', title: '党费' }));
  await later();
  expect(screen.getAllByText('党费').length).toBeGreaterThan(0);
  act(() => PageRegistry.jumpForDetail({ link: 'Nowhere' as 'Second' }, { title: '某功能' }));
  await later();
  // Still 1 after two notices: the second page took the place of the first.
  expect(nav().state.index).toBe(1);
  expect(screen.getAllByText('某功能').length).toBeGreaterThan(0);
});

test('a page that this version lacks says so', async () => {
  act(() => nav().navigate('Nowhere' as 'Second', { title: '某功能' } as {}));
  await later();
  expect(screen.getAllByText('某功能').length).toBeGreaterThan(0);
  expect(screen.getByText(/正在建设中/)).toBeTruthy();
});

describe('a page acts for itself alone', () => {
  const open = async (name: 'First' | 'Second') => {
    act(() => nav().navigate(name, {}));
    await later();
    return topPage()!;
  };
  const shown = () => [nav().state.index, nav().state.routeName];

  test('closing it leaves those above it, and two quick taps close one page', async () => {
    const first = await open('First');
    const second = await open('Second');
    // First lies at 1 under Second at 2; closing it moves Second down to 1 and leaves it in front.
    act(() => first.goBack());
    await later();
    expect(shown()).toEqual([1, 'Second']);
    act(() => {
      second.goBack();
      second.goBack();
    });
    await later();
    expect(shown()).toEqual([0, 'Home']);
  });

  test('what it asks for once it has gone does not happen, nor does it hold up the next page', async () => {
    const home = topPage()!;
    const first = await open('First');
    act(() => first.goBack());
    await later();
    // The page has fully gone by now, so both of its requests come to nothing. Neither may count
    // as the first of two quick requests, or the one from home would be dropped.
    act(() => {
      first.navigate('Second');
      first.reset([{ name: 'Second' }]);
      home.navigate('First', {});
    });
    await later();
    expect(shown()).toEqual([1, 'First']);
  });

  test('closing it and opening another in one breath still works, also for services', async () => {
    const first = await open('First');
    // Unlike above, no time passes after goBack, so the page may still open its successor. Second
    // takes its place at index 1 instead of landing on top of it; the handle from the store has to
    // do the same.
    act(() => {
      first.goBack();
      first.navigate('Second');
    });
    await later();
    expect(shown()).toEqual([1, 'Second']);
    act(() => {
      const before = nav();
      before.goBack();
      before.navigate('First', {});
    });
    await later();
    expect(shown()).toEqual([1, 'First']);
  });

  test('what it has opened over itself goes with it', async () => {
    const first = await open('First');
    // A window of level NORMAL belongs to the page it was opened over and leaves with it; one of
    // level TOAST stays.
    act(() => Window.addWindow(<Text>写评论</Text>, WindowLevel.NORMAL));
    act(() => Window.addWindow(<Text>请稍候</Text>, WindowLevel.TOAST));
    expect(screen.getByText('写评论')).toBeTruthy();
    act(() => first.goBack());
    await later();
    expect(screen.queryByText('写评论')).toBeNull();
    expect(screen.getByText('请稍候')).toBeTruthy();
  });
});

test('a popup waits under whatever opens above its page', async () => {
  act(() => nav().navigate('Asking'));
  await later();
  screen.getByText('请选择');
  act(() => nav().navigate('Pick'));
  await later();
  // the phone would draw it above all pages, whatever lies over its own
  expect(screen.queryByText('请选择', { includeHiddenElements: true })).toBeNull();
  act(() => topPage()!.goBack());
  await later();
  screen.getByText('请选择');
});

test('what a service opens is seen: pickers close first, unless one of them is still wanted', async () => {
  const pick = async () => {
    act(() => nav().navigate('Pick'));
    await later();
    return topPage()!;
  };
  await pick();
  // The store's handle belongs to the card page under the picker. Opening through it closes the
  // picker first, as Second would otherwise lie hidden below.
  act(() => nav().navigate('Second'));
  await later();
  expect(screen.queryByText('选择')).toBeNull();
  expect(nav().state.routeName).toBe('Second');

  const picker = await pick();
  let asked: { data: { action: unknown } } | undefined;
  // Stands for a picker that is still wanted: it refuses to be removed and keeps the event, whose
  // action can be sent again later.
  const stop = picker.addListener('beforeRemove', (event) => {
    event.preventDefault();
    asked = event;
  });
  act(() => PageRegistry.jumpForDetail({ link: 'First' }, {}));
  await later();
  expect(screen.getByText('选择')).toBeTruthy();
  expect(nav().state.routeName).toBe('Second');
  stop();
  // Sending the held action again carries the whole request through: the picker and Second close,
  // and First opens at index 1, straight above Home.
  act(() => picker.dispatch(asked!.data.action)); // the user leaves after all
  await later();
  expect(nav().state).toMatchObject({ routeName: 'First', index: 1 });
});
