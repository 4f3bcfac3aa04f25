/*
 * Two tests of the numbers on the warning cards, run with canned replies for a user who is a
 * member and also manages organisations. Each sees a 7, moves to an organisation whose request
 * fails, and expects the 7 to be gone.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { openPage, type Replies } from '../../../../test/openPage';

const manager = {
  type: 'MEMBER',
  paths: ['warningOrgManage'],
  orgId: 'own',
  orgName: '集团党委',
  orgs: [{ tag: 'committee' }],
} as object;
const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));
const pass = (milliseconds: number) => act(() => new Promise((resolve) => setTimeout(resolve, milliseconds)));

test('the number of members is that of the organisation chosen, or none', async () => {
  // Replaced once the address without a query is asked for; from then on the test decides when
  // that answer arrives.
  let count = (_reply: object) => {};
  const of = (id: string) => `/api/warn/org/${id}/users/statistics`;
  const replies: Replies = {
    [of('own')]: ({ url }: { url: string }) =>
      url.includes('?') ? { records: [], total: 7 } : new Promise((resolve) => (count = resolve)),
    [of('below')]: new Error('网络连接失败!'),
  };
  const { navigation } = await openPage('MemberWarningList', {}, replies, manager);
  await pass(900);
  screen.getByText('7');
  await press('组织内党员预警');
  await press('集团党委');
  // The selection page is not drawn here: the test takes the callback from the last navigation and
  // makes the choice itself.
  const [, params] = navigation.navigate.mock.lastCall as [string, any];
  await act(async () => params.selectParty({ id: 'own', name: '集团党委' }));
  screen.getByText('7');
  await act(async () => params.selectParty({ id: 'below', name: '财务部党支部' }));
  // The answer for "own" arrives after "below" was chosen, and must not bring the 7 back.
  await act(async () => count({ total: 7 }));
  await pass(900);
  expect(screen.queryByText('7')).toBeNull();
});

test('the number of warnings below is that of the organisation shown, or none', async () => {
  // The 7 looked for is the sum of both counts, 3 + 4.
  const below = { id: 'below', name: '财务部党总支', hasNext: true, warnCount: 3, alertCount: 4 };
  const replies: Replies = {
    '/api/warn/org/own/statistics': [below],
    '/api/warn/org/below/statistics': new Error('网络连接失败!'),
  };
  await openPage('PartyWarningList', {}, replies, manager);
  screen.getByText('7');
  await press('下级组织');
  await press('财务部党总支');
  expect(screen.queryByText('7')).toBeNull();
  await act(async () => fireEvent.press(screen.getAllByText('集团党委').at(-1)!));
  screen.getByText('7');
});
