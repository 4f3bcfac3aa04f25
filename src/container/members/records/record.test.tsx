import { act, fireEvent, screen } from '@testing-library/react-native';
import { openPage, type Replies } from '../../../../test/openPage';

test('who amends a record begins with what stands in it now, not with what the page has shown', async () => {
  const member = (workplace: string) => ({ id: '1', userName: '林晓雨', workplace, member: { tag: 'a' } });
  const replies: Replies = {
    '/api/dictionary/list': { tag: [{ codeId: 'a', codeName: '在职党员' }] },
    '/api/member/1': member('城南供电所'),
  };
  const secretary = { orgs: [{ branch: true }], roles: [{ id: 'group' }] } as object;
  const { navigation } = await openPage('DYInfoShowPage', { id: '1' }, replies, secretary);
  screen.getByText('城南供电所');
  replies['/api/member/1'] = member('城北供电所');
  await act(async () => fireEvent.press(screen.getByText(/编辑/)));
  const amended = { workplace: '城北供电所', dyType: { id: 'a', name: '在职党员' } };
  expect(navigation.navigate).toHaveBeenCalledWith('AddDYInformationPage', expect.objectContaining(amended));
});
