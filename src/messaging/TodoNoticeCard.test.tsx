import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Toast } from '../component/LGWidget/Toast';
import { WindowLayers } from '../component/LGWidget/Window';
import { changesSoFar, isChanged } from '../core/changes';
import type { PageNavigation } from '../navigation/navigation.types';
import { setTopPage } from '../navigation/topPage';
import { loadData, SAVE_NAV, SAVE_TOKEN } from '../store/actions';
import { store } from '../store/store';
import { PushManager } from './PushManager';
import { TodoNoticeCard } from './TodoNoticeCard';

/**
 * There are two ids: n1 is the notice itself, and a1 from the intro is the item that gets opened.
 */
const notice = {
  id: 'n1',
  topicCode: 'TOPIC_CODE_DYDH',
  intro: '{"id":"a1"}',
  title: '党员大会',
  content: '周五下午召开党员大会',
  createdAt: '2025-03-04 10:00',
};
const navigate = jest.fn();
const read = jest.spyOn(PushManager, 'openMessage').mockImplementation(() => {});

// The clock is faked before anything is rendered, so that the card's timers run on it. Hiding the
// toast clears what an earlier test may have left.
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  void store.dispatch(loadData(SAVE_TOKEN, 'secret'));
  void store.dispatch(loadData(SAVE_NAV, { navigate } as object));
  Toast.hide();
  render(<WindowLayers />);
});
afterEach(() => jest.useRealTimers());
const show = (changes: object = {}) => act(() => TodoNoticeCard.showNotice({ ...notice, ...changes }));
const card = () => screen.queryByTestId('todo-notice');

test('tells of a new to-do and opens it', () => {
  show();
  for (const text of ['新的待办', notice.title, notice.content, notice.createdAt]) screen.getByText(text);
  fireEvent.press(screen.getByText('查看详情'));
  expect(navigate).toHaveBeenCalledWith('ActivityTransitionPage', { title: '活动', id: 'a1' });
  expect(read).toHaveBeenCalledWith(notice);
  expect(card()).toBeNull();
});

describe('of something that is open already', () => {
  const replace = jest.fn();
  const lies = (routeName: string, params: object) =>
    act(() => setTopPage({ state: { key: 'top', routeName, params }, replace } as object as PageNavigation));
  // The top page is shared state; left in place, it would still lie there in the tests that
  // follow.
  afterEach(() => act(() => setTopPage()));

  // What counts is both the page and the item: a1 on its detail page is renewed or replaced, but
  // a2, or another page such as the leave page, gets the item opened on top. The exam's detail
  // page carries its id as `examId` within `fromItem`.
  test.each([
    ['V20ActivityDetail', { id: 'a1' }, {}, 'renewed'],
    ['V20ActivityDetail', { id: 'a2' }, {}, 'opened'],
    ['ActivityLeave', { id: 'a1' }, {}, 'opened'],
    ['StudyExamDetail', { fromItem: { examId: 'a1' } }, { topicCode: 'TOPIC_CODE_XXKS' }, 'replaced'],
    ['StudyExamPage', { fromItem: { id: 'a1' } }, { topicCode: 'TOPIC_CODE_XXKS' }, 'opened'],
    ['News', { id: 'a1', replaceType: 'notiDetail' }, { topicCode: 'TOPIC_CODE_DAILY_TZGG' }, 'replaced'],
    ['QuestionnaireExam', { id: 'a1' }, { topicCode: 'TOPIC_CODE_TPDC' }, 'opened'],
  ])('over %s with %j the item is %s', (routeName, params, changes, outcome) => {
    lies(routeName, params);
    // Taken before the press, so that only a change announced after it counts as a renewal.
    const before = changesSoFar();
    show(changes);
    fireEvent.press(screen.getByText('查看详情'));
    // The computed key overwrites one of the three zeros: exactly one of the outcomes may happen,
    // and the other two must not.
    expect({
      opened: navigate.mock.calls.length,
      replaced: replace.mock.calls.length,
      renewed: Number(isChanged('activity', before)),
    }).toEqual({ opened: 0, replaced: 0, renewed: 0, [outcome]: 1 });
    expect(read).toHaveBeenCalledTimes(1);
    expect(card()).toBeNull();
  });
});

// The card is still there at 5400 ms and gone at 5500. Neither dismissing it nor letting it lapse
// marks the notice as read.
test('goes when it was read, after five and a half seconds, and for any other toast', () => {
  show();
  fireEvent.press(screen.getByText('我知道了'));
  expect(card()).toBeNull();
  show();
  act(() => jest.advanceTimersByTime(5400));
  expect(card()).toBeTruthy();
  act(() => jest.advanceTimersByTime(100));
  expect(card()).toBeNull();
  show();
  act(() => Toast.fail('网络异常'));
  expect(card()).toBeNull();
  expect(navigate).not.toHaveBeenCalled();
  expect(read).not.toHaveBeenCalled();
});

// The newer notice takes the place of the one that was waiting. The card is up both 4500 and 7000
// ms after the success toast; the latter is 11000 ms after `show`, so its 5500 ms run from when it
// appears.
test('waits until a mask has gone, and until the word that follows it was read', () => {
  act(() => Toast.loading('正在上传'));
  show({ title: '更早的待办' });
  act(() => jest.advanceTimersByTime(1000));
  show();
  act(() => jest.advanceTimersByTime(4000));
  screen.getByText('正在上传');
  act(() => Toast.success('保存成功'));
  act(() => jest.advanceTimersByTime(2000));
  screen.getByText('保存成功');
  for (const _ of '12') {
    act(() => jest.advanceTimersByTime(2500));
    screen.getByText(notice.title);
  }
});

// The first two rows fail on the topic code, the others on an intro that yields no record and so
// no item to open.
test.each([
  ['a page that is no to-do', { topicCode: 'TOPIC_CODE_TASK' }],
  ['an unknown page', { topicCode: 'TOPIC_CODE_NEW' }],
  ['a damaged record', { intro: '{' }],
  ['no record', { intro: 'null' }],
])('shows nothing for %s', (_what, changes) => {
  show(changes);
  expect(card()).toBeNull();
});
