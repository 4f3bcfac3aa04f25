/*
 * Tests the comment components from a single row up to the whole page, with the request function
 * and the images replaced and time run by a fake clock. Each test steers the server through `rows`
 * and `refusal`, acts by texts on the screen and then looks at the screen, the requests or the
 * store. The store and the drafts in useDiscussInput belong to their modules, so they outlive a
 * single test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, type ReactElement } from 'react';
import { Alert, DeviceEventEmitter, Keyboard, type AlertButton } from 'react-native';
import { Provider } from 'react-redux';
import { sessionSlices } from '~/container/mine/store';
import CMSDiscussPage from '~/container/shared/pages/CMSDiscussPage';
import { GET_MY_MESSAGE } from '~/core/profile';
import { RequestError } from '~/core/request/failure';
import { request } from '~/core/request/request';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import type { DiscussRecord } from '~/service/comments/api';
import { discussDataToMadel } from '~/service/comments/discussModel';
import { discussSlices } from '~/service/comments/discussNum';
import { loadData, RM_TOKEN, SAVE_TOKEN } from '~/store/actions';
import { store } from '~/store/store';
import { WindowLayers } from '../LGWidget/Window';
import { CommentInput, type CommentInputHandle } from './CommentInput';
import { CommentInputBar } from './CommentInputBar';
import { DiscussItem } from './DiscussItem';

// Has to come before the first render, because the components and the assertions read these slices
// from this one store.
store.addAsyncReducer({ ...discussSlices, ...sessionSlices });

// Jest lifts this above the imports, so the components get the replaced `request` too. `segment`
// still encodes, which is why the item a/1 appears as a%2F1 in the expected addresses.
jest.mock('~/core/request/request', () => ({ request: jest.fn(), segment: encodeURIComponent }));
jest.mock('../CachedImages', () => ({ CachedImage: 'CachedImage' }));

const asked = jest.mocked(request);
const navigation = {
  navigate: jest.fn(),
  // A page in front is what lets useDiscussInput open the popup again after a failure.
  isFocused: () => true,
  addListener: () => () => {},
} as unknown as jest.Mocked<PageNavigation>;
/**
 * Moves the fake clock and lets pending promises settle; `pass(0)` is enough for an answer that
 * comes at once.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
/**
 * Matches the whole text and throws unless exactly one element has it, so each tap also checks
 * what is on the screen.
 */
const tap = (text: string) => fireEvent.press(screen.getByText(text));
const show = (page: ReactElement) =>
  render(
    <Provider store={store}>
      <PageContext.Provider value={navigation}>{page}</PageContext.Provider>
      <WindowLayers />
    </Provider>,
  );
/**
 * Leaves out the requests that load counts and lists, so that its length is the number of
 * sendings.
 */
const posts = () => asked.mock.calls.filter(([, { method }]) => method === 'POST');
const keyboard = (name: 'keyboardDidShow' | 'keyboardDidHide') =>
  act(() => DeviceEventEmitter.emit(name, { endCoordinates: { height: 300 } }));

/**
 * By default a floor of somebody else without replies. `more` is spread last, so an explicit
 * `floorDiscussCount: undefined` turns the record into a reply.
 */
const record = (id: string, more: Partial<DiscussRecord> = {}): DiscussRecord => ({
  id,
  contentId: 'a/1',
  userName: `作者${id}`,
  content: `内容${id}`,
  discussedAt: Date.now(),
  floorDiscussCount: 0,
  ...more,
});
/**
 * Both are read when a request is made, so a test can change them halfway to steer the next
 * answer.
 */
let rows: DiscussRecord[];
let refusal: Error | undefined;

beforeEach(() => {
  jest.useFakeTimers();
  // Clears the recorded calls but not the implementations; `asked` therefore gets its usual one
  // back below, whatever the last test put there.
  jest.clearAllMocks();
  refusal = undefined;
  rows = [record('1'), record('2', { shield: true, floorDiscussCount: 5 })];
  asked.mockImplementation(async (_url, { method }) => {
    // Loading goes on working while a refusal is set; only what changes something fails.
    if (method !== 'GET' && refusal) throw refusal;
    return { success: true, data: { records: rows, total: rows.length } };
  });
});
afterEach(() => jest.useRealTimers());

