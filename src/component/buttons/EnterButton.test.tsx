/*
 * Presses tiles and checks where each press leads: to a page, to another app or to the edit
 * callback. The store is the real one, while navigation, the native host, requests and the opening
 * of other apps are mocks whose calls are compared. Both the store and the memory of the last
 * marked tile outlive a single test, so the order and the places of the presses matter.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { request } from '~/core/request/request';
import { settings } from '~/core/settings';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { host } from '~/platform/host';
import { openWithOtherApp } from '~/platform/otherApps';
import { clearMenuBadge } from '~/service/menus/unread';
import { loadData, UPDATE_UNREAD_MESSAGE } from '~/store/actions';
import { store } from '~/store/store';
import { Toast } from '../LGWidget/Toast';
import { EnterButton, EnterButtonEditStatus } from './EnterButton';

jest.mock('~/service/menus/unread', () => ({ clearMenuBadge: jest.fn() }));
// Answers true by default, as if the other app were installed; one test below overrides that for a
// single call.
jest.mock('~/platform/otherApps', () => ({ openWithOtherApp: jest.fn(async () => true) }));
jest.mock('~/platform/host', () => ({ host: { RTModule: { RNOpenWebview: jest.fn() } } }));
jest.mock('~/core/request/request', () => ({ request: jest.fn(async () => ({})) }));
// A plain object that tests may change; `beforeEach` puts the scheme back.
jest.mock('~/core/settings', () => ({ settings: { studyAppScheme: 'studyapp' } }));

/**
 * `navigate` answers true because the tile clears its badge only after a navigation that
 * succeeded.
 */
const navigation = { navigate: jest.fn(() => true) } as unknown as jest.Mocked<PageNavigation>;
const entry = { title: '投票调查', menuKey: 'POLLS', link: 'Questionnaire' as const, params: { type: 1 } };
const show = (more: Partial<React.ComponentProps<typeof EnterButton>> = {}) =>
  render(
    <Provider store={store}>
      <PageContext.Provider value={navigation}>
        <EnterButton {...entry} {...more} />
      </PageContext.Provider>
    </Provider>,
  );
/**
 * The async `act` waits for the promises that a press starts, so a toast or a request can be
 * checked right after it.
 */
const press = (name = entry.title) => act(async () => fireEvent.press(screen.getByText(name)));
const unread = (count: number, showType: string) =>
  act(
    async () => void store.dispatch(loadData(UPDATE_UNREAD_MESSAGE, { POLLS: { count, showType, resourceType: 'x' } })),
  );

// Supplies the user whose id is expected as `userId` in the request for points.
store.addAsyncReducer({ myMes: () => ({ id: 'u1' }) });
beforeEach(() => {
  // Forgets the recorded calls but keeps the implementations given to `jest.fn`, so the mocks go
  // on answering as set up above.
  jest.clearAllMocks();
  settings.studyAppScheme = 'studyapp';
});

it('opens its page, and what was new there is seen', async () => {
  show();
  await press();
  expect(navigation.navigate).toHaveBeenCalledWith('Questionnaire', { type: 1, title: '投票调查' });
  expect(clearMenuBadge).toHaveBeenCalledWith('POLLS');
});

// Each row holds the count, the kind, the text expected and the number of dots: 120 is cut to 99+,
// a point shows no number, and a count of 0 shows neither.
it.each([
  [120, 'RED_COUNT', '99+', 0],
  [3, 'RED_POINT', undefined, 1],
  [0, 'RED_COUNT', undefined, 0],
])('with %d unread of kind %s', async (count, showType, text, dots) => {
  await unread(count, showType);
  show();
  // The title has no digit, so the only text this can find is the count; without one the result is
  // undefined.
  expect(screen.queryByText(/\d/)?.props.children).toBe(text);
  expect(screen.queryAllByLabelText('有新内容')).toHaveLength(dots);
});

