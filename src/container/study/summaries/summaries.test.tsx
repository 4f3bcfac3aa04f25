/*
 * Tests the rules of the form, the pages and the charts against a mocked request function and a
 * mocked host. A test sets the replies with serve, mounts a page with open, and acts on it with
 * tap, while raise and tell play the events of the host and of navigation. It then checks the
 * screen, the recorded requests and the calls of the fake navigation. The clock is fake during
 * each test, so timers run only when a helper advances it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Alert } from 'react-native';
import { Provider } from 'react-redux';
import { Toast } from '~/component/LGWidget/Toast';
import { Action } from '~/component/popups/Action';
import { startSession } from '~/container/mine/session';
import { request, RequestError } from '~/core/request/request';
import { ServerVersion } from '~/core/serverVersion';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { host } from '~/platform/host';
import type { HostEvent } from '~/platform/host.types';
import { onHostEvent } from '~/platform/hostEvents';
import { store } from '~/store/store';
import { blankForm, complaint } from './form';
import EditLearningSummary from './pages/EditLearningSummary';
import LearningSummaryList from './pages/LearningSummaryList';
import LearningSummaryPortrait from './pages/LearningSummaryPortrait';
import { portraitCharts } from './portrait';

// Only request is replaced. RequestError stays the real class, so the errors thrown here are of
// the same kind that the pages import.
jest.mock('~/core/request/request', () => ({
  ...jest.requireActual('~/core/request/request'),
  request: jest.fn(),
}));
// Jest lifts these mocks above the imports, so the pages receive them although the imports are
// written first.
jest.mock('~/platform/host', () => ({ host: { RTModule: { RNOpenLearnEdit: jest.fn() } } }));
jest.mock('~/platform/hostEvents', () => ({ onHostEvent: jest.fn() }));
startSession();
const asked = jest.mocked(request);
const edited = jest.mocked(host.RTModule.RNOpenLearnEdit);
const fail = jest.spyOn(Toast, 'fail');
// Every action sheet picks its first option at once: a deletion is confirmed, and the only type on
// offer is chosen.
jest.spyOn(Action, 'showActionSheetWithOptions').mockImplementation((_options, choose) => choose(0));
/**
 * The alert stays unanswered until a test calls the onPress of one of its recorded buttons.
 */
const ask = jest.spyOn(Alert, 'alert').mockImplementation(() => {});

/**
 * Holds one listener for each event; another registration for the same event would replace it.
 * Stopping removes the entry, so an empty map after unmounting proves that the page stopped them
 * all.
 */
const hostListeners = new Map<HostEvent, (json?: string) => void>();
jest.mocked(onHostEvent).mockImplementation((event, listener) => {
  hostListeners.set(event, listener);
  return () => void hostListeners.delete(event);
});
/**
 * An event without a listener is ignored. The act lets the resulting updates settle before the
 * test goes on.
 */
const raise = (event: HostEvent, json?: string) => act(async () => hostListeners.get(event)?.(json));

/**
 * Several listeners may wait for the same name. Each registration makes its own pair, so removing
 * one leaves the others alone, even where the same function was added twice.
 */
const listeners = new Set<readonly [name: string, listener: (event?: object) => void]>();
const tell = (name: string, event?: object) =>
  listeners.forEach(([heard, listener]) => heard === name && listener(event));
const navigation = {
  state: { key: 'page' },
  navigate: jest.fn(),
  goBack: jest.fn(),
  pop: jest.fn(),
  setOptions: jest.fn(),
  // The page counts as open and focused unless a test overrides this for a call.
  isOpen: () => true,
  isFocused: () => true,
  addListener: (name: string, listener: () => void) => {
    const own = [name, listener] as const;
    listeners.add(own);
    return () => void listeners.delete(own);
  },
} as unknown as jest.Mocked<PageNavigation<any>>;
const open = async (page: ReactNode) => {
  render(
    <Provider store={store}>
      <PageContext.Provider value={navigation}>{page}</PageContext.Provider>
    </Provider>,
  );
  // Runs the timers of the first second; the empty act after it gives replies that those timers
  // started another turn to arrive.
  await act(async () => jest.advanceTimersByTime(1000));
  await act(async () => {});
};
const tap = (text: string) =>
  act(async () => {
    fireEvent.press(screen.getByText(text));
    // Moves the clock on after the press, so that the next tap isn't dropped as a repeat. A bare
    // fireEvent.press leaves the clock where it is, which is how a test makes two taps come too
    // close together.
    jest.advanceTimersByTime(700);
  });