describe('DiscussItem', () => {
  const reply = record('3', { prevUserName: '周启明' });
  // Each case gives its name, the changes to the record, the texts that must show and those that
  // must not. As texts match as a whole, 回复 is not found in 回复(5).
  it.each<[string, Partial<DiscussRecord>, string[], string[]]>([
    ['a floor without replies', {}, ['回复'], ['删除']],
    ['a floor with replies', { floorDiscussCount: 5 }, ['回复(5)'], []],
    ['a reply, one’s own', { floorDiscussCount: undefined, shield: true }, ['删除'], ['回复']],
  ])('offers what can be done with %s', (_name, more, shown, missing) => {
    render(<DiscussItem {...discussDataToMadel(record('1', more), 'cms')} />);
    for (const text of shown) expect(screen.getByText(text)).toBeTruthy();
    for (const text of missing) expect(screen.queryByText(text)).toBeNull();
  });
  it('says whom a reply answers', () => {
    render(<DiscussItem {...discussDataToMadel(reply, 'cms')} />);
    expect(screen.getByText('回复周启明：内容3')).toBeTruthy();
  });
});

// A count that could not be loaded shows no number, but a loaded 0 must show and not be dropped as
// falsy.
test.each([
  [undefined, []],
  [0, ['0']],
])('a count of %s is shown as %j', async (total, expected) => {
  asked.mockImplementation(async () => {
    if (total === undefined) throw new Error('网络连接失败!');
    return { success: true, data: { total } };
  });
  show(<CommentInput id={`counted-${total}`} showComment />);
  await pass(0);
  expect(screen.queryAllByText(/^\d+$/).map(({ props }) => String(props.children))).toEqual(expected);
});

