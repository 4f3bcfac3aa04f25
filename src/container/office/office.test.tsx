/*
 * Opens office pages with prepared replies, keyed by url, and checks what is on the screen, what
 * was requested and where the page navigated. Pages that have a text written elsewhere are tested
 * without that other page: press makes them navigate, and write then plays the writing page by
 * calling the onPress they handed over. So write needs a navigation before it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { openPage, type OpenPage } from '../../../test/openPage';
import { openStep } from './documents/states';

const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));
/** What the page above hands back, with the handle of that page. */
async function write(below: OpenPage, ...written: unknown[]) {
  const above = { goBack: jest.fn() };
  // The params are the second argument of the latest navigate call.
  const { onPress } = below.navigation.navigate.mock.lastCall![1] as any;
  // Issues hand back one text, a grid problem a text and whether to report it, hence the open list
  // of arguments.
  await act(() => onPress(above, ...written));
  // True when the writing page was closed exactly once, which is how success shows.
  return above.goBack.mock.calls.length === 1;
}

// A step is open only when both values fit: "sign" with 待签发 gives sign, but with 待审批 gives
// undefined.
test.each([
  ['sign', '待签发', 'sign'],
  ['approve', '待审批', 'approve'],
  ['reject', '待签发', undefined],
  ['sign', '待审批', undefined],
  ['sign', '已签发', undefined],
])('a document at "%s" with "%s" waits for %s', (status, userStatus, step) =>
  expect(openStep({ status, userStatus })).toBe(step),
);

const details = '/api/imIssue/details';

// The first row has both flags and still expects only the approver's buttons; the third adds the
// cancelling one because its status is AGREE.
test.each([
  [{ disLogin: true, approvalLogin: true, status: 'APPROVAL' }, ['撤销议题', '通过议题']],
  [{ disLogin: true, status: 'APPROVAL' }, ['不同意', '同意']],
  [{ approvalLogin: true, status: 'AGREE' }, ['撤销议题', '通过议题', '取消议题']],
  [{ status: 'CANCEL' }, []],
])('an issue with %j offers %j', async (rights, names) => {
  await openPage('IssuesDetail', { id: '1' }, { [details]: { title: '议题', ...rights } });
  const all = ['不同意', '同意', '撤销议题', '通过议题', '取消议题'];
  // The order comes from the list above and not from the screen, so this checks which buttons
  // exist and not where they stand.
  expect(all.filter((name) => screen.queryByRole('button', { name }))).toEqual(names);
});

test.each([
  {
    name: '撤销议题',
    opened: { title: '撤销议题', maxLength: 30 },
    rights: { approvalLogin: true },
    call: { method: 'PUT', url: '/api/imIssue/approval' },
    body: { id: '1', conclusion: ' 再议 ', status: 'DISAGREE' },
  },
  {
    name: '不同意',
    opened: { title: '不同意议题' },
    rights: { disLogin: true },
    call: { method: 'POST', url: '/api/imIssue/disAdd' },
    body: { issueId: '1', discuss: ' 再议 ', result: 'DISAGREE' },
  },
])(
  '$name: refused, the text stays where it was written; back from there, what no longer holds has gone',
  async (one) => {
    // Carries no rights, so the same record serves later as the answer in which the button is
    // gone.
    const open = { title: '议题', status: 'APPROVAL' };
    const { url } = one.call;
    // The test changes this object while the page is open, and later requests must see the new
    // replies.
    const replies: Record<string, unknown> = {
      [details]: { ...open, ...one.rights },
      [url]: new Error('该议题已审批'),
    };
    const page = await openPage('IssuesDetail', { id: '1' }, replies);
    await press(one.name);
    expect(page.navigation.navigate).toHaveBeenCalledWith('ApprovePage', expect.objectContaining(one.opened));
    // Blur and focus stand for leaving to the writing page and coming back.
    await page.tell('blur');
    expect(await write(page, ' 再议 ')).toBe(false);
    screen.getByText('该议题已审批');
    // The refused request is still the last one, so nothing was read again while the page was out
    // of focus. The spaces around the text are sent as written.
    expect(page.calls.at(-1)).toEqual({ ...one.call, body: one.body });
    replies[details] = open;
    await page.tell('focus');
    await page.settled();
    expect(screen.queryByText(one.name)).toBeNull();

    replies[url] = null;
    // The onPress from the earlier press is used once more, now with a reply that is no error.
    expect(await write(page, '再议')).toBe(true);
  },
);

// The last column counts the retry buttons: a refusal offers none, an unreadable answer offers
// one.
test.each([
  ['what the server refuses', new Error('没有权限'), '没有权限', 0],
  ['a page that no server of ours wrote, such as a hotel’s', '<html></html>', '加载失败', 1],
])('a problem in whose place comes %s', async (_what, reply, text, tries) => {
  await openPage('GridProblemDetail', { id: '1' }, { '/api/problem/info': reply });
  screen.getByText(text);
  expect(screen.queryAllByText('点击重试')).toHaveLength(tries);
});

test('only a problem that nobody has dealt with yet shows no steps', async () => {
  // Only the first step has a dealAt; the second names the person who is to act next.
  const [done, waits] = [
    { id: '1', dealAt: 1, dealUserName: '林晓雨', status: 'REPORT' },
    { id: '2', dealUserName: '周启明' },
  ];
  const show = (data: object) => openPage('GridProblemDetail', { id: '1' }, { '/api/problem/info': data });
  await show({ status: 'REPORT', processList: [done, waits] });
  // The report is done by the first person, but the name shown is that of the waiting step.
  screen.getByText('已上报至 周启明');
  expect(screen.queryByText('暂无数据')).toBeNull();
  await show({ status: 'PROCESS', processList: [waits] });
  screen.getByText('暂无数据');
});

test('a problem is reported to the grid man above, who must exist', async () => {
  const parentGridMan = { id: 'above', userName: '周启明' };
  const problem = { status: 'PROCESS', canSolve: true, parentGridMan };
  const page = await openPage('GridProblemDetail', { id: '1' }, { '/api/problem/info': problem });
  await press('立即处理');
  // One character over the limit of 300.
  await write(page, '好'.repeat(301), true);
  screen.getByText('处理意见不得超过300字符');
  await write(page, '', true);
  screen.getByText('处理意见不能为空');
  expect(await write(page, '请协调', true)).toBe(true);
  // The receiver is the id of parentGridMan, and the problem's id is the one the page was opened
  // with.
  const body = { problemId: '1', report: true, result: '请协调', gridManId: 'above' };
  expect(page.calls.at(-1)).toEqual({ method: 'POST', url: '/api/problem/solve', body });

  // Opened without params there is no grid man above, so switching the report on brings the
  // message and no receiver.
  await openPage('GridProblemApprove', {});
  await act(async () => fireEvent(screen.getByLabelText('是否上报'), 'valueChange', true));
  screen.getByText('上级网格员不可用或不存在');
  expect(screen.queryByText('上报给')).toBeNull();
});
