/*
 * Answers the user's own record, first organisation and the app's customer id, and lets a user
 * change a few contact fields. Changes are checked against a table of patterns before being copied
 * onto the user.
 */
import type { AppCustomer, OwnOrganisation } from '../../src/container/mine/api';
import type { UserProfile } from '../../src/core/profile';
import { Refusal, type Routes } from '../core/routes';

/** What users may change themselves, and what a value must look like. */
const contacts: Record<string, [RegExp, string]> = {
  cellphone: [/^(1[3-9]\d{9})?$/, '手机号码格式不正确'],
  telephone: [/^[\d()-]{7,20}$/, '固定电话格式不正确'],
  email: [/^([\w.-]+@[\w-]+(\.[\w-]+)+)?$/, '邮箱格式不正确'],
  address: [/^.{0,100}$/s, '家庭住址不能超过100个字符'],
};

/** A user's own record, organisation, and the way to the app itself. */
export function mine({ get, put }: Routes): void {
  // The password and role are taken out here, so they don't reach the answer.
  get<UserProfile>('/api/user/myself', ({ user: { password: _password, role: _role, ...profile } }) => profile);

  put('/api/user/myself', ({ user, body }) => {
    const changes = Object.entries(body as Record<string, unknown>);
    if (!changes.length) throw new Refusal('没有需要保存的内容');
    // All fields are checked before the first is stored, so one bad value leaves the whole record
    // unchanged.
    for (const [field, value] of changes) {
      // A field must be a key of the table itself; role, password or an inherited name like
      // constructor is refused.
      if (!Object.hasOwn(contacts, field)) throw new Refusal('该信息不能修改');
      const [rule, complaint] = contacts[field]!;
      if (typeof value !== 'string' || !rule.test(value)) throw new Refusal(complaint);
    }
    Object.assign(user, body);
  });

  // A user without organisations gets an empty object.
  get<OwnOrganisation>('/api/org/myself', ({ user }) => user.orgs[0] ?? {});

  get<AppCustomer>('/api/sys/app/cid', ({ world }) => ({ exist: true, cid: world.customer.cid }));
}