describe('the popup', () => {
  const open = async (props = {}) => {
    const bar = createRef<CommentInputHandle>();
    show(<CommentInput ref={bar} id="a/1" showComment {...props} />);
    await pass(0);
    return bar;
  };
  // A function, because the popup closes and opens again within a test and the field has to be
  // looked up anew.
  const field = () => screen.getByPlaceholderText(/写评论|回复/);

  it('keeps a text that could not be sent, and the reply that it was meant for', async () => {
    const bar = await open({ floorId: 'f' });
    act(() => bar.current!.publishCommentWithParentID('2', '回复周启明'));
    fireEvent.changeText(field(), '说得对');
    refusal = new Error('网络连接失败!');
    tap('评论');
    expect(screen.getByText('发布中...')).toBeTruthy();
    await pass(0);
    expect(screen.getByText('网络连接失败!')).toBeTruthy();
    expect(field().props).toMatchObject({ value: '说得对', placeholder: '回复周启明' });

    keyboard('keyboardDidHide');
    expect(screen.queryByPlaceholderText('回复周启明')).toBeNull();
    // The bar opens the popup here, not the handle, and yet the text goes out as the answer to 2:
    // the body below has `parentId` '2'.
    tap('写评论');
    refusal = undefined;
    tap('评论');
    await pass(0);
    expect(screen.getByText('发布成功！')).toBeTruthy();
    expect(screen.queryByPlaceholderText('回复周启明')).toBeNull();
    const sent = { content: '说得对', floorId: 'f', parentId: '2', type: 'cms' };
    expect(posts().at(-1)).toMatchObject(['/api/cms/content1/a%2F1/discuss', { method: 'POST', body: sent }]);

    tap('写评论');
    expect(field().props).toMatchObject({ value: '', placeholder: '写评论' });
  });

  it('stays with its keyboard until the text has arrived, and each answer keeps what was written for it', async () => {
    // The phone tells a moment later that its keyboard has gone.
    const hide = () => void setTimeout(() => keyboard('keyboardDidHide'), 200);
    const dismiss = jest.spyOn(Keyboard, 'dismiss').mockImplementation(hide);
    const bar = await open({ floorId: 'f' });
    const answer = (id: string, name: string) => act(() => bar.current!.publishCommentWithParentID(id, `回复${name}`));
    answer('2', '周启明');
    keyboard('keyboardDidShow');
    fireEvent.changeText(field(), '说得对');
    refusal = new Error('网络连接失败!');
    tap('评论');
    // Long enough for the keyboard event 200 ms after a dismissal, which would close the popup, to
    // have arrived.
    await pass(1000);
    expect(field().props).toMatchObject({ value: '说得对', placeholder: '回复周启明' });

    fireEvent.press(screen.getByLabelText('关闭'));
    await pass(1000);
    // Another comment is another subject: `answerTo` gives 'a/1 f 2' for the one and 'a/1 f 3' for
    // the other. So this field begins empty, and the text for 2 is found again further down.
    answer('3', '林晓雨');
    expect(field().props).toMatchObject({ value: '', placeholder: '回复林晓雨' });
    keyboard('keyboardDidShow');
    keyboard('keyboardDidHide');
    answer('2', '周启明');
    expect(field().props.value).toBe('说得对');
    keyboard('keyboardDidShow');
    refusal = undefined;
    tap('评论');
    await pass(1000);
    expect(screen.queryByPlaceholderText('回复周启明')).toBeNull();
    // A later test spies on the same method and would otherwise be handed this delayed version.
    dismiss.mockRestore();
  });

  it('may have been heard: it asks before the text goes out once more, and shows it again if it is not to', async () => {
    const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
    const sendAndAnswer = async (answer: string) => {
      await pass(1000);
      tap('评论');
      await pass(0);
      keyboard('keyboardDidHide'); // the phone takes it away under a dialog
      expect(screen.queryByPlaceholderText('写评论')).toBeNull();
      const [title, , buttons] = alert.mock.lastCall!;
      expect(title).toBe('是否再次提交？');
      await act(async () => buttons!.find(({ text }) => text === answer)!.onPress!());
    };
    await open();
    tap('写评论');
    fireEvent.changeText(field(), '说得对');
    // `isUnclear` marks a failure after which the text may have arrived; the plain errors in the
    // other tests lead to no question.
    refusal = Object.assign(new RequestError('网络异常，请稍后重试'), { isUnclear: true });
    tap('评论');
    await pass(0);
    refusal = undefined;

    await sendAndAnswer('取消');
    expect(field().props.value).toBe('说得对');
    // Still the one POST from before the question: cancelling sends nothing.
    expect(posts()).toHaveLength(1);
    await sendAndAnswer('再次提交');
    expect(screen.queryByPlaceholderText('写评论')).toBeNull();
    expect(posts().map(([, { body }]) => body)).toEqual(
      [1, 2].map(() => expect.objectContaining({ content: '说得对' })),
    );
    expect(alert).toHaveBeenCalledTimes(2);
  });

  it('keeps what is typed on while a text is on its way', async () => {
    await open();
    tap('写评论');
    fireEvent.changeText(field(), '说得对');
    tap('评论');
    fireEvent.changeText(field(), '说得对，谢谢');
    await pass(1000);
    expect(screen.queryByPlaceholderText('写评论')).toBeNull();
    tap('写评论');
    // The sent text is a prefix of what stands in the field, so only its three characters are cut
    // off and the rest stays as the draft.
    expect(field().props.value).toBe('，谢谢');
  });

  it('begins anew for who comes back while a text is on its way, and has that text again once it has failed', async () => {
    let fail = (_error: Error) => {};
    await open();
    tap('写评论');
    fireEvent.changeText(field(), '说得对');
    // Hands the rejection to the test, which can then leave and come back before the answer.
    asked.mockImplementation(() => new Promise((_resolve, reject) => (fail = reject)));
    tap('评论');
    keyboard('keyboardDidHide');
    tap('写评论');
    // Empty because the text is under way under the same login; showing it would invite sending it
    // twice.
    expect(field().props.value).toBe('');
    keyboard('keyboardDidHide');
    await act(async () => fail(new Error('网络连接失败!')));
    expect(field().props.value).toBe('说得对');
  });

  it('finds the text again after an expired login, also one that was on its way, but not with another user', async () => {
    let logins = 0;
    // Closes the popup, changes the login and opens the popup again. Each login has a token of its
    // own, even for the same user, so a text sent under an earlier one no longer counts as under
    // way.
    const signIn = async (id: string) => {
      keyboard('keyboardDidHide');
      await act(async () => {
        void store.dispatch(loadData(RM_TOKEN));
        void store.dispatch(loadData(SAVE_TOKEN, `login ${++logins}`));
        void store.dispatch(loadData(`${GET_MY_MESSAGE}_SUCCESS`, { id }));
      });
      tap('写评论');
      return field().props.value;
    };
    await open();
    await signIn('u1');
    fireEvent.changeText(field(), '说得');
    expect(await signIn('u2')).toBe('');
    expect(await signIn('u1')).toBe('说得');

    fireEvent.changeText(field(), '说得对');
    // This never settles, so the text can only be found again because it was kept before sending.
    asked.mockImplementation(() => new Promise(() => {})); // as once its login has ended
    tap('评论');
    expect(await signIn('u2')).toBe('');
    expect(await signIn('u1')).toBe('说得对');
  });

  it('sends no blanks but a text as it is, and takes a tap outside only once it has settled', async () => {
    await open();
    const dismiss = jest.spyOn(Keyboard, 'dismiss');
    tap('写评论');
    keyboard('keyboardDidShow');
    // At 900 ms a tap outside is still ignored; the one further down, at 1100 ms, is taken.
    await pass(900);
    fireEvent.press(screen.getByLabelText('关闭'));
    expect(dismiss).not.toHaveBeenCalled();
    for (const blank of ['', ' \n ']) {
      fireEvent.changeText(field(), blank);
      tap('评论');
    }
    expect(posts()).toHaveLength(0);
    fireEvent.changeText(field(), ' 好');
    tap('评论');
    await pass(200);
    expect(posts()[0]![1].body).toMatchObject({ content: ' 好', parentId: null });
    expect(dismiss).toHaveBeenCalled(); // it goes with the keyboard
    dismiss.mockClear();
    fireEvent.press(screen.getByLabelText('关闭'));
    expect(dismiss).toHaveBeenCalledTimes(1);
  });

  it('counts the comments on its own item, whatever has been opened since', async () => {
    // The address decides the total: 3 for news-1 and 8 for the other item.
    asked.mockImplementation(async (url) => ({ success: true, data: { total: url.includes('/news-1/') ? 3 : 8 } }));
    const bars = (ids: string[]) => (
      <Provider store={store}>
        <PageContext.Provider value={navigation}>
          {ids.map((id) => (
            <CommentInput key={id} id={id} showComment clear />
          ))}
        </PageContext.Provider>
      </Provider>
    );
    render(bars(['news-1']));
    await pass(0);
    screen.rerender(bars(['news-1', 'news-2']));
    await pass(0);
    expect([screen.queryByText('3'), screen.queryByText('8')]).toEqual([expect.anything(), expect.anything()]);
    // The bar of news-1 stays mounted thanks to its key, and must still show 3 when the other,
    // which also has `clear`, goes.
    screen.rerender(bars(['news-1']));
    await pass(0);
    expect(screen.getByText('3')).toBeTruthy();
  });

  it('shares the count, and sets it back when told to', async () => {
    rows = Array.from({ length: 100 }, (_, place) => record(String(place)));
    await open({ clear: true });
    // Only the display is capped; the store holds the full 100.
    expect(screen.getByText('99+')).toBeTruthy();
    expect(store.getState().discussNum).toBe(100);
    screen.unmount();
    expect(store.getState().discussNum).toBe(0);
  });
});

