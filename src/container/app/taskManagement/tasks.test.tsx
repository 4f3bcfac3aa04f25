import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { request } from '~/core/request/request';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import type { TaskRecord } from './api';
import { TaskHead } from './components/TaskHead';
import { shownValue } from './formValues';
import TaskSelectTemplate from './pages/TaskSelectTemplate';
import TaskTemplateDetail from './pages/TaskTemplateDetail';

jest.mock('~/core/request/request', () => ({
  ...jest.requireActual('~/core/request/request'),
  request: jest.fn(),
}));
const asked = jest.mocked(request);
const navigation = {
  isOpen: () => true,
  isFocused: () => true,
  replace: jest.fn(),
  addListener: () => () => {},
} as unknown as jest.Mocked<PageNavigation<any>>;

test('both buttons of a form pressed at once write one row', async () => {
  asked.mockResolvedValue({ success: true, errorMsg: '', data: 'row-1' } as any);
  const params = {
    taskId: 'task-1',
    tableTemplate: [{ name: '走访对象', type: 'shortText' }],
    selfData: true,
    templateEditable: true,
  };
  render(
    <PageContext.Provider value={navigation}>
      <TaskTemplateDetail navigation={navigation} params={params} />
    </PageContext.Provider>,
  );
  fireEvent.changeText(screen.getByLabelText('走访对象'), '王师傅');
  await act(async () => {
    fireEvent.press(screen.getByText('保存'));
    fireEvent.press(screen.getByText('保存并继续添加'));
  });
  const body = { taskId: 'task-1', tableResult: { key0: '王师傅' } };
  expect(asked.mock.calls).toEqual([['/api/task/v2/tab/', { method: 'POST', body, changes: 'task' }]]);
  screen.getByText('修改');
});

test.each([
  [false, 'recall', '已撤回'],
  [false, 'handling', '未处理'],
  [true, 'recall', '未处理'],
])('a participant (newer server: %s) of a task at "%s" reads %s', (isNew, status, text) => {
  const record = { status, userStatus: 'unhandled', isInvolved: true, taskLabels: [] } as unknown as TaskRecord;
  render(<TaskHead record={record} isNew={isNew} />);
  screen.getByText(text);
});

test('a date of a form is read as one', () => {
  const time = new Date(2026, 4, 1, 9, 30).getTime();
  expect(shownValue({ name: '日期', type: 'date' }, String(time))).toBe('2026-05-01 09:30');
  expect(shownValue({ name: '金额', type: 'number' }, '300')).toBe('300');
});

test("a search that failed is tried again at the keyboard's own key", async () => {
  asked.mockRejectedValue(new Error('网络连接失败!'));
  render(
    <PageContext.Provider value={navigation}>
      <TaskSelectTemplate navigation={navigation} params={{}} />
    </PageContext.Provider>,
  );
  const field = screen.getByPlaceholderText('请输入...');
  fireEvent.changeText(field, '走访');
  await screen.findByText('点击重试');
  const records = [{ id: '1', tableName: '走访登记表' }];
  asked.mockResolvedValue({ success: true, errorMsg: '', data: { records, total: 1 } } as any);
  fireEvent(field, 'submitEditing', { nativeEvent: { text: '走访' } });
  await screen.findByText('走访登记表');
});
