import { act, fireEvent, screen } from '@testing-library/react-native';
import { Crypto } from '~/core/crypto';
import { ownStorage } from '~/core/ownStorage';
import { profileKey } from '~/core/profile';
import { storage } from '~/platform/storage';
import { store } from '~/store/store';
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

test('a new member gets the login name that the sign-in page will send, and a number without blanks', async () => {
  jest.spyOn(Crypto, 'requirePublicKey').mockResolvedValue();
  jest.spyOn(Crypto, 'canEncryption').mockReturnValue(true);
  const given = { userName: '王小川', gender: '男', category: '正式党员', org: { id: 'b1', name: '城南党支部' } };
  const { calls } = await openPage('AddDYInformationPage', given);
  const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
  const save = () => act(async () => fireEvent.press(screen.getByText('保存')));
  type('登录密码', 'Pavona123');
  type('身份证', ' 110101 19900307 123X');
  type('登录名', ' ');
  await save();
  screen.getByText('请输入登录名');
  type('登录名', 'WangXC01 ');
  await save();
  expect(calls.at(-1)!.body).toMatchObject({ loginName: 'wangxc01', identity: '11010119900307123X' });
});

const given = { userName: '王小川', gender: '男', identity: '1', category: '正式党员', org: { id: 'b1', name: '一' } };

test.each([
  ['stays', undefined, '13800000002'],
  ['gives way to another one', '13800000003', '13800000003'],
])('a photo that the member has changed himself meanwhile stays, a number %s', async (_what, typed, cellphone) => {
  const params = { ...given, cellphone: '13800000001', isEdit: true, memberId: '1' };
  const now = { cellphone: '13800000002', member: { picture: '/new.jpg' } };
  const { calls } = await openPage('AddDYInformationPage', params, { '/api/member/1': now });
  if (typed) fireEvent.changeText(screen.getByLabelText('手机号'), typed);
  await act(async () => fireEvent.press(screen.getByText('保存')));
  expect(calls.at(-1)).toMatchObject({ method: 'PUT', body: { cellphone, picture: '/new.jpg' } });
});

test.each([
  ['his own record', 'me', 1, '王小川'],
  ["somebody else's", 'other', 0, '陈思远'],
])('who amends %s has his profile loaded again: %s, %d times', async (_whose, memberId, times, name) => {
  await storage.setItem('userId', 'me');
  await ownStorage.setItem(profileKey, JSON.stringify({ id: 'me', userName: '陈思远' }));
  const replies = { [`/api/member/${memberId}`]: { id: memberId } };
  const { calls } = await openPage('AddDYInformationPage', { ...given, isEdit: true, memberId }, replies);
  await act(async () => fireEvent.press(screen.getByText('保存')));
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(calls.filter(({ method }) => method === 'PUT')).toHaveLength(1);
  expect(calls.filter(({ url }) => url.startsWith('/api/user/myself'))).toHaveLength(times);
  expect(store.getState().myMes.userName).toBe(name); // though the server didn't answer with a profile
});
