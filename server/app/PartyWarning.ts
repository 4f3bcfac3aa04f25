/*
 * Keeps warnings about members and organisations and serves lists, counts and urges for them. All
 * routes work on the one seeded list in warnings(world), where a warning belongs to either a
 * person or an organisation. row and countsOf turn stored warnings into what the client gets. An
 * urge is written into the warning itself and, for a person's warning, also goes out as a notice.
 */
import type {
  MemberWarningCount,
  OrgWarningCount,
  UrgeHistory,
  UrgeRecord,
  WarningRecord,
} from '../../src/container/app/PartyWarning/api';
import { page, type Page } from '../core/paging';
import { people, type Org, type Person } from '../core/people';
import { allow, find, Refusal, type Routes } from '../core/routes';
import { at, seed, type World } from '../core/world';
import { addNotice } from '../information/notices';

/**
 * The stored form, with the owner and the full urges; row leaves these out and sends the number of
 * urges instead.
 */
interface Warning extends WarningRecord {
  state: string;
  person?: Person;
  org?: Org;
  urges: UrgeRecord[];
}

const memberRules = [
  ['未按时交纳党费', '连续两个月未交纳党费'],
  ['未参加组织生活', '本季度三次以上未参加支部组织的活动，且没有请假记录'],
  ['学习进度滞后', '本月学习时长不足规定的一半'],
] as const;
const orgRules = [
  ['未按期换届', '支部委员会任期届满六个月仍未换届'],
  ['“三会一课”不足', '本季度支部党员大会召开次数少于一次'],
] as const;
const levels = ['GENERAL', 'SERIOUS', 'GENERAL', 'NOTICED'];

const warnings = seed('warnings', (world): Warning[] => {
  const { all, orgs } = people(world);
  // Everything varies by place, so the seed comes out alike each time. Place 6 gives warning-7
  // with the state GENERAL, no warnedAt since 6 % 7 is 6, and one urge since 6 is even.
  const make = (place: number, [ruleLabel, ruleDescription]: readonly [string, string]): Warning => ({
    id: `warning-${place + 1}`,
    ruleLabel,
    ruleDescription,
    state: levels[place % levels.length]!,
    warnedAt: place % 7 === 6 ? undefined : at(-1 - (place % 60)),
    urges:
      place % 2 === 0
        ? [
            {
              id: `urge-${place + 1}`,
              content: '请尽快说明情况，本周内完成整改，并把结果报支部备案。',
              urgeUserName: all[2]!.userName,
              createdAt: at(-(place % 60), '16:20'),
            },
          ]
        : [],
  });
  // a third of the members, the sample accounts among them
  const members = all.filter((_person, place) => place < 3 || place % 3 === 0);
  // Nobody gets more than four warnings, so steps of four keep the ids apart. The third member, at
  // place 2, gets three: warning-9 to warning-11.
  const ofMembers = members.flatMap((person, place) =>
    Array.from({ length: place < 2 ? 4 : 1 + (place % 3) }, (_, more) => ({
      ...make(place * 4 + more, memberRules[(place + more) % memberRules.length]!),
      person,
    })),
  );
  // Starting at 5000 keeps these ids clear of the members' as long as no more than 1250 members
  // are chosen. Every third organisation, from the first on, has no warning.
  const ofOrgs = orgs.flatMap((org, place) =>
    Array.from({ length: place % 3 }, (_, more) => ({
      ...make(5000 + place * 4 + more, orgRules[more % orgRules.length]!),
      org,
    })),
  );
  return [...ofMembers, ...ofOrgs];
});

const row = ({ person: _person, org: _org, urges, ...record }: Warning): WarningRecord => ({
  ...record,
  urgeCount: urges.length,
});
/**
 * SERIOUS ones count as warnings and all others as alerts, NOTICED included. The states GENERAL,
 * SERIOUS, GENERAL and NOTICED give 1 and 3.
 */
const countsOf = (list: Warning[]) => {
  const warnCount = list.filter(({ state }) => state === 'SERIOUS').length;
  return { warnCount, alertCount: list.length - warnCount };
};

