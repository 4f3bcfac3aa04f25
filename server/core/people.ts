/*
 * Invents the organisations and people of a customer. `makeOrgs` turns the fixed tree into a flat
 * list in which parents come before their children; `people` then fills it through one inner
 * `add`, first with the sample accounts, then with drawn names up to 300, then with a few people
 * for a set purpose. Ids and phone numbers follow from a person's place in the list, and many
 * details from one shared row of random draws. So inserting a person or a draw early changes those
 * that come after.
 */
import type { UserProfile } from '../../src/core/profile';
import { at, day, seed, type World } from './world';

export interface Org {
  id: string;
  orgName: string;
  parentId: string;
  /** A branch: it has members and no organisations below it. */
  branch: boolean;
  tag: string;
}

export type Role = 'member' | 'secretary' | 'admin' | 'activist';

export interface Person extends UserProfile {
  loginName: string;
  avatar: string;
  orgId: string;
  orgName: string;
  /**
   * Holds just the organisation of `orgId`, the same object as in the customer's list.
   */
  orgs: Org[];
  paths: string[];
  gender: string;
  cellphone: string;
  role: Role;
  /** Of the four sample accounts. */
  password?: string;
}

/** By this tag the app knows that a manager's organisation is a branch. */
const branchTag = '4cdc2e9ebb6c4d93bcb92f2809df81a4';

/**
 * Committees, each with its branches. The order decides the ids, and `accounts` finds its
 * organisation by these names, so a renaming must be made in both places.
 */
const tree: Record<string, string[]> = {
  机关党总支: ['综合办公室党支部', '人力资源部党支部', '财务部党支部'],
  生产运营党总支: ['第一车间党支部', '第二车间党支部', '设备保障部党支部', '质量管理部党支部'],
  研发中心党总支: ['软件研发党支部', '产品设计党支部', '测试技术党支部'],
  服务保障党总支: ['物流配送党支部', '后勤服务党支部', '离退休党支部'],
};
const surnames = '王李张刘陈杨赵黄周吴徐孙胡朱高林何郭马罗梁宋郑谢韩唐冯于董萧程曹袁邓许傅沈曾彭吕'.split('');
const givenNames =
  '子涵 宇轩 思琪 浩然 雨桐 梓萱 俊杰 晓峰 佳怡 志远 文博 雪梅 建宁 海棠 春晖 国栋 丽娟 明轩 静怡 振宇 秀兰 立新 慧敏 永强 若曦 天佑 婉清 承志 书瑶 博文'.split(
    ' ',
  );
const degrees = [
  ['1', '研究生'],
  ['2', '大学本科'],
  ['3', '大学专科'],
  ['4', '高中'],
] as const;

/** What each role may do, by the names that the app asks for. */
const rights: Record<Role, string[]> = {
  member: [],
  activist: [],
  secretary: ['party.work', 'am.activity', 'orgConsultation', 'attd.theme.operate', 'attd.approve.operate'],
  admin: [
    'party.work',
    'am.activity',
    'orgConsultation',
    'attd.theme.operate',
    'attd.approve.operate',
    'warningOrgManage',
  ],
};

/**
 * Positions matter: `people` takes the first entry's branch as the one to fill up and gives the
 * first two a `gridMan`.
 */
const accounts: { role: Role; userName: string; orgName: string; gender: string; age: number }[] = [
  { role: 'member', userName: '林晓雨', orgName: '软件研发党支部', gender: '女', age: 29 },
  { role: 'secretary', userName: '周启明', orgName: '软件研发党支部', gender: '男', age: 43 },
  { role: 'admin', userName: '沈静仪', orgName: '', gender: '女', age: 47 },
  { role: 'activist', userName: '陈一帆', orgName: '软件研发党支部', gender: '男', age: 26 },
];

const makeOrgs = ({ customer }: World): Org[] => {
  const list: Org[] = [];
  const add = (orgName: string, parentId: string, branch: boolean) => {
    list.push({ id: `org-${list.length + 1}`, orgName, parentId, branch, tag: branch ? branchTag : 'committee' });
    // The new length equals the number in the id just given, so the caller can build the parent's
    // id from it: the first committee is the second entry, `org-2`, and its branches are `org-3`
    // to `org-5`.
    return list.length;
  };
  add(`${customer.name}党委`, '', false);
  for (const [orgName, branches] of Object.entries(tree)) {
    const parent = `org-${add(orgName, 'org-1', false)}`;
    for (const name of branches) add(name, parent, true);
  }
  return list;
};