/** Whether leaving the page is answered with a question. */
const asksToLeave = () => {
  // The page shows that it wants to ask by preventing the removal, so a call of this mock is the
  // answer.
  const preventDefault = jest.fn();
  tell('beforeRemove', { preventDefault, data: { action: { type: 'GO_BACK' } } });
  // Changes the date without running any timers, which sets successive attempts to leave a second
  // apart.
  jest.setSystemTime(Date.now() + 1000);
  return preventDefault.mock.calls.length > 0;
};

type Replies = Record<string, unknown>;
const reply = (data: unknown) => ({ success: true, errorMsg: '', data }) as any;
const serve = (replies: Replies) =>
  asked.mockImplementation(async (path, { method }) => {
    // Replies are found by method and path, such as "GET /api/summary/type". A request without an
    // entry still succeeds, with undefined as its data, so a test lists just the replies it cares
    // about. An Error as the entry makes the request fail.
    const found = replies[`${method} ${path}`];
    if (found instanceof Error) throw found;
    return reply(found);
  });
const sent = (method: string) => asked.mock.calls.filter(([, options]) => options.method === method);

beforeEach(() => {
  // Clears the recorded calls but keeps the implementations, so the mocks set up above go on
  // working. The replies of the last serve stay as well, until a test sets its own.
  jest.clearAllMocks();
  jest.useFakeTimers();
  // The newer server is the default; the test of the older one overrides it, and this sets it back
  // for the next test.
  jest.spyOn(ServerVersion, 'compatible_2_0_0').mockReturnValue(true);
});
afterEach(() => jest.useRealTimers());

/**
 * Lies exactly on both limits, 64 and 1800 characters: unchanged it must pass, and one more
 * character must fail.
 */
const whole = { ...blankForm, theme: '题'.repeat(64), type: 't', content: '文'.repeat(1800) };
test.each([
  ['the longest texts', {}, 'RELEASE', undefined],
  ['no theme', { theme: '' }, 'DRAFT', '主题不能为空'],
  ['no type', { type: '' }, 'DRAFT', '类型不能为空'],
  ['a theme too long', { theme: `${whole.theme}。` }, 'DRAFT', '主题不能超过64个字符'],
  ['a text too long', { content: `${whole.content}。` }, 'DRAFT', '总结不能超过1800字'],
  ['an empty text', { content: '' }, 'RELEASE', '发布总结不能为空'],
  ['an empty draft', { content: '' }, 'DRAFT', undefined],
] as const)('%s', (_name, changes, status, text) => expect(complaint({ ...whole, ...changes }, status)).toBe(text));

