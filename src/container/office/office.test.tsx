import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { request, RequestError } from '~/core/request/request';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { openStep } from './documents/steps';
import GridProblemApprove from './grid/pages/GridProblemApprove';
import GridProblemDetail from './grid/pages/GridProblemDetail';
import IssuesDetail from './issues/pages/IssuesDetail';

jest.mock('~/core/request/request', () => ({
  ...jest.requireActual('~/core/request/request'),
  request: jest.fn(),
}));
const asked = jest.mocked(request);
const info = jest.spyOn(Toast, 'info');
const fail = jest.spyOn(Toast, 'fail');
const answer = (data: unknown) => asked.mockResolvedValue({ success: true, errorMsg: '', data } as any);
const navigation = {
  isOpen: () => true,
  navigate: jest.fn(),
  goBack: jest.fn(),
  addListener: () => () => {},
} as unknown as jest.Mocked<PageNavigation<any>>;
const open = async (page: ReactElement) => {
  render(<PageContext.Provider value={navigation}>{page}</PageContext.Provider>);
  await act(async () => {});
};
const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));
/** What the page that was opened last hands back. */
const opened = () => navigation.navigate.mock.lastCall![1] as any;

beforeEach(() => jest.clearAllMocks());

test.each([
  ['sign', '待签发', 'sign'],
  ['approve', '待审批', 'approve'],
  ['reject', '待签发', undefined],
  ['sign', '待审批', undefined],
  ['sign', '已签发', undefined],
])('a document at "%s" with "%s" waits for %s', (status, userStatus, step) =>
  expect(openStep({ status, userStatus })).toBe(step),
);

test.each([
  [{ disLogin: true, approvalLogin: true, status: 'APPROVAL' }, ['撤销议题', '通过议题']],
  [{ disLogin: true, status: 'APPROVAL' }, ['不同意', '同意']],
  [{ approvalLogin: true, status: 'AGREE' }, ['撤销议题', '通过议题', '取消议题']],
  [{ status: 'CANCEL' }, []],
])('an issue with %j offers %j', async (rights, names) => {
  answer({ title: '议题', ...rights });
  await open(<IssuesDetail navigation={navigation} params={{ id: '1' }} />);
  const all = ['不同意', '同意', '撤销议题', '通过议题', '取消议题'];
  expect(all.filter((name) => screen.queryByRole('button', { name }))).toEqual(names);
});

test('a refused decision leaves the text where it was written, and is sent as typed', async () => {
  answer({ title: '议题', approvalLogin: true, status: 'APPROVAL' });
  await open(<IssuesDetail navigation={navigation} params={{ id: '1' }} />);
  await press('撤销议题');
  expect(opened()).toMatchObject({ title: '撤销议题', maxLength: 30 });
  const page = { goBack: jest.fn() };
  asked.mockRejectedValueOnce(new RequestError('该议题已审批'));
  await act(() => opened().onPress(page, ' 再议 '));
  expect(fail).toHaveBeenCalledWith('该议题已审批');
  expect(page.goBack).not.toHaveBeenCalled();
  await act(() => opened().onPress(page, ' 再议 '));
  const body = { id: '1', conclusion: ' 再议 ', status: 'DISAGREE' };
  expect(asked).toHaveBeenCalledWith('/api/imIssue/approval', { method: 'PUT', body, changes: 'issue' });
  expect(page.goBack).toHaveBeenCalledTimes(1);
});

test.each([
  ['没有权限', { success: false, errorMsg: '没有权限' }, '没有权限', 0],
  ['200:网络环境异常', '<html></html>', '加载失败', 1], // a page that no server of ours wrote, such as a hotel's
])('a problem that could not be had for "%s" %j', async (message, res, text, tries) => {
  asked.mockRejectedValue(new RequestError(message, { res }));
  await open(<GridProblemDetail navigation={navigation} params={{ id: '1' }} />);
  screen.getByText(text);
  expect(screen.queryAllByText('点击重试')).toHaveLength(tries);
});

test('only a problem that nobody has dealt with yet shows no steps', async () => {
  const [done, waits] = [
    { id: '1', dealAt: 1, dealUserName: '林晓雨', status: 'REPORT' },
    { id: '2', dealUserName: '周启明' },
  ];
  answer({ status: 'REPORT', processList: [done, waits] });
  await open(<GridProblemDetail navigation={navigation} params={{ id: '1' }} />);
  screen.getByText('已上报至 周启明');
  expect(screen.queryByText('暂无数据')).toBeNull();
  answer({ status: 'PROCESS', processList: [waits] });
  await open(<GridProblemDetail navigation={navigation} params={{ id: '1' }} />);
  screen.getByText('暂无数据');
});

test('a problem is reported to the grid man above, who must exist', async () => {
  const parentGridMan = { id: 'above', userName: '周启明' };
  answer({ status: 'PROCESS', canSolve: true, parentGridMan });
  await open(<GridProblemDetail navigation={navigation} params={{ id: '1' }} />);
  await press('立即处理');
  const { onPress } = opened();
  const page = { goBack: jest.fn() };
  await act(async () => onPress(page, '好'.repeat(301), true));
  await act(async () => onPress(page, '', true));
  expect(info.mock.calls.flat()).toEqual(['处理意见不得超过300字符', '处理意见不能为空']);
  await act(async () => onPress(page, '请协调', true));
  const body = { problemId: '1', report: true, result: '请协调', gridManId: 'above' };
  expect(asked).toHaveBeenCalledWith('/api/problem/solve', { method: 'POST', body, changes: 'gridProblem' });

  await open(<GridProblemApprove navigation={navigation} params={{}} />);
  await act(async () => fireEvent(screen.getByLabelText('是否上报'), 'valueChange', true));
  expect(info).toHaveBeenLastCalledWith('上级网格员不可用或不存在');
  expect(screen.queryByText('上报给')).toBeNull();
});
