/*
 * Serves the dictionaries, the organisation tree, rewards and punishments, and applications to
 * join the party. Applications sit in one seeded list: applying adds to it and the other routes
 * read it. How far somebody has come is held in the single number `passed`, from which his status,
 * the state of the stages and the state of their tasks are worked out on each request.
 */
import type { PartyJoinApplicant, PartyJoinStage, PartyJoinTask } from '../../src/container/members/joining/api';
import type { Dictionaries, DictionaryEntry, OrganisationNode } from '../../src/container/members/records/api';
import type { RewardRecord } from '../../src/container/members/rewards/api';
import { page, type Page } from '../core/paging';
import { account, people, type Org, type Person } from '../core/people';
import { find, need, Refusal, type Routes } from '../core/routes';
import { at, seed } from '../core/world';

/**
 * Ids follow the position: the first `job` entry, 书记, is `job-1`. Putting a name in the middle
 * would shift the ids after it, and a name cannot contain a space.
 */
const entries = (kind: string, names: string): DictionaryEntry[] =>
  names.split(' ').map((codeName, place) => ({ codeId: `${kind}-${place + 1}`, codeName }));
/**
 * Exported because member records look up the name of a job here. Some entries have children, so a
 * search by `codeId` may have to go one level down.
 */
export const dictionaries: Dictionaries = {
  tag: [
    { codeId: 'tag-a', codeName: '在职党员', children: entries('tag-a', '管理人员 专业技术人员 一线职工') },
    { codeId: 'tag-b', codeName: '离退休党员', children: entries('tag-b', '离休 退休') },
    ...entries('tag', '流动党员 预备党员'),
  ],
  job: entries('job', '书记 副书记 组织委员 宣传委员 纪检委员 党员'),
  degree: [
    { codeId: 'degree-a', codeName: '研究生教育', children: entries('degree-a', '博士 硕士') },
    { codeId: '2', codeName: '大学本科' },
    { codeId: '3', codeName: '大学专科' },
    { codeId: '4', codeName: '高中及以下' },
  ],
};

/**
 * Each level picks the organisations whose `parentId` is the given id, and an empty parent gives
 * the top level. A branch ends the descent with `children` undefined, while another organisation
 * with nothing below it has an empty list.
 */
const tree = (orgs: readonly Org[], parent = ''): OrganisationNode[] =>
  orgs
    .filter(({ parentId }) => parentId === parent)
    .map(({ id, orgName, branch }) => ({ id, orgName, branch, children: branch ? undefined : tree(orgs, id) }));

interface Application extends PartyJoinApplicant {
  userId: string;
  /** How many stages are over. */
  passed: number;
}
/**
 * Order matters: a stage's place is compared with `passed`, and its id is that place plus one.
 */
const stageNames = [
  '申请入党',
  '入党积极分子的确定和培养教育',
  '发展对象的确定和考察',
  '预备党员的接收',
  '预备党员的教育考察和转正',
];
const taskNames = ['递交材料', '党组织派人谈话', '支部委员会讨论', '上级党委备案'];

const applications = seed('applications', (world): Application[] => {
  // The sample belongs to the activist's account. Some of his fields have other names in an
  // application, hence the renaming here and below.
  const { id: userId, userName: name, ...person } = account(world, 'activist');
  const { gender, ethnicity, degreeChar, cellphone: telephone, identity, address, workplace: workPlace } = person;
  return [
    {
      id: 'application-1',
      userId,
      orgName: person.orgName,
      name,
      gender,
      ethnicity,
      degreeChar,
      telephone,
      identity,
      address,
      workPlace,
      nativePlace: person.nativePlace,
      registerPlace: '',
      dateOfApply: at(-400),
      passed: 1,
    },
  ];
});

/**
 * An application outranks the type of the account: `INFLOW` until the first stage is over,
 * `ACTIVIST` afterwards. Without one, a member is `FORMALMEMBER` and anybody else `NORMAL`, the
 * one status that may apply.
 */
function joinStatus(user: Person, own?: Application): string {
  if (own) return own.passed ? 'ACTIVIST' : 'INFLOW';
  return user.type === 'MEMBER' ? 'FORMALMEMBER' : 'NORMAL';
}