describe('the form', () => {
  const types = { 'GET /api/summary/type': [{ codeId: 't', codeName: '心得' }] };
  const refreshCell = jest.fn();
  // The spaces around the theme are there on purpose: the requests are expected to carry it
  // without them. Tapping 类型 loads the types, and the mocked sheet takes the first.
  const write = async () => {
    await open(<EditLearningSummary navigation={navigation} params={{ refreshCell }} />);
    fireEvent.changeText(screen.getByLabelText('主题'), ' 小结 ');
    fireEvent.changeText(screen.getByLabelText('详情'), '学到了');
    await tap('类型');
  };

  test('a new summary is made once, then changed, and shared when it is published', async () => {
    serve({ ...types, 'POST /api/summary/': { id: 's1' }, 'PUT /api/summary/s1': { id: 's1' } });
    await write();
    await tap('存为草稿');
    await tap('发布');
    // The draft was made by a POST that returned s1, so publishing has to change s1 by a single
    // PUT. The second POST is the sharing.
    expect(sent('PUT')).toHaveLength(1);
    const [made, shared] = sent('POST').map(([path, { body }]) => [path, body]);
    expect(made).toEqual(['/api/summary/', expect.objectContaining({ theme: '小结', status: 'DRAFT', type: 't' })]);
    expect(shared).toEqual([
      '/api/rsMessage/add',
      { belongOrgId: '', isShare: 'XXZJ', message: '我分享了学习总结', shareSource: 's1', shareTitle: '小结' },
    ]);
    // The row in the list gets the name of the type, 心得, whereas the request carried its id, t.
    expect(refreshCell.mock.calls).toEqual([
      ['小结', 'DRAFT', '心得'],
      ['小结', 'RELEASE', '心得'],
    ]);
    expect(screen.getByText('查看画像')).toBeTruthy();
  });

  test('what was published is not taken for lost with the reply to its sharing', async () => {
    // isUnclear stands for a lost reply: the sharing may have worked, and the message expected
    // below says so.
    const lost = Object.assign(new RequestError('网络连接失败!'), { isUnclear: true });
    serve({ ...types, 'POST /api/summary/': { id: 's1' }, 'POST /api/rsMessage/add': lost });
    await write();
    await tap('发布');
    expect(fail).toHaveBeenLastCalledWith('总结已发布，分享没有收到回复，可能已经成功');
    expect(screen.getByText('查看画像')).toBeTruthy();
  });

  test('types that come after the user has left offer nothing over the next page', async () => {
    serve(types);
    await open(<EditLearningSummary navigation={navigation} params={{}} />);
    // Reports the page as gone for one call, when the types arrive. The second tap finds it open
    // again and must show the sheet, which proves that the first was held back for this reason
    // alone.
    jest.spyOn(navigation, 'isOpen').mockReturnValueOnce(false);
    await tap('类型');
    expect(Action.showActionSheetWithOptions).not.toHaveBeenCalled();
    await tap('类型');
    expect(Action.showActionSheetWithOptions).toHaveBeenCalledTimes(1);
  });

  test('each kind of change makes leaving ask, and a refusal loses nothing', async () => {
    serve({ ...types, 'POST /api/summary/': { id: 's1' }, 'PUT /api/summary/s1': new RequestError('系统繁忙') });
    await write();
    expect(asksToLeave()).toBe(true);
    // Each round saves first, so that leaving doesn't ask, and then makes one change, so that the
    // question can come from that change only. Inside this function act is the change to make and
    // hides the library's act.
    const change = async (act: () => unknown) => {
      await tap('存为草稿');
      expect(asksToLeave()).toBe(false);
      await act();
      expect(asksToLeave()).toBe(true);
      // The first round saved by POST; later rounds change s1 by PUT, which was set to fail until
      // here.
      serve({ ...types, 'PUT /api/summary/s1': { id: 's1' } });
    };
    // Finds the params given to the page that was opened; calling their callback plays the user's
    // choice there.
    const chosen = (route: string) => navigation.navigate.mock.calls.find(([name]) => name === route)![1] as any;
    await change(async () => {
      await tap('附件');
      await act(async () => chosen('ModalUploadFilePage').filesChanged([{ url: '/a.jpg', name: 'a.jpg' }]));
    });
    await change(async () => {
      await tap('谁可以看');
      await act(async () => chosen('PublicScope').setPublicScope('总支', 'org-2'));
    });
    await change(() => act(async () => fireEvent(screen.getByLabelText('发布时同步到红色分享'), 'valueChange', false)));
    // The last save is refused: the text must stay in the form, and leaving must still ask.
    serve({ 'PUT /api/summary/s1': new RequestError('系统繁忙') });
    await tap('发布');
    expect(fail).toHaveBeenCalledWith('系统繁忙');
    expect(screen.getByLabelText('详情').props.value).toBe('学到了');
    expect(asksToLeave()).toBe(true);
  });

  test('an older server asks about a sensitive word, and takes the text when the user insists', async () => {
    jest.mocked(ServerVersion.compatible_2_0_0).mockReturnValue(false);
    const res = { errorCode: 'sensitive_word_detected' };
    serve({ ...types, 'POST /api/summary/': new RequestError('包含敏感词', { res }) });
    await write();
    await tap('存为草稿');
    expect(ask).toHaveBeenLastCalledWith('是否继续？', '包含敏感词', expect.anything(), expect.anything());
    serve({ 'POST /api/summary/': { id: 's1' } });
    // Presses the first button of the alert, which sends the same summary again, now with isSave
    // true.
    await act(async () => ask.mock.lastCall![2]![0]!.onPress!());
    expect(sent('POST').map(([, { body }]) => (body as any).isSave)).toEqual([false, true]);
  });

  test('what could not be loaded is no empty summary', async () => {
    serve({ 'GET /api/summary/s1': new RequestError('404') });
    await open(<EditLearningSummary navigation={navigation} params={{ id: 's1' }} />);
    // The button for the portrait belongs to a published summary, so it mustn't appear while
    // nothing is loaded.
    expect(screen.queryByText('查看画像')).toBeNull();
    serve({ 'GET /api/summary/s1': { id: 's1', theme: '旧文', status: 'RELEASE', txtType: 'TXT' } });
    await tap('点击重试');
    expect(screen.getByText('旧文')).toBeTruthy();
  });
});

