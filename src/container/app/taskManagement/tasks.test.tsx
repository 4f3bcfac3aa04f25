/*
 * Tests the task pages and a few of their helpers. Pages are opened by openPage with replies
 * listed by path; a reply is a plain value, or a function such as `lostReply` for a request that
 * fails. Several tests write to their `replies` object after the page has opened, so that the next
 * request to the same path meets a different answer.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { beginChange } from '~/core/changes';
import { mediaPicker } from '~/platform/mediaPicker';
import { lostReply, openPage } from '../../../../test/openPage';
import { getTask, type TaskRecord } from './api';
import { TaskHead } from './components/TaskHead';
import { shownValue } from './formValues';

/**
 * The smallest form that can be saved: one field, whose label the test uses to find its input.
 */
const form = { taskId: 'task-1', tableTemplate: [{ name: '走访对象', type: 'shortText' }] };
const openForm = (replies: Record<string, unknown>) =>
  openPage('TaskTemplateDetail', { ...form, selfData: true, templateEditable: true }, replies);

// Both presses fall into one `act`, so the second comes while the first save is still under way.
test('both buttons of a form pressed at once write one row', async () => {
  const page = await openForm({ '/api/task/v2/tab/': 'row-1' });
  fireEvent.changeText(screen.getByLabelText('走访对象'), '王师傅');
  await act(async () => {
    fireEvent.press(screen.getByText('保存'));
    fireEvent.press(screen.getByText('保存并继续添加'));
  });
  // The whole list of calls is compared, so a second write would fail the test. The field's value
  // is expected under 'key0', by its place; 修改 on the screen shows that 保存 was the press that
  // counted.
  const body = { taskId: 'task-1', tableResult: { key0: '王师傅' } };
  expect(page.calls).toEqual([{ method: 'POST', url: '/api/task/v2/tab/', body }]);
  screen.getByText('修改');
});

// On an older server the participant reads his own status while the task is being handled, and the
// task's status otherwise. On a newer one his own status stays even after a recall.
test.each([
  [false, 'recall', '已撤回'],
  [false, 'handling', '未处理'],
  [false, 'cancel', '已取消'],
  [false, 'finished', '已结束'],
  [true, 'recall', '未处理'],
])('a participant (newer server: %s) of a task at "%s" reads %s', (isNew, status, text) => {
  // Carries the few fields that matter here, hence the detour through `unknown`.
  const record = { status, userStatus: 'unhandled', isInvolved: true, taskLabels: [] } as unknown as TaskRecord;
  render(<TaskHead record={record} isNew={isNew} />);
  screen.getByText(text);
});

// The page is opened without an id, and the server answers with an empty list of types.
test('where there are no types of tasks yet, choosing one says so', async () => {
  await openPage('V20TaskManagementDetail', {}, { '/api/task/v2/type': [] });
  await act(async () => fireEvent.press(screen.getByText('任务类型')));
  screen.getByText('暂无可选内容');
  expect(screen.queryByLabelText('关闭')).toBeNull();
});

test('a date of a form is read as one', () => {
  // Months count from 0, so 4 is May. The time is built in the local zone, which keeps the
  // expected text independent of where the test runs; it is passed as a string, as the form's
  // values are.
  const time = new Date(2026, 4, 1, 9, 30).getTime();
  expect(shownValue({ name: '日期', type: 'date' }, String(time))).toBe('2026-05-01 09:30');
  expect(shownValue({ name: '金额', type: 'number' }, '300')).toBe('300');
});

test("a search that failed is tried again at the keyboard's own key", async () => {
  const replies: Record<string, unknown> = { '/api/task/taskTemplate': lostReply };
  await openPage('TaskSelectTemplate', {}, replies);
  const field = screen.getByPlaceholderText('请输入...');
  fireEvent.changeText(field, '走访');
  await screen.findByText('点击重试');
  // Changed after the failure has been shown, so the answer can come from a new request alone.
  replies['/api/task/taskTemplate'] = { records: [{ id: '1', tableName: '走访登记表' }], total: 1 };
  // The text is the same as before: the key itself has to start the search, not a change of the
  // text.
  fireEvent(field, 'submitEditing', { nativeEvent: { text: '走访' } });
  await screen.findByText('走访登记表');
});

// The reply is held back on purpose, to look at the page between the return to it and the arrival
// of the new record.
test('after an evaluation nobody is offered another one before the task has come anew', async () => {
  const task = { name: '整理图书角', status: 'finished', createdBy: 'me' };
  const path = '/api/task/v2/task-1';
  const replies: Record<string, unknown> = { [path]: task };
  const page = await openPage('V20TaskManagementDetail', { id: 'task-1' }, replies);
  screen.getByText('评价');
  // Replaced by the promise's `resolve` once the page asks for the task; calling it lets the reply
  // through.
  let arrive = (_task: object) => {};
  replies[path] = () => new Promise((resolve) => (arrive = resolve));
  // The order plays an evaluation made on another page: this one is left, the task changes
  // meanwhile, and then it is entered again.
  await page.tell('blur');
  beginChange('task')();
  await page.tell('focus');
  // The new record is still on its way, and the old one, which has no grade, must not bring the
  // button back.
  expect(screen.queryByText('评价')).toBeNull();
  await act(async () => arrive({ ...task, auditCode: 'A', auditMark: '很好' }));
  await page.settled();
  expect(screen.queryByText('评价')).toBeNull();
});

