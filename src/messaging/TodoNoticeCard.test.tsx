import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Toast } from '../component/LGWidget/Toast';
import { WindowLayers } from '../component/LGWidget/Window';
import { loadData, SAVE_NAV, SAVE_TOKEN } from '../store/actions';
import { store } from '../store/store';
import { PushManager } from './PushManager';
import { TodoNoticeCard } from './TodoNoticeCard';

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

test.each([
  ['a page that is no to-do', { topicCode: 'TOPIC_CODE_TASK' }],
  ['an unknown page', { topicCode: 'TOPIC_CODE_NEW' }],
  ['a damaged record', { intro: '{' }],
  ['no record', { intro: 'null' }],
])('shows nothing for %s', (_what, changes) => {
  show(changes);
  expect(card()).toBeNull();
});
