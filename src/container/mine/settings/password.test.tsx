import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { checkPassword } from '~/component/fields/checkPassword';
import { Toast } from '~/component/LGWidget/Toast';
import { Crypto } from '~/core/crypto';
import { RequestError } from '~/core/request/failure';
import { AppManager } from '~/life/AppManager';
import { store } from '~/store/store';
import { startSession } from '../session';
import { savePassword } from './api';
import ChangePassword from './pages/ChangePassword';

startSession();

jest.mock('./api');
const send = jest.mocked(savePassword);
const fail = jest.spyOn(Toast, 'fail');
const signOut = jest.spyOn(AppManager, 'userLogout').mockImplementation(() => {});
const requireKey = jest.spyOn(Crypto, 'requirePublicKey').mockResolvedValue();
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

const marks = '·！＃￥（）—：× ÷＋＝§；“”‘’～、，|《》。？【】[]';
const characters = '密码由字母、数字、英文符号组成';
test.each([
  ['', '', '新密码不能为空'],
  ['中', 'x', '两次密码不一致'],
  ['Abc123', '', '两次密码不一致'],
  ['中文', '中文', characters],
  ['Abc12', 'Abc12', '新密码长度必须为6-20位'],
  ['a'.repeat(21), 'a'.repeat(21), '新密码长度必须为6-20位'],
  ...[...marks].map((mark) => [`Abc123${mark}`, `Abc123${mark}`, characters]),
])('the new password "%s", "%s" is refused: %s', (password, confirmation, message) => {
  expect(checkPassword(password, confirmation)).toBe(false);
  expect(fail).toHaveBeenCalledWith(message);
});
test.each(['Abc123', 'a'.repeat(20), '!"#$%&\'()*+,-./:;<', '=>?@\\^_`{}~', 'éèüöäß'])('"%s" will do', (password) => {
  expect(checkPassword(password, password)).toBe(true);
});

describe('the page', () => {
  const open = () =>
    render(
      <Provider store={store}>
        <ChangePassword />
      </Provider>,
    );
  const press = () => act(async () => fireEvent.press(screen.getByText('保存')));
  const type = (...texts: string[]) =>
    ['填写原密码', '填写新密码', '再次填写确认'].forEach((field, place) =>
      fireEvent.changeText(screen.getByPlaceholderText(field), texts[place]!),
    );

  test('changes it once, however often the button is pressed, and then signs the user out', async () => {
    open();
    await press();
    expect(fail).toHaveBeenLastCalledWith('原密码不能为空');
    type(' old ', 'Abc123', 'Abc123');
    send.mockRejectedValueOnce(new Error('原密码错误'));
    await press();
    expect(fail).toHaveBeenLastCalledWith('原密码错误');
    send.mockRejectedValueOnce(Object.assign(new RequestError('网络连接失败!'), { isUnclear: true }));
    await press();
    expect(fail).toHaveBeenLastCalledWith('没有收到回复，新密码可能已经生效');

    let answer = () => {};
    send.mockReturnValueOnce(new Promise((resolve) => (answer = () => resolve({ success: true, data: null }))));
    await press();
    await press();
    await act(async () => answer());
    await press();
    expect(send).toHaveBeenCalledTimes(3);
    expect(send).toHaveBeenLastCalledWith({ newPassword: 'Abc123', oldPassword: ' old ' });
    expect(signOut).not.toHaveBeenCalled();
    await act(async () => jest.advanceTimersByTime(2000));
    expect(signOut).toHaveBeenCalledTimes(1);
  });

  test('sends nothing when it can not tell whether the server has a key', async () => {
    open();
    type('old', 'Abc123', 'Abc123');
    requireKey.mockRejectedValueOnce(new Error('网络连接失败!'));
    await press();
    expect(fail).toHaveBeenLastCalledWith('网络连接失败!');
    expect(send).not.toHaveBeenCalled();
  });
});
