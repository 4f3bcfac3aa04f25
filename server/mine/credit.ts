/*
 * Keeps a ledger of points for all people and derives totals, rankings and rule lists from it. The
 * seeded entries and those added by earn share one list, and totals adds it up anew for a request,
 * so a ranking reflects points given a moment ago. The ranking helper joins those sums with party
 * members, optionally of one organisation, and the places are read from the sorted result. Branch
 * scores are the sums of their members' scores, not separate entries.
 */
import type {
  OrgPoints,
  MemberRule,
  OrgRank,
  OrgRule,
  PeriodPoints,
  PointsEntry,
  TotalRank,
  YearRank,
} from '../../src/container/mine/points/api';
import { page, type Page } from '../core/paging';
import { people, type Person } from '../core/people';
import { Refusal, since, type Routes } from '../core/routes';
import { at, seed, type World } from '../core/world';
import { within } from '../shared/pickers';

/**
 * The id lets earn look up a rule; ledger entries themselves carry the rule's name instead.
 */
interface Rule extends MemberRule {
  id: string;
}

// id, name, points for one time, and the most in a day, month, quarter and year (0: no limit)
const memberRules = (
  [
    ['login', '每日登录', 0.5, 0.5, 10, 30, 120],
    ['read', '资讯阅读', 0.5, 2, 30, 90, 360],
    ['sign', '学习签到', 1, 1, 31, 92, 366],
    ['course', '完成微课学习', 2, 4, 40, 100, 300],
    ['video', '观看学习视频', 1, 3, 30, 80, 240],
    ['book', '阅读原著', 1, 2, 30, 80, 240],
    ['exam', '学习考试合格', 5, 0, 10, 20, 60],
    ['summary', '提交学习总结', 3, 0, 6, 12, 36],
    ['discuss', '发表评论', 0.5, 1, 10, 30, 100],
    ['share', '发布红色分享', 1, 1, 10, 30, 100],
    ['meeting', '参加党员大会', 4, 0, 8, 16, 48],
    ['group', '参加党小组会', 3, 0, 6, 18, 60],
    ['lecture', '听党课', 3, 0, 6, 18, 60],
    ['teach', '讲党课', 8, 0, 16, 24, 80],
    ['themeDay', '参加主题党日', 4, 0, 8, 16, 48],
    ['orgLife', '参加组织生活会', 5, 0, 5, 10, 20],
    ['volunteer', '参加志愿服务', 4, 4, 16, 40, 120],
    ['wish', '认领并完成微心愿', 5, 0, 10, 30, 100],
    ['dues', '按时交纳党费', 2, 0, 2, 6, 24],
    ['appraisal', '完成民主评议', 3, 0, 0, 0, 6],
    ['check', '完成党性体检', 3, 0, 3, 9, 36],
    ['vote', '参与投票调查', 1, 0, 5, 15, 50],
    ['4o18b121452p4834n69l53g6zz4r6m1', '使用外部学习平台', 1, 1, 20, 60, 200],
    ['award', '个人奖惩', 10, 0, 0, 0, 0],
  ] as const
).map(([id, creditName, score, dayScores, mothScores, quarterScores, yearScores]): Rule => ({
  id,
  creditName,
  operator: '+',
  score,
  dayScores,
  mothScores,
  quarterScores,
  yearScores,
}));

/**
 * The columns are name, points for one time, and the most in a month, quarter and year; unlike the
 * member rules there is no daily figure.
 */
const orgRules = (
  [
    ['按期召开支部党员大会', 10, 10, 30, 120],
    ['按期召开支部委员会', 5, 10, 30, 120],
    ['按期召开党小组会', 5, 10, 30, 120],
    ['按期上党课', 10, 10, 20, 60],
    ['开展主题党日', 10, 10, 30, 120],
    ['召开组织生活会', 20, 0, 0, 40],
    ['党费收缴率达到百分之百', 5, 5, 15, 60],
    ['支部经验被上级推广', 15, 0, 30, 60],
  ] as const
).map(([name, score, mothScores, quarterScores, yearScores]): OrgRule => ({
  name,
  operator: '+',
  score,
  mothScores,
  quarterScores,
  yearScores,
}));

/**
 * Points are written as positive numbers; the sign stands in the first column and is applied when
 * totals are summed.
 */
const awards: [string, string, number][] = [
  ['+', '年度考核优秀', 10],
  ['+', '主动承担防汛值守任务，连续三天坚守岗位，获支部通报表扬', 6],
  ['+', '获评季度“服务之星”', 5],
  ['-', '无故缺席组织生活会一次', 3],
];

