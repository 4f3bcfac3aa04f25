import { randomInt, randomUUID } from 'node:crypto';
import { people, type Person } from '../core/people';
import { Refusal } from '../core/routes';
import { minute, seed, type World } from '../core/world';

export type Purpose = 'signIn' | 'newPassword' | 'bindPhone' | 'unbindPhone';

interface SmsCode {
  /** By this the app names the code it was promised. */
  uuid: string;
  purpose: Purpose;
  userId: string;
  cellphone: string;
  code: string;
  expires: number;
  wrongTries: number;
}

const valid = 5 * minute;
const mostTries = 5;

const codes = seed('smsCodes', () => new Map<string, SmsCode>());

/** Sends a code to the user's phone; one sent earlier for the same purpose no longer holds. */
export function sendCode(world: World, purpose: Purpose, user: Person, cellphone = user.cellphone): SmsCode {
  const sent = {
    uuid: randomUUID(),
    purpose,
    userId: user.id,
    cellphone,
    code: String(randomInt(1_000_000)).padStart(6, '0'),
    expires: Date.now() + valid,
    wrongTries: 0,
  };
  codes(world).set(`${purpose} ${user.id}`, sent);
  return sent;
}

/** Whose code it is. Each holds once, for a few minutes and for a few wrong tries. */
export function redeemCode(
  world: World,
  purpose: Purpose,
  owner: Partial<Pick<SmsCode, 'uuid' | 'userId'>>,
  code: string,
): Person {
  const known = codes(world);
  const [place, sent] =
    [...known].find(
      ([, one]) => one.purpose === purpose && (owner.userId ? one.userId === owner.userId : one.uuid === owner.uuid),
    ) ?? [];
  if (!place || !sent) throw new Refusal('请先获取验证码');
  if (sent.expires < Date.now() || sent.wrongTries >= mostTries) throw new Refusal('验证码已失效，请重新获取');
  if (sent.code !== String(code)) {
    sent.wrongTries += 1;
    throw new Refusal('验证码错误');
  }
  known.delete(place);
  return people(world).all.find(({ id }) => id === sent.userId)!;
}

/** What lies in the phones' inboxes, for whoever tries the app out. */
export const sentCodes = (world: World) =>
  [...codes(world).values()].map(({ userId, cellphone, purpose, code, expires }) => ({
    cid: world.customer.cid,
    loginName: people(world).all.find(({ id }) => id === userId)!.loginName,
    cellphone,
    purpose,
    code,
    expires: new Date(expires).toISOString(),
  }));
