import { all, call, delay, put } from 'redux-saga/effects';
import { tellPasswordFailure } from '~/component/fields/checkPassword';
import { Toast } from '~/component/LGWidget/Toast';
import { getBaseConfig } from '~/core/environment';
import { ownStorage } from '~/core/ownStorage';
import type { LoginResult, UserProfile } from '~/core/profile';
import { changeStoredProfile, getSignedInUser, getStoredProfile, profileKey } from '~/core/profile';
import { failureText } from '~/core/request/failure';
import { flag } from '~/core/request/fields';
import { AppManager } from '~/life/AppManager';
import { socketStore } from '~/messaging/socketStore';
import { storage } from '~/platform/storage';
import * as appTypes from '~/store/actions';
import { loadAsync, loadData, type AsyncAction } from '~/store/actions';
import { latest, leading } from '~/store/tasks';
import { getMyself, login, loginByCode, loginByTicket, saveAvatar, uploadAvatar } from './api';
import { savePassword } from './settings/api';
import { untiePhone } from './settings/signOut';
import { mineTypes as types } from './types';

/** Makes a signed-in app of a successful reply; the app container then leaves the sign-in pages by itself. */
function* completeLogin(user: LoginResult): Generator<any, void, any> {
  yield call(storage.setItem, 'token', user.token);
  yield call(storage.setItem, 'userId', String(user.id)); // some servers have numbers, which the phone refuses
  yield call(storage.setItem, 'loginName', user.loginName ?? '');
  yield call(storage.setItem, 'userName', user.userName ?? '');
  if (user.avatar) yield call(storage.setItem, 'userAvatar', getBaseConfig() + user.avatar);
  yield put(loadData(types.GET_TOKEN_SUCCESS, user));
  yield put(loadData(appTypes.SAVE_TOKEN, user.token));
  yield put(loadAsync(types.GET_MY_MESSAGE));
  try {
    socketStore._bindChannel(user);
  } catch {
    // messages come later, the sign-in stands
  }
  AppManager.userLogin(user, false);
  if (flag(user.weakFlag)) Toast.success('登录成功，检测到您当前的登录密码为弱密码，请立即修改密码。', 5);
}

const signIn = (send: (param: any) => Promise<{ data: LoginResult | null }>, refused: string) =>
  function* run({ param, reject }: AsyncAction): Generator<any, void, any> {
    Toast.loading('正在登录...');
    try {
      const { data } = yield call(send, param);
      if (!data?.token) throw new Error('登录失败，请稍后重试');
      Toast.hide();
      yield call(completeLogin, data);
    } catch (error) {
      const text = failureText(error);
      Toast.hide();
      yield put(loadData(types.GET_TOKEN_FAIL));
      Toast.fail(text === '参数校验失败' ? refused : text);
      reject?.(error);
    }
  };

export const getToken = signIn(login, '用户名或密码错误');
export const codeLoginToken = signIn(loginByCode, '验证码错误');
export const getSSOToken = signIn(loginByTicket, '用户名或密码错误');

const patience = 5000;

/**
 * Shows the stored profile at once, then the server's. Where none is stored it is asked for until it is there: rights and
 * the organisation stand in it.
 */
export function* getMyMessage(): Generator<any, void, any> {
  const stored: UserProfile | undefined = yield call(() => getStoredProfile().catch(() => undefined));
  yield put(loadData(types.GET_MY_MESSAGE_SUCCESS, stored ?? (yield call(getSignedInUser))));
  for (;;) {
    try {
      const { data } = yield call(getMyself);
      if (!data?.id) throw new Error('No profile');
      ownStorage.save(profileKey, JSON.stringify(data));
      storage.save('userId', String(data.id));
      yield put(loadData(types.GET_MY_MESSAGE_SUCCESS, data));
      return;
    } catch {
      yield put(loadData(types.GET_MY_MESSAGE_FAIL));
    }
    if (stored) return;
    yield delay(patience);
  }
}

export function* changeAvater({ param }: AsyncAction): Generator<any, void, any> {
  try {
    const { data } = yield call(uploadAvatar, param.formData);
    yield call(saveAvatar, data.url);
    yield call(changeStoredProfile, { avatar: data.url });
    yield put(loadAsync(types.GET_MY_MESSAGE, {}));
    yield call(storage.setItem, 'userAvatar', data.url);
  } catch {
    yield put(loadData(types.CHANGE_AVATER_FAIL));
    Toast.fail('上传失败，请稍后重试');
  }
}

/** Runs until the user is signed out, who then signs in with the new password. */
export function* changePassword({ param }: AsyncAction): Generator<any, void, any> {
  try {
    const { data } = yield call(savePassword, param);
    yield put(loadData(types.CHANGE_PASSWORD_SUCCESS, data));
    Toast.success('修改密码成功', 1);
    void untiePhone();
    yield delay(2000);
    AppManager.userLogout();
  } catch (error) {
    yield put(loadData(types.CHANGE_PASSWORD_FAIL));
    tellPasswordFailure(error);
  }
}

export const sessionTasks = [
  function* root() {
    yield all([
      latest(types.GET_TOKEN, getToken),
      latest(types.GET_CODELOGIN, codeLoginToken),
      latest(types.GET_SSOLOGIN, getSSOToken),
      latest(types.GET_MY_MESSAGE, getMyMessage),
      latest(types.CHANGE_AVATER, changeAvater),
      leading(types.CHANGE_PASSWORD, changePassword),
    ]);
  },
];