describe('the list', () => {
  const rows = [
    { id: 'p', theme: '纯文字', type: '心得', createdAt: 1, status: 'DRAFT', txtType: 'TXT' },
    { id: 'r', theme: '带格式', type: '心得', createdAt: 1, status: 'RELEASE', txtType: 'RTF' },
    { id: 'o', theme: '另一篇', type: '心得', createdAt: 1, status: 'RELEASE', txtType: 'RTF' },
  ];
  const loads = () => asked.mock.calls.length;
  beforeEach(async () => {
    serve({ 'GET /api/summary/page/myself': { records: rows, total: 2 } });
    await open(<LearningSummaryList navigation={navigation} params={{}} />);
  });
  // Losing the focus and regaining it is how the list notices a return.
  const comeBack = () =>
    act(async () => {
      tell('blur');
      tell('focus');
    });

  test('a summary writes its changes into its own row; any other return loads the rows anew', async () => {
    await tap('纯文字');
    const { refreshCell } = navigation.navigate.mock.lastCall![1] as any;
    await act(async () => refreshCell('新题', 'RELEASE', '小结'));
    // Opening the plain text summary made the list keep its rows for one return, so the first
    // return adds no request and the second adds exactly one.
    const before = loads();
    await comeBack();
    expect(loads()).toBe(before);
    expect(screen.getByText('新题')).toBeTruthy();
    await comeBack();
    expect(loads()).toBe(before + 1);
  });

  test('the portrait is that of the summary which the editor shows', async () => {
    // No summary has been handed to the editor yet, so there is no portrait to open.
    await raise('NativeEvent_LookPortrait');
    expect(navigation.navigate).not.toHaveBeenCalled();
    fireEvent.press(screen.getByText('带格式'));
    await tap('另一篇'); // too soon: one editor opens
    expect(edited).toHaveBeenCalledTimes(1);
    expect(JSON.parse(edited.mock.lastCall![0])).toEqual({ type: 'show', data: rows[1] });
    await raise('NativeEvent_LookPortrait');
    expect(navigation.navigate).toHaveBeenCalledWith('LearningSummaryPortrait', {
      id: 'r',
      type: 'RTF',
      item: rows[1],
    });
    // The damaged text opens nothing, so the two navigations counted below are the portrait and
    // the valid sharing.
    await raise('NativeEvent_LearnShare', 'damaged');
    await raise('NativeEvent_LearnShare', '{"theme":"带格式","id":"r"}');
    expect(navigation.navigate).toHaveBeenCalledTimes(2);
    screen.unmount();
    expect(hostListeners.size).toBe(0);
  });
});

describe('the portrait', () => {
  test('reads gaps, ranges and maxima as the server means them', () => {
    const { party, style, character } = portraitCharts({
      party: { 道德修养: 85.5, 政治修养: 40 },
      '4mat': { X: -5, Y: 2 },
      kte: { 乐群性: 7 },
    }) as Record<string, any>;
    // The highest score, 85.5, is cut to 85 for the range, while the value itself stays 85.5. The
    // four virtues without a score become gaps, but the fifteen missing traits become 0.
    expect(party.radar.indicator[0]).toEqual({ name: '道德修养', max: 85 });
    expect(party.series[0].data[0].value).toEqual([85.5, '-', '-', '-', '-', 40]);
    expect(style.xAxis).toMatchObject({ min: -5, max: 5 });
    expect(character.series[0].data[0].value).toEqual([7, ...Array.from({ length: 15 }, () => 0)]);
  });

  test('a failure shows no charts, and leaving leads back to the editor only from there', async () => {
    serve({ 'GET /api/summary/ai/r': new RequestError('网络连接失败!') });
    const item = { id: 'r', theme: '带格式' } as any;
    await open(<LearningSummaryPortrait navigation={navigation} params={{ id: 'r', type: 'RTF', item }} />);
    expect(screen.getByText('点击重试')).toBeTruthy();
    expect(screen.queryByText('性格分析')).toBeNull();
    // Leaving by the back button must hand the summary to the editor again, even though its
    // portrait failed to load.
    await act(async () => fireEvent.press(screen.getByLabelText('返回')));
    expect(edited).toHaveBeenCalledTimes(1);
  });
});

test('a summary is deleted once, however slow that is, and its row goes with it', async () => {
  const row = { id: 's', theme: '小结', type: '心得', createdAt: 0, status: 'DRAFT', txtType: 'TXT' };
  // Resolves the deletion by hand, so that the second tap on 删除 falls into the time when the first
  // request is still running.
  let end!: (value: unknown) => void;
  let isFirst = true;
  asked.mockImplementation((_path, { method }): Promise<any> => {
    if (method === 'DELETE') return new Promise((resolve) => (end = resolve));
    // Only the first load answers; the reload after the deletion stays pending for good. The row
    // can therefore vanish only because the list removed it itself.
    const rows = isFirst ? Promise.resolve(reply({ records: [row], total: 1 })) : new Promise(() => {});
    isFirst = false;
    return rows;
  });
  await open(<LearningSummaryList navigation={navigation} params={{}} />);
  await tap('删除');
  await tap('删除');
  expect(sent('DELETE')).toHaveLength(1);
  await act(async () => end(reply(null)));
  expect(screen.queryByText('小结')).toBeNull();
});