it('sends once from the panel for a burst of taps', async () => {
  const send = jest.fn();
  render(<CommentInputBar type="示例" hideSendDiscuss={() => {}} senDiscuss={send} />);
  fireEvent.changeText(screen.getByPlaceholderText('请输入……'), '  ');
  tap('发送');
  await pass(600);
  expect(send).not.toHaveBeenCalled();
  fireEvent.changeText(screen.getByPlaceholderText('请输入……'), ' 支持 ');
  tap('发送');
  await pass(300);
  tap('发送');
  // The second tap came at 300 ms and started the wait again. At 799 ms nothing has gone out; one
  // millisecond later, 500 after the last tap, the text goes once and trimmed.
  await pass(499);
  expect(send).not.toHaveBeenCalled();
  await pass(1);
  expect(send.mock.calls).toEqual([['支持']]);
});

describe('the comment page', () => {
  const open = async () => {
    show(<CMSDiscussPage navigation={navigation as PageNavigation<any>} params={{ id: 'a/1', type: 'course' }} />);
    await pass(1000);
  };
  // Alert is replaced, so no dialog is drawn; this presses the delete button among those last
  // passed to it.
  const confirm = async (alert: jest.SpyInstance) => {
    const buttons = alert.mock.lastCall![2] as AlertButton[];
    await act(async () => buttons.find(({ text }) => text === '删除')!.onPress!());
  };

  it('posts a floor and shows the list anew', async () => {
    await open();
    tap('写评论');
    fireEvent.changeText(screen.getByPlaceholderText('写评论'), '新的');
    // The replaced server does not store what is posted, so the new floor is put into its answer
    // by hand before sending.
    rows = [record('3'), ...rows];
    tap('发布');
    await pass(1000);
    expect(posts()[0]![1].body).toEqual({ content: '新的', parentId: null, floorId: null, type: 'course' });
    expect(screen.getByText('作者3')).toBeTruthy();
    expect(store.getState().discussNum).toBe(3);
  });

  it('withdraws after asking, also for the thread page, and keeps what the server refuses', async () => {
    const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
    await open();
    refusal = new Error('没有权限');
    tap('删除');
    await confirm(alert);
    expect(screen.getByText('没有权限')).toBeTruthy();
    expect(screen.getByText('作者2')).toBeTruthy();

    refusal = undefined;
    tap('作者2');
    // These are the parameters that Floor gives to the thread page; by calling them the test plays
    // that page's part.
    const { item, onDelete, discussCountChanged } = navigation.navigate.mock.lastCall![1]!;
    expect(item).toMatchObject({ id: '2', contentId: 'a/1', type: 'course' });
    await act(async () => discussCountChanged(7));
    expect(screen.getByText('回复(7)')).toBeTruthy();
    const close = jest.fn();
    onDelete(close);
    await confirm(alert);
    expect(asked).toHaveBeenCalledWith(
      '/api/cms/content1/a%2F1/discuss/2/shield',
      expect.objectContaining({ method: 'PUT' }),
    );
    expect(close).toHaveBeenCalledWith(true);
    // `rows` still holds this record, so it can only be missing because the list took the row out
    // itself.
    expect(screen.queryByText('作者2')).toBeNull();
    expect(screen.getByText('作者1')).toBeTruthy();
  });
});
