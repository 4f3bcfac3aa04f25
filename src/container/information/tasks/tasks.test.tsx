/*
 * Tests the two functions that turn server records into rows, then the row itself with its tap and
 * its pin button. Requests, navigation and dialogs are replaced by mocks, so that the tests can
 * read what would have been sent, opened or asked. They all start from one running task and change
 * what matters to them.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Alert, type AlertButton } from 'react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { request } from '~/core/request/request';
import { ServerVersion } from '~/core/serverVersion';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import type { DailyTaskRecord } from './api';
import { DailyTaskCell } from './components/DailyTaskCell';
import { DailyTaskDataToModel, TodoListDataToModel, type DailyTask } from './dailyTask';

jest.mock('~/core/request/request', () => ({ request: jest.fn(async () => ({})) }));
const asked = jest.mocked(request);
/**
 * Stands for a new server unless a test says otherwise. `clearAllMocks` forgets calls but keeps
 * such answers, so this one holds from test to test.
 */
const isNew = jest.spyOn(ServerVersion, 'compatible_2_0_0').mockReturnValue(true);
const navigation = { navigate: jest.fn() } as unknown as jest.Mocked<PageNavigation>;

/**
 * Without a zone the text is read as local time, so the same clock time is expected back wherever
 * the tests run.
 */
const at = (time: string) => new Date(`2026-03-05T${time}:00`).getTime();
/**
 * `endAt` and `refEnd` differ so that the time shown tells which of them was read.
 */
const task: DailyTaskRecord = {
  id: 't1',
  refId: 'r1',
  name: '测试',
  type: 'EXAM',
  startAt: at('08:00'),
  endAt: at('09:00'),
  refEnd: at('10:00'),
  userStatus: 'PROCESSING',
};

const show = (data: DailyTask, refresh?: () => void) =>
  render(
    <PageContext.Provider value={navigation}>
      <DailyTaskCell data={data} refresh={refresh} />
    </PageContext.Provider>,
  );

beforeEach(() => jest.clearAllMocks());

// The third row still has an `endAt`, but a new server's task without `refEnd` must not fall back
// on it.
it.each([
  { newServer: true, more: {}, timeStr: '2026-03-05 08:00至2026-03-05 10:00' },
  { newServer: false, more: {}, timeStr: '2026-03-05 08:00至2026-03-05 09:00' },
  { newServer: true, more: { refEnd: undefined }, timeStr: '无时间限制' },
])('a task says when it is: $timeStr', ({ newServer, more, timeStr }) => {
  isNew.mockReturnValueOnce(newServer);
  const model = DailyTaskDataToModel({ ...task, ...more });
  expect(model).toMatchObject({ timeStr, flag: '进行中', title: '学习考试', link: 'StudyExamTransitionPage' });
});

// A missing status gives an empty flag, not an error.
it('a task of an unknown type has no page', () => {
  expect(DailyTaskDataToModel({ ...task, type: 'OTHER', userStatus: undefined })).toMatchObject({ flag: '' });
  expect(DailyTaskDataToModel({ ...task, type: 'OTHER' }).link).toBeUndefined();
});

// Now minus a minute has begun; 23 hours lie within the day that counts as soon; 48 hours lie
// beyond it and get no flag.
it.each([
  [-1, '已经开始'],
  [23 * 60, '即将开始'],
  [48 * 60, ''],
])('a reminder that starts in %d minutes reads "%s"', (minutes, flag) => {
  const todo = { ...task, startAt: Date.now() + minutes * 60_000 };
  expect(TodoListDataToModel(todo)).toMatchObject({ flag, address: '不限地点' });
});

// The type "XXXD" leads to the page of the learning summary. Toasts and navigation are both
// compared in full, so a tap must do exactly one of the two.
it.each([
  ['NOTSTART', '任务尚未开始'],
  ['NOTFINISHED', '任务已经结束'],
  ['OVER', '任务已完成'],
  ['PROCESSING', undefined],
] as const)('a learning summary that is %s', (userStatus, said) => {
  const info = jest.spyOn(Toast, 'info').mockImplementation(() => {});
  show(DailyTaskDataToModel({ ...task, type: 'XXXD', userStatus }));
  fireEvent.press(screen.getByText('测试'));
  expect(info.mock.calls).toEqual(said ? [[said]] : []);
  expect(navigation.navigate.mock.calls).toEqual(
    said ? [] : [['EditLearningSummary', { id: 'r1', title: '测试', showLike: true, showWatermark: true }]],
  );
});

it('pins beyond the limit only when the user says so', async () => {
  const refresh = jest.fn();
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  // Just the first request is refused; the forced one gets the mock's usual answer.
  asked.mockRejectedValueOnce(Object.assign(new Error('最多3条'), { res: { errorCode: 'max_limit_error' } }));
  show({ ...DailyTaskDataToModel(task), date: at('00:00') }, refresh);
  await act(async () => fireEvent.press(screen.getByLabelText('置顶')));
  // Nothing has changed on the server at this point, so the list must not be fetched again.
  expect(refresh).not.toHaveBeenCalled();
  const [title, message, buttons] = alert.mock.calls[0]!;
  expect([title, message]).toEqual(['是否继续？', '最多3条']);
  await act(async () => (buttons as AlertButton[]).find(({ text }) => text === '继续')!.onPress!());
  expect(refresh).toHaveBeenCalledTimes(1);
  // Both requests carry the row's own day, not the present time, and differ in `force` alone.
  expect(asked.mock.calls.map(([, { method, query }]) => [method, query])).toEqual([
    ['PUT', { taskId: 't1', time: at('00:00'), force: false }],
    ['PUT', { taskId: 't1', time: at('00:00'), force: true }],
  ]);
});

it('takes a pin back, and tells any other refusal: it may be gone already', async () => {
  const refresh = jest.fn();
  const fail = jest.spyOn(Toast, 'fail').mockImplementation(() => {});
  // An error without `res` is no matter of the limit: it is shown as a toast, with no question.
  asked.mockRejectedValueOnce(new Error('没有权限'));
  show({ ...DailyTaskDataToModel(task), top: true }, refresh);
  await act(async () => fireEvent.press(screen.getByLabelText('取消置顶')));
  // The task is pinned already, so the button deletes the pin.
  expect(asked.mock.calls[0]![1].method).toBe('DELETE');
  expect(fail).toHaveBeenCalledWith('没有权限');
  // The refresh comes in spite of the failure, so that a row which is out of date gets put right.
  expect(refresh).toHaveBeenCalledTimes(1);
});