export function records({ get, post }: Routes): void {
  get<Dictionaries>('/api/dictionary/list', () => dictionaries);
  // The caller's own organisation is the single root, so he sees it and what lies below it; the
  // `trees` route gives everything from the top.
  get<OrganisationNode[]>('/api/org/tree', ({ world, user }) => {
    const { orgs } = people(world);
    const { id, orgName, branch } = find(orgs, user.orgId, '组织');
    return [{ id, orgName, branch, children: tree(orgs, id) }];
  });
  get<OrganisationNode[]>('/api/org/trees', ({ world }) => tree(people(world).orgs));

  get<Page<RewardRecord>>('/api/rewardPunishments/detailList', (call) => {
    const isReward = call.query('method') === 'REWARDS';
    // There are 23 rewards. For any other method there is one row if an `orgId` is given and none
    // otherwise.
    const count = isReward ? 23 : call.query('orgId') ? 1 : 0;
    const names = ['优秀共产党员', '志愿服务先进个人', '学习标兵'];
    // Years count down from 2026 while the three names take turns: place 4 is 2022 with the second
    // name.
    const rows = Array.from({ length: count }, (_, place): RewardRecord => {
      return {
        name: isReward ? `${2026 - place}年度${names[place % 3]}` : '通报批评',
        remark: isReward ? '在本职岗位上表现突出，积极参加志愿服务，受到同志们好评。' : '未按时报送季度工作总结。',
        awardedBy: people(call.world).orgs[0]!.orgName,
        createdAt: at(-place * 365 - 20),
        method: call.query('method'),
      };
    });
    return page(rows, call);
  });

  // The first match is enough, because applying is refused to somebody who already has an
  // application.
  const ownOf = (list: Application[], user: Person) => list.find(({ userId }) => userId === user.id);
  get<string>('/api/premember/v2/getDmMainStatus', ({ world, user }) =>
    joinStatus(user, ownOf(applications(world), user)),
  );
  post('/api/premember/v2/activist/apply', ({ world, user, body }) => {
    const { partyBranch, telephone } = need(body, 'partyBranch', 'telephone', 'ethnicity', 'address', 'degree');
    const list = applications(world);
    // Members are stopped here too, with the same message, as their status is `FORMALMEMBER`.
    if (joinStatus(user, ownOf(list, user)) !== 'NORMAL') throw new Refusal('您已提交申请');
    const { orgName } = find(people(world).orgs, partyBranch, '党支部');
    // Flattens the two levels so that a nested degree such as `degree-a-1` is found as well as a
    // plain one.
    const degrees = dictionaries.degree!.flatMap((entry) => [entry, ...(entry.children ?? [])]);
    // The body is spread first so that id, owner and `passed` are set by the server whatever the
    // request contains.
    list.push({
      ...body,
      id: `application-${list.length + 1}`,
      userId: user.id,
      orgName,
      telephone,
      degreeChar: degrees.find(({ codeId }) => codeId === body.degree)?.codeName,
      dateOfApply: Date.parse(body.applyDate),
      passed: 0,
    });
  });
  get<PartyJoinApplicant[]>('/api/premember/v2/people/query', ({ world, user }) => {
    const own = ownOf(applications(world), user);
    return own ? [own] : [];
  });
  get<{ flows: PartyJoinStage[] }>('/api/premember/v2/app/:id', ({ world, param }) => {
    const { passed } = find(applications(world), param('id'), '申请');
    // With `passed` at 1, the first stage is `PASS`, the second `HANDLING` and the other three
    // `PREPARE`. Stages still to come get no id below.
    const statusAt = (place: number) => (place < passed ? 'PASS' : place === passed ? 'HANDLING' : 'PREPARE');
    return {
      flows: stageNames.map((flowName, place) => ({
        id: place <= passed ? `stage-${place + 1}` : undefined,
        flowName,
        status: statusAt(place),
      })),
    };
  });
  get<{ tasks: PartyJoinTask[] }>('/api/premember/v2/app/:id/flow/:stageId', ({ world, param }) => {
    const { passed } = find(applications(world), param('id'), '申请');
    // The number in the id starts at 1, hence `<=` where the stages above use `<`. With `passed`
    // at 1, all tasks of `stage-1` are done, but only the first two of `stage-2`.
    const isOver = Number(param('stageId').replace('stage-', '')) <= passed;
    return {
      tasks: taskNames.map((taskName, place) => ({ taskName, status: isOver || place < 2 ? 'PASS' : 'PREPARE' })),
    };
  });
}
