/*
 * Checks that choosing another organisation on the member list keeps a name typed but not yet
 * searched for.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { openPage } from '../../../../test/openPage';

test('the members of another organisation are asked for with what stands in the search box', async () => {
  const orgs = [{ id: 'org-1', orgName: '机关党总支' }];
  const people = { '/api/org/prev-user': { records: [], total: 0 } };
  const { calls, navigation, tell } = await openPage('DYMemberListPage', {}, people, { orgs });
  fireEvent.changeText(screen.getByPlaceholderText('请输入党员姓名'), '林');
  fireEvent.press(screen.getByText('按组织选择'));
  await tell('blur');
  // The picker never opens here: its callback is taken from the params of the last navigation and
  // called with a choice, between blur and focus.
  const [, { selectParty }] = navigation.navigate.mock.lastCall as any;
  await act(async () => selectParty({ id: 'org-2', name: '研发中心党总支' }));
  await tell('focus');
  expect(calls.at(-1)!.url).toContain(`searchValue=${encodeURIComponent('林')}&orgId=org-2`);
});
