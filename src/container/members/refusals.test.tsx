import { act, fireEvent, screen } from '@testing-library/react-native';
import { openPage, type Replies } from '../../../test/openPage';

const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));

test('a letter that somebody else has dealt with shows the answer; nothing lies over the page meanwhile', async () => {
  const details = '/api/smMail/details/l';
  const replies: Replies = {
    '/api/smMailType/list': [],
    [details]: { title: '路灯', status: 'pending' },
    '/api/smMail/deal/l': new Error('该信件已处理'),
  };
  const page = await openPage('EditLetterPage', { id: 'l' }, replies);
  fireEvent.changeText(screen.getByLabelText('处理意见'), '已报修');
  replies[details] = { title: '路灯', status: 'answer', solveContent: '明日修复' };
  await press('确定');
  await page.settled();
  screen.getByText('该信件已处理');
  screen.getByText('明日修复');
  expect(screen.queryByText('确定')).toBeNull();
  const preventDefault = jest.fn();
  await page.tell('beforeRemove', { data: { action: { type: 'GO_BACK' } }, preventDefault });
  expect(preventDefault).not.toHaveBeenCalled(); // nothing is left that could be saved
});

test.each([
  ['decided on by somebody else', [], 0],
  ['refused for another reason', [{ taskId: 't' }], 1],
])('a transfer that was %s: whether it can still be agreed to', async (_why, records, buttons) => {
  const replies = {
    '/api/member/transfer/t/apply': new Error('不能审批该申请'),
    '/api/member/transfer': { records, total: records.length },
  };
  const page = await openPage('OrgTransferDetails', { data: { taskId: 't' } }, replies);
  fireEvent.changeText(screen.getByPlaceholderText(/^请填写审批意见/), '同意转入');
  await press('同意');
  await page.settled();
  screen.getByText('不能审批该申请');
  expect(screen.queryAllByText('同意')).toHaveLength(buttons);
});

test('who has applied to join already is shown so, in place of the form', async () => {
  const status = '/api/premember/v2/getDmMainStatus';
  const replies: Replies = { [status]: 'NORMAL', '/api/premember/v2/activist/apply': new Error('您已提交申请') };
  const known = { cellphone: '13800000000', ethnicity: '汉族', address: '望江路', degree: '1', degreeChar: '本科' };
  const page = await openPage('JoinParty', {}, replies, known);
  await act(async () => fireEvent.press(screen.getByRole('button', { name: '申请入党' })));
  await press('申请支部');
  const { onSelect } = page.navigation.navigate.mock.lastCall![1] as any;
  await act(async () => onSelect({ id: 'b', name: '一支部' }));
  replies[status] = 'INFLOW';
  await press('提交申请');
  await page.settled();
  expect(screen.queryByText('提交申请')).toBeNull();
  screen.getByRole('button', { name: '您已提交申请' });
});

test('who has left the party map before it came is not kept waiting on the next page', async () => {
  let answer = (_setting: object[]) => {};
  const replies: Replies = {
    '/api/setting/bykey': () => new Promise((resolve) => (answer = resolve)),
    '/api/party/map': () => new Promise(() => {}),
  };
  const page = await openPage('MapMainPage', {}, replies);
  page.navigation.goBack();
  await act(async () => answer([{ value: '{"show":true}' }]));
  await page.settled();
  expect(screen.queryByText(/^地图正在布局/)).toBeNull();
});