type Entry = PointsEntry & { userId: string };

/** All that everybody has earned, the newest first. */
const entries = seed('credit', (world, random): Entry[] => {
  // Awards are drawn separately below because they need a remark and may subtract, so they are
  // kept out of the everyday draw.
  const everyday = memberRules.filter(({ id }) => id !== 'award');
  return people(world)
    .all.flatMap((person, place) => {
      // The first four people get a fixed 64 entries, which keeps their histories long enough to
      // page through; the others get between 12 and 80.
      const count = place < 4 ? 64 : random.int(12, 80);
      return Array.from({ length: count }, (): Entry => {
        // Seeded entries lie at least one day back, so they don't use up today's limit in earn.
        const createdAt = at(-random.int(1, 900), `${random.int(7, 21)}:${random.int(0, 59)}`);
        if (random.chance(0.04)) {
          const [operator, remark, score] = random.pick(awards);
          return { userId: person.id, typeName: '个人奖惩', createdAt, operator, score, remark };
        }
        const { creditName: typeName, operator, score } = random.pick(everyday);
        return { userId: person.id, typeName, createdAt, operator, score };
      });
    })
    .sort((one, other) => other.createdAt - one.createdAt);
});

/** Gives a user the points of a rule, as often as it allows in a day. Answers how many there were. */
export function earn(world: World, user: Person, ruleId: string, remark?: string): number {
  // The steps are: find the rule, count today's entries of that rule for the user, then compare
  // with the daily limit and add an entry. An unknown rule id is refused, whereas a reached limit
  // is no error and answers 0.
  const rule = memberRules.find(({ id }) => id === ruleId);
  if (!rule) throw new Refusal('积分类型不存在');
  const { creditName: typeName, operator, score, dayScores } = rule;
  const today = at(0, '00:00');
  // Entries are matched by the rule's name, so two rules must not share a name or they would use
  // up each other's daily limit.
  const earned = entries(world).filter(
    (entry) => entry.userId === user.id && entry.typeName === typeName && entry.createdAt >= today,
  );
  // The entry about to be added is counted too. Reading gives 0.5 with a daily most of 2: after
  // three entries 4 × 0.5 = 2 still passes, after four 5 × 0.5 = 2.5 answers 0. A limit of 0 skips
  // the check.
  if (dayScores && (earned.length + 1) * score > dayScores) return 0;
  // Adding at the front keeps the list newest first without sorting again, which the history route
  // relies on.
  entries(world).unshift({ userId: user.id, typeName, createdAt: Date.now(), operator, score, remark });
  return score;
}

/**
 * The year is a string because it is compared with the text of a query parameter.
 */
const yearOf = (time: number) => String(new Date(time).getFullYear());

/** Points by user id; of one year if one is given. */
export function totals(world: World, year?: string): Map<string, number> {
  const sums = new Map<string, number>();
  for (const { userId, createdAt, operator, score } of entries(world)) {
    // An empty year counts as none given, so callers can pass the query value straight on and get
    // the sum of all years.
    if (year && yearOf(createdAt) !== year) continue;
    // An entry with a minus lowers the sum: 10 earned and a penalty of 3 leave 7, and a total can
    // fall below zero.
    sums.set(userId, (sums.get(userId) ?? 0) + (operator === '-' ? -score : score));
  }
  return sums;
}

/** Party members of an organisation, or of all, the one with the most points first. */
function ranked(world: World, sums: Map<string, number>, orgId?: string) {
  // Without an organisation id the set stays undefined and the filter lets members of any
  // organisation through. Members without entries stay in the list with 0 points, so they have a
  // place too.
  const orgs = orgId ? within(world, orgId) : undefined;
  return people(world)
    .all.filter((person) => person.type === 'MEMBER' && (!orgs || orgs.has(person.orgId)))
    .map((person) => ({ person, score: sums.get(person.id) ?? 0 }))
    .sort((one, other) => other.score - one.score);
}

/** From 1; none for who isn't a party member. */
const placeOf = (list: ReturnType<typeof ranked>, user: Person): number | undefined =>
  list.findIndex(({ person }) => person === user) + 1 || undefined;

/**
 * Branches with equal totals still get different, consecutive places, because the place is simply
 * the position after sorting.
 */