test.each([
  ['TaskManagementUploadFile', { taskId: 'task-1' }, () => screen.getByText('添加')],
  ['ModalUploadFilePage', {}, () => screen.getByLabelText('添加附件')],
] as const)('%s asks before files are lost that were picked, and only then', async (name, params, button) => {
  const file = { path: 'file:///tmp/1.jpg', name: '1.jpg', width: 4, height: 3, mime: 'image/jpeg', size: 9 };
  jest.spyOn(mediaPicker, 'open').mockResolvedValue([file]);
  const page = await openPage(name, params, { '/api/task/v2/atta/task-1': { records: [], total: 0 } });
  // Plays the event that comes before a page is removed. A page that wants to ask holds the
  // removal up, so a call of `preventDefault` counts as the question.
  const asks = async () => {
    const event = { preventDefault: jest.fn(), data: { action: { type: 'GO_BACK' } } };
    await page.tell('beforeRemove', event);
    return event.preventDefault.mock.calls.length > 0;
  };
  await act(() => new Promise((resolve) => setTimeout(resolve, 600))); // the tiles are drawn
  // Nothing has been picked yet, so leaving is free; after the picking below, the same event has
  // to be stopped.
  expect(await asks()).toBe(false);
  await act(async () => fireEvent.press(button()));
  await page.settled();
  expect(await asks()).toBe(true);
});

// The server takes the registration in but its answer gets lost, so the page has to find out that
// the file is there and must not report a failure.
test('a file whose registration was not answered is attached once', async () => {
  const file = { path: 'file:///tmp/1.jpg', name: '1.jpg', width: 4, height: 3, mime: 'image/jpeg', size: 9 };
  jest.spyOn(mediaPicker, 'open').mockResolvedValue([file]);
  // Also the array that the task's list of attachments answers with, so what the registration
  // pushes is found by a later look at that list.
  const records: object[] = [];
  const page = await openPage(
    'TaskManagementUploadFile',
    { taskId: 'task-1' },
    {
      '/api/task/v2/atta/task-1': { records, total: 1 },
      '/api/storage/record': { url: '/storage/1.jpg' },
      '/api/task/v2/atta': ({ body }: { body: object }) => {
        // Recorded first and then left unanswered: the order makes this a lost reply and not a
        // refused request.
        records.push({ ...body, id: 'file-1' });
        return lostReply();
      },
    },
  );
  await act(async () => fireEvent.press(screen.getByText('添加')));
  await page.settled();
  await act(async () => fireEvent.press(screen.getByText('上传')));
  await page.settled();
  // Success is reported in spite of the lost answer, and the strip with its 上传 button is gone.
  screen.getByText('保存成功');
  expect(screen.queryByText('上传')).toBeNull();
});

test('a form keeps fields that are alike, each in its place', async () => {
  const [phone, date] = [
    { name: '联系电话', type: 'number' },
    { name: '日期', type: 'date' },
  ];
  // The same phone field stands there twice and all three share one key, so neither name nor key
  // can tell them apart; the order has to.
  const tableTemplate = [phone, phone, date].map((field) => ({ ...field, key: 'k' }));
  const task = { name: '走访', status: 'handling', tableTemplate };
  await openForm({ '/api/task/v2/task-1': task });
  expect((await getTask('task-1')).tableTemplate).toEqual(tableTemplate);
});

// The page opens with member 1. Pressing 修改人员 has to ask the server again, because the record on
// the screen may be out of date.
test('whom others have added to a task since it was opened is among its participants when these are changed', async () => {
  const path = '/api/task/v2/task-1';
  const task = { name: '整理图书角', status: 'handling', createdBy: 'me', showInvolved: true };
  const replies: Record<string, unknown> = { [path]: { ...task, userSelect: { members: ['1'] } } };
  const { navigation, settled } = await openPage('V20TaskManagementDetail', { id: 'task-1' }, replies);
  const change = async () => {
    await act(async () => fireEvent.press(screen.getByText('修改人员')));
    await settled();
  };
  // With no answer the page must stay where it is, as going on with the members it knows could
  // drop those added since.
  replies[path] = lostReply;
  await change();
  expect(navigation.navigate).not.toHaveBeenCalled();
  replies[path] = { ...task, userSelect: { members: ['1', '2'] } };
  await change();
  // Both members are handed over, although the page was opened when there was one.
  expect(navigation.navigate.mock.lastCall).toMatchObject(['V20TMPersonSelect', { users: [{ id: '1' }, { id: '2' }] }]);
});
