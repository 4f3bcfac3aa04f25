/*
 * Registers the routes that change an account: its password, sign-in by SMS code, the bound phone
 * and the picture. A forgotten password takes three calls in order: the POST sends a code, the GET
 * trades it for a security code kept in resets, and the PUT spends that on the new password. Both
 * ways to a new password end in setPassword, so the same strength rules hold for both. Pending SMS
 * codes are kept by sendCode and redeemCode under their purpose, so a code sent for one purpose
 * can't be redeemed for another.
 */
import type { LoginResult } from '../../src/core/profile';
import { people, type Person } from '../core/people';
import { find, need, Refusal, since, type Routes } from '../core/routes';
import { minute, seed, type World } from '../core/world';
import { readPassword, signedIn } from './login';
import { redeemCode, sendCode } from './smsCodes';

/** Who may set a new password, by the security code that a right SMS code earned. */
const resets = seed('passwordResets', () => new Map<string, { userId: string; expires: number }>());

/**
 * Covers the fourth to seventh digits: 13812345678 becomes 138****5678. A text that doesn't begin
 * with seven digits comes back unchanged.
 */
const masked = (cellphone: string) => cellphone.replace(/^(\d{3})\d{4}/, '$1****');

/**
 * Checks the unlocked text, not the one that was sent. All checks come before the write, so a
 * refusal leaves the old password in place.
 */
function setPassword(world: World, user: Person, sent: string): void {
  const password = readPassword(world, sent);
  // All four must hold: Abc123 passes, abc123 lacks a capital and Ab123 is one character short.
  // Other signs are allowed but don't count towards any rule except the length.
  const strong = [/^.{6,20}$/, /\d/, /[a-z]/, /[A-Z]/].every((rule) => rule.test(password));
  if (!strong) throw new Refusal('密码强度不足：须为6-20位，并同时包含数字、大写字母和小写字母');
  if (user.password === password) throw new Refusal('新密码不能与原密码相同');
  user.password = password;
}

/**
 * Throws instead of returning undefined, so both SMS routes below can use the result unchecked.
 */
function userNamed(world: World, loginName: string): Person {
  const user = people(world).all.find((person) => person.loginName === loginName);
  if (!user) throw new Refusal('登录名不存在');
  return user;
}

function passwords({ post, open }: Routes): void {
  post('/api/user/password', ({ world, user, body }) => {
    const { newPassword, oldPassword } = need(body, 'newPassword', 'oldPassword');
    if (readPassword(world, oldPassword) !== user.password) throw new Refusal('原密码错误');
    setPassword(world, user, newPassword);
  });

  // Forgotten: a code to the phone on record, a security code for it, a new password.
  open.post<string>('/api/user/sms/:loginName', ({ world, param }) =>
    masked(sendCode(world, 'newPassword', userNamed(world, param('loginName'))).cellphone),
  );
  open.get<string>('/api/user/sms/:loginName', ({ world, param, query }) => {
    // This flow gave the app no uuid, only the masked phone number, so the pending code is looked
    // up by user and purpose.
    const { id: userId } = userNamed(world, param('loginName'));
    redeemCode(world, 'newPassword', { userId }, query('code'));
    const securityCode = crypto.randomUUID();
    resets(world).set(securityCode, { userId, expires: Date.now() + 10 * minute });
    return securityCode;
  });
  open.put('/api/user/sms/:securityCode', ({ world, param, query }) => {
    const reset = resets(world).get(param('securityCode'));
    // An unknown security code and one older than ten minutes get the same answer.
    if (!reset || reset.expires < Date.now()) throw new Refusal('操作已超时，请重新获取验证码');
    setPassword(world, find(people(world).all, reset.userId), query('password'));
    // Deleted only once setPassword has gone through: a password refused as too weak leaves the
    // security code usable for another try until it expires.
    resets(world).delete(param('securityCode'));
  });
}

function signInByCode({ open }: Routes): void {
  open.post<string>('/api/auth/sms/code', ({ world, query }) => {
    since(world, '2.0.0');
    const user = people(world).all.find(({ cellphone }) => cellphone === query('cellPhone'));
    if (!user) throw new Refusal('该手机号未登记，请联系管理员');
    // The app gets the uuid, not the code. It must send both back, as the login route finds the
    // pending code by uuid.
    return sendCode(world, 'signIn', user).uuid;
  });
  open.post<LoginResult>('/api/auth/sms/login', ({ world, body }) => {
    since(world, '2.0.0');
    try {
      return signedIn(world, redeemCode(world, 'signIn', { uuid: body.uuid }, body.code));
    } catch (error) {
      // Only a wrong code is reworded, to the text that the password login refuses with; a missing
      // or expired code keeps its own message. The test compares the message text, so it must
      // change together with the one in redeemCode.
      throw (error as Error).message === '验证码错误' ? new Refusal('参数校验失败') : error;
    }
  });
}

function phoneBinding({ post }: Routes): void {
  // Both flows share the code below. bound is the state that a right code leads to, and so also
  // the state in which asking for a code is refused.
  const ways = [
    { path: '/api/user/active/telephone', purpose: 'bindPhone', bound: true, done: '手机号已绑定' },
    { path: '/api/user/unbind/telephone', purpose: 'unbindPhone', bound: false, done: '手机号尚未绑定' },
  ] as const;
  for (const { path, purpose, bound, done } of ways) {
    post<{ uuid: string }>(`${path}/code`, ({ world, user }) => {
      // A missing flag counts as not bound: binding may go on, unbinding is refused.
      if (!!user.isActiveTelephone === bound) throw new Refusal(done);
      return { uuid: sendCode(world, purpose, user).uuid };
    });
    post(`${path}/validate`, ({ world, user, body }) => {
      const { cellphone, code, uuid } = need(body, 'cellphone', 'code', 'uuid');
      // Comes before redeemCode, so a mistyped number costs neither the code nor one of its tries.
      if (cellphone !== user.cellphone) throw new Refusal('手机号与账号登记的不一致');
      redeemCode(world, purpose, { uuid }, code);
      user.isActiveTelephone = bound;
    });
  }
}

/** Passwords, SMS codes, the bound phone and the picture of an account. */
export function accountArea(routes: Routes): void {
  passwords(routes);
  signInByCode(routes);
  phoneBinding(routes);

  routes.put('/api/user/avatar', ({ user, body }) => {
    user.avatar = need(body, 'avatar').avatar;
    // The membership record holds a picture of its own, which has to follow the avatar; not every
    // account has such a record.
    if (user.member) user.member.picture = user.avatar;
  });
}