function orgRanking(world: World): (OrgRank & { id: string; rangeRanking: number })[] {
  const sums = totals(world);
  // The sums are computed once and reused for each branch, so the ledger isn't walked again per
  // organisation.
  const sumOf = (orgId: string) => ranked(world, sums, orgId).reduce((sum, { score }) => sum + score, 0);
  return people(world)
    .orgs.filter((org) => org.branch)
    .map(({ id, orgName }) => ({ id, orgName, totalScore: sumOf(id) }))
    .sort((one, other) => other.totalScore - one.totalScore)
    .map((org, place) => ({ ...org, rangeRanking: place + 1 }));
}

/** Points of users and organisations, their places, and what earns them. */
export function credit({ get, post }: Routes): void {
  get<TotalRank & { orgRanking?: number }>('/api/credit/user', ({ world, user }) => {
    const sums = totals(world);
    const { userName, orgName, avatar } = user;
    // This is the user's place among the members of his own organisation, not the place of the
    // organisation.
    const orgRanking = placeOf(ranked(world, sums, user.orgId), user);
    return { totalScore: sums.get(user.id) ?? 0, orgRanking, userName, orgName, avatar };
  });
  post('/api/credit/user', ({ world, user, body }) => {
    // The body names a user as well, and it must be the one making the call; points can't be
    // registered for somebody else here.
    if (body.userId !== user.id) throw new Refusal('只能为本人登记积分');
    // The answer of earn is not passed on, so a call beyond the daily limit succeeds without
    // adding an entry.
    earn(world, user, body.typeId, body.remark);
  });

  get<PeriodPoints>('/api/credit/period/user', ({ world, user, query }) => {
    since(world, '1.9.0');
    const all = totals(world);
    // Both sets of sums are needed: one over all years and one for the year asked for, or the
    // current year if none is given.
    const ofYear = totals(world, query('year') || yearOf(Date.now()));
    return {
      totalScore: all.get(user.id) ?? 0,
      partyBranchRank: placeOf(ranked(world, all, user.orgId), user),
      systemRank: placeOf(ranked(world, all), user),
      score: ofYear.get(user.id) ?? 0,
      yearPartyBranchRank: placeOf(ranked(world, ofYear, user.orgId), user),
      yearSystemRank: placeOf(ranked(world, ofYear), user),
    };
  });
  get<Page<YearRank>>('/api/credit/period/user/page', (call) => {
    since(call.world, '1.9.0');
    const { world, user, query } = call;
    // Without a year the ranking covers all time, and without an organisation it falls back to the
    // user's own.
    const list = ranked(world, totals(world, query('year')), query('orgId') || user.orgId);
    const rows = list.map(({ person: { userName: name, orgName, avatar }, score }): YearRank => ({
      name,
      orgName,
      score,
      avatar,
    }));
    return page(rows, call);
  });
  get<Page<TotalRank>>('/api/credit/user/org/ranking', (call) => {
    const { world, user } = call;
    const rows = ranked(world, totals(world), user.orgId).map(
      ({ person: { userName, orgName, avatar }, score }, place): TotalRank => ({
        userName,
        orgName,
        avatar,
        ranking: place + 1,
        totalScore: score,
      }),
    );
    return page(rows, call);
  });
  get<Page<PointsEntry>>('/api/credit/user/history', (call) =>
    page(
      entries(call.world).filter(({ userId }) => userId === call.user.id),
      call,
    ),
  );

  get<OrgPoints>('/api/credit/group/auth', ({ world, user }) => {
    const members = ranked(world, totals(world), user.orgId);
    return { orgName: user.orgName, totalScore: members.reduce((sum, { score }) => sum + score, 0) };
  });
  // A user whose organisation is not a branch is missing from the ranking and gets an empty
  // object.
  get<OrgRank>('/api/credit/group', ({ world, user }) => orgRanking(world).find(({ id }) => id === user.orgId) ?? {});
  get<Page<OrgRank>>('/api/credit/allGroup', (call) => page(orgRanking(call.world), call));

  get<Page<MemberRule>>('/api/creditType/user', (call) => page(memberRules, call));
  // These are the member rules again, with creditName renamed to name to fit the shape of an
  // organisation rule.
  get<Page<OrgRule>>('/api/creditType/member', (call) =>
    page(
      memberRules.map(({ creditName: name, ...rule }) => ({ name, ...rule })),
      call,
    ),
  );
  get<Page<OrgRule>>('/api/creditType', (call) => page(orgRules, call));
}
