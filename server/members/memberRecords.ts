/*
 * Reads, changes and adds single member records. Changing and adding both pass through `keeper`
 * and then `write`, which ends in `enter`. `enter` moves a person to a branch together with the
 * activities and chat group that belong to it, and the transfer routes use it too after a last
 * approval.
 */
import type { MemberRecord } from '../../src/container/members/records/api';
import { activities } from '../app/InnerActivity/activities';
import { people, type Org, type Person } from '../core/people';
import { find, need, Refusal, type Call, type Routes } from '../core/routes';
import { makeAll, type World } from '../core/world';
import { chats } from '../interaction/chats';
import { readPassword } from '../login/login';
import { within } from '../shared/pickers';
import { dictionaries } from './records';

/** Puts somebody into a branch, in all that is said of him. What it is called to, and its group, are his from then on. */
export function enter(world: World, person: Person, branch: Org): void {
  const { id, orgName } = branch;
  // Saving somebody in the branch he is already in skips activities and chats and only refreshes
  // the names below.
  if (person.orgId !== id) {
    if (person.orgId) makeAll(world); // the samples know him where he was
    for (const { endDate, orgIds, people: taking } of activities(world)) {
      // An activity counts if it has not ended and one of the organisations it calls contains the
      // branch. Somebody already taking part keeps his entry, which an empty one would otherwise
      // overwrite.
      const isCalled = endDate > Date.now() && orgIds.some((org) => within(world, org).has(id));
      if (isCalled && !taking.has(person.id)) taking.set(person.id, {});
    }
    // The branch's chat group is found by name, so the two names have to stay equal. A branch
    // without a group is passed over.
    const group = chats(world).groups.find(({ name }) => name === orgName);
    if (group && !group.members.includes(person.id)) group.members.push(person.id);
  }
  // Must follow the block above, which compares with the old `orgId`. Several fields hold the same
  // branch and are set together so that they cannot differ.
  Object.assign(person, { orgId: id, belongOrg: id, partyBranch: id, orgName, belongOrgName: orgName, orgs: [branch] });
  person.member = { ...person.member, orgName };
}

/** Stands after all paths that begin like a member's own. */
export function memberRecords({ get, post, put }: Routes): void {
  // Refuses callers without the role id `group`, also when they have no roles at all.
  const keeper = ({ user }: Call) => {
    if (!user.roles?.some(({ id }) => id === 'group')) throw new Refusal('没有权限', 403, 'Forbidden');
  };
  const write = (person: Person, { world, body }: Call) => {
    // Fields named here belong to the person or are handled apart; whatever else the body holds
    // lands in `person.member`.
    const { userName, identity, gender, cellphone, workplace, picture, partyBranch, ...member } = body;
    // Found before the first assignment, so a lookup that throws leaves the person unchanged.
    const branch = find(people(world).orgs, partyBranch, '党支部');
    Object.assign(person, { userName, identity, gender, cellphone, workplace });
    const jobChar = dictionaries.job!.find(({ codeId }) => codeId === member.job)?.codeName;
    person.member = { ...person.member, ...member, jobChar, picture };
    enter(world, person, branch);
    if (picture) person.avatar = picture;
  };
  get<MemberRecord>('/api/member/:id', ({ world, param }) => {
    // The password is taken out before the rest is copied. In `member`, the stored values come
    // last and win over the defaults, even a stored empty `tag`.
    const { password: _secret, ...person } = find(people(world).all, param('id'), '成员');
    return {
      ...person,
      member: {
        partyBranch: person.orgId,
        orgName: person.orgName,
        picture: person.avatar,
        tag: 'tag-a-2',
        ...person.member,
      },
    };
  });
  put('/api/member/:id', (call) => {
    keeper(call);
    write(find(people(call.world).all, call.param('id'), '成员'), call);
  });
  post('/api/member/', (call) => {
    keeper(call);
    const { world, body } = call;
    const { all } = people(world);
    const { loginName, password } = need(body, 'loginName', 'password', 'userName', 'identity');
    if (all.some((person) => person.loginName === loginName)) throw new Refusal('登录名已存在');
    // Login name and password are removed here because `write` would otherwise copy them into
    // `person.member`, which the read route sends out.
    const { password: _encrypted, loginName: _name, ...record } = body;
    const person = {
      id: `user-${all.length + 1}`,
      loginName,
      password: readPassword(world, password),
      type: 'MEMBER',
      role: 'member',
      roles: [],
      paths: [],
      avatar: '',
      member: { tag: '' },
    } as unknown as Person;
    // Written before being added to the list, so a branch that cannot be found leaves no half-made
    // person behind.
    write(person, { ...call, body: record });
    all.push(person);
  });
}