/** The organisations of a customer and everybody in them; the four sample accounts come first. */
export const people = seed('people', (world, random) => {
  const orgs = makeOrgs(world);
  const branches = orgs.filter((org) => org.branch);
  const all: Person[] = [];

  const add = (
    userName: string,
    gender: string,
    age: number,
    org: Org,
    role: Role,
    loginName: string,
    password?: string,
  ) => {
    const number = String(all.length + 1);
    const born = at(-age * 365 - random.int(10, 350));
    // Nobody joins before 20 years of 365 days. For a 24-year-old, 9000 days ago can lie before
    // birth; the later date wins. Drawing at least 400 days keeps the official date, 365 days on,
    // in the past.
    const joined = Math.max(born + 20 * 365 * day, at(-random.int(400, 9000)));
    const [degree, degreeChar] = random.pick(degrees);
    const birthday = new Date(born).toISOString().slice(0, 10).replaceAll('-', '');
    // Padding to four digits keeps the numbers equally long: the seventh person's ends in 0007.
    const contact = { cellphone: `1990000${number.padStart(4, '0')}`, email: `${loginName}@example.com` };
    // `paths` is the very list in `rights`, shared by everyone of the role: replace it for one
    // person, never push to it. `partyBranch` stays empty for those placed above the branches.
    all.push({
      id: `user-${number}`,
      userName,
      loginName,
      password,
      role,
      gender,
      avatar: `/storage/avatar/${gender === '女' ? 'woman' : 'man'}-${number}.jpg`,
      type: role === 'activist' ? 'ACTIVIST' : 'MEMBER',
      orgId: org.id,
      orgName: org.orgName,
      belongOrg: org.id,
      belongOrgName: org.orgName,
      partyBranch: org.branch ? org.id : '',
      orgs: [org],
      roles: role === 'secretary' || role === 'admin' ? [{ id: 'group' }] : [],
      paths: rights[role],
      ...contact,
      phone: contact.cellphone,
      telephone: `0900-555${number.padStart(4, '0')}`,
      address: `${random.pick(['云杉路', '望江路', '青石巷', '学院街'])}${random.int(1, 180)}号`,
      // No region has this number.
      identity: `900101${birthday}${random.int(100, 999)}${random.int(0, 9)}`,
      ethnicity: '汉族',
      degree,
      degreeChar,
      workplace: world.customer.name,
      nativePlace: '云川省澄江市',
      registerPlace: '云川省澄江市',
      birthday: born,
      member:
        role === 'activist'
          ? undefined
          : {
              orgName: org.orgName,
              dateOfProbationaryMember: joined,
              dateOfOfficialMember: joined + 365 * day,
              category: '正式党员',
            },
    });
  };

  for (const { role, userName, orgName, gender, age } of accounts) {
    // An `orgName` that no organisation has puts the account at the top, in `orgs[0]`. The role
    // doubles as the login name.
    const org = orgs.find((candidate) => candidate.orgName === orgName) ?? orgs[0]!;
    add(userName, gender, age, org, role, role, 'Pavona123');
  }
  all[0]!.gridMan = { isLastGridMan: true, password: '620418' };
  all[1]!.gridMan = { isLastGridMan: false, password: '118203' };
  const taken = new Set(all.map((person) => person.userName));
  // 40 surnames and 30 given names make 1200 combinations, enough for the loop to reach 300
  // without a double.
  while (all.length < 300) {
    const name = random.pick(surnames) + random.pick(givenNames);
    // A repeated name is drawn anew before anything is added, so the list's length, and with it
    // the branch, moves on only with a new person.
    if (taken.has(name)) continue;
    taken.add(name);
    const org = branches[all.length % branches.length]!;
    add(name, random.chance(0.45) ? '女' : '男', random.int(24, 62), org, 'member', `user${all.length + 1}`);
  }
  // looks after warnings without being a party member
  add('顾怀民', '男', 41, orgs[0]!, 'member', 'manager', 'Pavona123');
  // The role stays `member`, while type, rights and membership are overwritten. Assigning a new
  // `paths` leaves the shared list alone.
  Object.assign(all.at(-1)!, { type: 'STAFF', paths: ['warningOrgManage'], member: undefined });
  // may still apply to join
  add('苏明远', '男', 24, branches[0]!, 'member', 'outsider', 'Pavona123');
  Object.assign(all.at(-1)!, { type: 'STAFF', member: undefined, degree: '', degreeChar: '' });
  // so that one branch has 30 members
  for (const name of ['方若琳', '白景行', '汪思源', '姜亦诚', '秦知夏']) {
    // The loop above puts 23 people in this branch; with the sample member, the secretary and
    // these five it has 30. The activist there isn't counted.
    const org = orgs.find(({ id }) => id === all[0]!.orgId)!;
    add(name, random.chance(0.45) ? '女' : '男', random.int(24, 62), org, 'member', `user${all.length + 1}`);
  }
  return { orgs, all };
});

/**
 * Takes the first person with the role, which is the sample account, because those lead the list.
 * Each role has one there, so the search finds somebody.
 */
export const account = (world: World, role: Role): Person => people(world).all.find((person) => person.role === role)!;