/** An organisation with all below it. */
function below(world: World, orgId: string): Org[] {
  const { orgs } = people(world);
  const own = orgs.filter(({ id }) => id === orgId);
  // Calls itself for each child, so parentId must never form a circle. An id that no organisation
  // has or names as its parent gives an empty list.
  return [...own, ...orgs.filter(({ parentId }) => parentId === orgId).flatMap(({ id }) => below(world, id))];
}

export function warningRoutes({ get, post }: Routes): void {
  const manager = 'warningOrgManage';
  post<Page<WarningRecord>>('/api/warn/user/:id/page', (call) => {
    const id = call.param('id');
    // One's own warnings need no special right; those of others do.
    if (id !== call.user.id) allow(call.user, manager);
    const own = warnings(call.world).filter(({ person }) => person?.id === id);
    return page(own.map(row), call);
  });
  post<Page<WarningRecord>>('/api/warn/org/:id/page', (call) => {
    // Covers the organisation itself, not those below it.
    const own = warnings(call.world).filter(({ org }) => org?.id === call.param('id'));
    return page(own.map(row), call);
  });
  post<Page<MemberWarningCount>>('/api/warn/org/:id/users/statistics', (call) => {
    const { world, user, param } = call;
    allow(user, manager);
    const orgs = new Set(below(world, param('id')).map(({ id }) => id));
    const counted = people(world).all.flatMap(({ id: userId, userName, avatar, orgId }, place) => {
      // People outside these organisations, or without a warning, get no row at all.
      const own = orgs.has(orgId) ? warnings(world).filter(({ person }) => person?.id === userId) : [];
      return own.length ? [{ userId, userName, avatar: place % 5 === 4 ? '' : avatar, ...countsOf(own) }] : [];
    });
    return page(counted, call);
  });
  get<OrgWarningCount[]>('/api/warn/org/:id/statistics', ({ world, user, param }) => {
    allow(user, manager);
    const { orgs } = people(world);
    const top = find(orgs, param('id'), '组织');
    const count = ({ id, orgName: name }: Org, whole: boolean): OrgWarningCount => {
      // Without whole, just the top organisation's own warnings count; with it, those of
      // everything below are added in.
      const ids = new Set((whole ? below(world, id) : [top]).map((org) => org.id));
      return { id, name, ...countsOf(warnings(world).filter(({ org }) => !!org && ids.has(org.id))) };
    };
    // The top row holds its own warnings and each child's row those of its whole branch of the
    // tree, so nothing is counted twice.
    return [
      { ...count(top, false), current: true, hasNext: false },
      ...orgs
        .filter(({ parentId }) => parentId === top.id)
        .map((org) => ({ ...count(org, true), hasNext: !org.branch })),
    ];
  });
  get<UrgeHistory>('/api/warn/:id/urges', ({ world, param }) => {
    const warning = find(warnings(world), param('id'), '预警');
    const { person, org, urges: records } = warning;
    const name = org ? { orgName: org.orgName } : { userName: person?.userName, userBelongOrgName: person?.orgName };
    return { records, warning: { ...row(warning), ...name } };
  });
  post('/api/warn/:id/urge', ({ world, user, param, body }) => {
    allow(user, manager);
    const { id, person, ruleLabel, urges } = find(warnings(world), param('id'), '预警');
    // The text is the body itself, not a field of it, so an object or null is refused before
    // anything is stored.
    if (typeof body === 'object') throw new Refusal('督办意见不能为空');
    const content = String(body);
    // The id uses the number of urges before this one is added, and the notice below the number
    // after. With one urge on warning-1, they are warning-1-urge-1 and notice-warning-1-2.
    urges.unshift({ id: `${id}-urge-${urges.length}`, content, urgeUserName: user.userName, createdAt: Date.now() });
    // An urge about an organisation is recorded, but no notice goes out.
    if (!person) return;
    const notice = {
      id: `notice-${id}-${urges.length}`,
      topicCode: 'TOPIC_CODE_WARNING_URGE',
      title: '预警督办',
      content: `${ruleLabel}：${content}`,
      intro: JSON.stringify({ id }),
    };
    addNotice(world, person, notice);
    world.tell([person.id], notice);
  });
}