it('under a mark only the mark answers, and once for two quick taps', async () => {
  await unread(5, 'RED_COUNT');
  const onEditStatusChange = jest.fn();
  show({ editStatus: EnterButtonEditStatus.minus, onEditStatusChange });
  await press();
  expect(navigation.navigate).not.toHaveBeenCalled();
  // The count of 5 is in the store, but a tile with a mark does not draw its badge.
  expect(screen.queryByText('5')).toBeNull();
  const mark = screen.getByLabelText('移除投票调查');
  const tap = { nativeEvent: { pageX: 10, pageY: 10 } };
  fireEvent.press(mark, tap);
  // The same place and nearly the same moment, so the second tap is dropped.
  fireEvent.press(mark, tap);
  expect(onEditStatusChange.mock.calls).toEqual([['EnterButtonEditminus']]);
});

it('several tiles are marked one right after the other', () => {
  const marked: string[] = [];
  const titles = ['投票调查', '通知公告', '主题党日'];
  render(
    <Provider store={store}>
      <PageContext.Provider value={navigation}>
        {titles.map((title) => (
          <EnterButton
            key={title}
            {...entry}
            title={title}
            editStatus={EnterButtonEditStatus.plus}
            onEditStatusChange={() => marked.push(title)}
          />
        ))}
      </PageContext.Provider>
    </Provider>,
  );
  const press = (title: string, pageX: number) =>
    fireEvent.press(screen.getByLabelText(`添加${title}`), { nativeEvent: { pageX, pageY: 300 } });
  // The presses lie 100 points apart, beyond the reach of 40, so each counts although no time
  // passes between them. The height of 300 also keeps the first one away from the tap at 10, 10 in
  // the test before.
  titles.forEach((title, place) => press(title, 100 * place));
  expect(marked).toEqual(titles);
  // Only 5 points from the last counted press at 200, and too soon after it.
  press('投票调查', 205); // it has moved to where the last one was: the finger meant that
  expect(marked).toEqual(titles);
});

describe('an outside app', () => {
  const fail = jest.spyOn(Toast, 'fail').mockImplementation(() => {});
  const outside = (params: object) => show({ title: '学习', isThirdApp: true, params });
  // With fake timers the guard against repeated taps stays closed until `runAllTimers` opens it
  // for the next test.
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => {
    jest.runAllTimers(); // the guard of the whole app
    jest.useRealTimers();
  });

  it('that is not installed', async () => {
    jest.mocked(openWithOtherApp).mockResolvedValueOnce(false);
    outside({ androidKey: 'studyapp://home' });
    await press('学习');
    expect(fail).toHaveBeenCalledWith('未安装学习，请先安装');
    expect(request).not.toHaveBeenCalled();
  });

  it.each([
    ['studyapp', 'studyapp://home', 1],
    ['studyapp', 'mail://', 0],
    ['', 'studyapp://home', 0],
  ])('gives points when it is the study app "%s" (%s)', async (scheme, androidKey, credits) => {
    settings.studyAppScheme = scheme;
    outside({ androidKey });
    await press('学习');
    // Takes the body out of the second argument of each request.
    const bodies = jest.mocked(request).mock.calls.map(([, { body }]) => body);
    // With 0 credits the expected list is empty, so this also proves that no request was sent.
    expect(bodies).toEqual(Array(credits).fill(expect.objectContaining({ remark: '学习强国', userId: 'u1' })));
    expect(clearMenuBadge).not.toHaveBeenCalled();
  });

  it('with a page of its own opens that beside the app', async () => {
    outside({ url: 'https://example.com/library', domainId: 'true' });
    await press('学习');
    await press('学习');
    // Two presses give one call, since the second falls within the guard's interval. Only the
    // address is handed over, as JSON text.
    expect(jest.mocked(host.RTModule.RNOpenWebview).mock.calls).toEqual([['{"url":"https://example.com/library"}']]);
    expect(openWithOtherApp).not.toHaveBeenCalled();
  });
});
