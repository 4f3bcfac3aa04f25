/*
 * Supplies the figures for member portraits, study results, rankings, the poster and the analysis
 * charts. Nothing is stored: scores are drawn from a random source started with a text such as
 * `virtues user-4`, so the same key gives the same numbers again. Routes about one person go
 * through `userOf`, which falls back to the caller. Rankings take their rows from the people and
 * organisations of the world, and their scores from the place in the list.
 */
import type {
  AnalysisBucket,
  CultivationComparison,
  FourMatPoint,
  GroupPermission,
  HistoryEvent,
  KteComparison,
  PartyTrendPoint,
  RankedBranch,
  RankedMember,
  StudyScores,
} from '../../src/container/members/portraits/api';
import { factors, fieldsOf, virtues } from '../../src/container/members/portraits/axes';
import type { SoPictureRecord } from '../../src/container/members/poster/api';
import { page, type Page } from '../core/paging';
import { people } from '../core/people';
import { randomOf } from '../core/random';
import { find, Refusal, type Call, type Routes } from '../core/routes';
import { at } from '../core/world';
import { tasksOf } from '../information/tasks';

/** The same for the same person or organisation each time. */
function scores<Field extends string>(fields: readonly Field[], of: string, least = 35) {
  // Each field takes the next draw, so changing the order of the fields changes the scores
  // although the key stays the same.
  const random = randomOf(of);
  return Object.fromEntries(fields.map((field) => [field, random.int(least, 98)])) as Record<Field, number>;
}
const events = [
  '递交入党申请书',
  '确定为入党积极分子',
  '列为发展对象',
  '接收为预备党员',
  '转为正式党员',
  '获评优秀共产党员',
];
const posterTypes = ['理论型', '创新型', '原则型', '奋斗型', '务实型', '学习型', '法制型', '服务型'];
/**
 * The comparisons refuse this person; the other routes still answer for him.
 */
const withoutCharts = 'user-9';
/**
 * Keyed by the last part of the analysis path. An unnamed range and a count of zero are among the
 * samples, so whoever draws them has to cope with both.
 */
const shares: Record<string, [string, number][]> = {
  memberType: [
    ['在职党员', 214],
    ['离退休党员', 46],
    ['流动党员（外出六个月以上）', 12],
    ['预备党员', 9],
  ],
  degree: [
    ['研究生教育', 38],
    ['大学本科', 121],
    ['大学专科', 74],
    ['高中及以下', 48],
    ['', 3],
  ],
  memberDate: [
    ['5年以下', 41],
    ['5-10年', 66],
    ['10-20年', 92],
    ['20年以上', 82],
  ],
  age: [
    ['35岁以下', 87],
    ['36-45岁', 79],
    ['46-60岁', 83],
    ['60岁以上', 32],
  ],
  job: [
    ['管理人员', 52],
    ['专业技术人员', 103],
    ['一线职工', 126],
    ['其他', 0],
  ],
};

export function portraits({ get }: Routes): void {
  const userOf = ({ query, user }: Call) => query('userId') || user.id;
  // The key starts with `what`, which keeps the two kinds of score independent for one person.
  // Organisations start at 60 instead of 35, and without an `orgId` they share the key ending in
  // `all`.
  const comparison = <Field extends string>(call: Call, fields: readonly Field[], what: string) => {
    const userId = userOf(call);
    if (userId === withoutCharts) throw new Refusal('暂无分析数据');
    return {
      user: scores(fields, `${what} ${userId}`),
      org: scores(fields, `${what} ${call.query('orgId') || 'all'}`, 60),
    };
  };
  // The number in the id picks the length: `user-1` gets all six events, `user-2` one, `user-3`
  // none, `user-4` three, and `user-5` starts over.
  get<HistoryEvent[]>('/api/member/history', (call) => {
    // long, of one entry, and empty ones
    const count = [events.length, 1, 0, 3][(Number(userOf(call).replace('user-', '')) - 1) % 4]!;
    // Times are built oldest first and then turned round. With three events they are -1200, -800
    // and -400, and the answer begins with -400.
    return events
      .slice(0, count)
      .map((event, place) => ({ event, time: at((place - count) * 400) }))
      .toReversed();
  });
  get<CultivationComparison>('/api/ai/org/party', (call) => comparison(call, fieldsOf(virtues), 'virtues'));
  get<KteComparison>('/api/ai/org/kte', (call) => comparison(call, fieldsOf(factors), 'factors'));
  // Without a usable `offset` there are six points, from -180 to -30 in steps of 30. The place is
  // part of the key, so each point has its own scores.
  get<PartyTrendPoint[]>('/api/ai/org/party/trend', ({ query }) =>
    Array.from({ length: Number(query('offset')) || 6 }, (_, place) => ({
      createAt: at((place - 6) * 30),
      ...scores(fieldsOf(virtues), `trend ${query('orgId')} ${place}`, 55),
    })),
  );
  get<FourMatPoint[]>('/api/ai/user/4mat', (call) => {
    const random = randomOf(`habits ${userOf(call)}`);
    // Whole numbers divided by ten give one decimal place, within -8 and 8.
    return [{ x: random.int(-80, 80) / 10, y: random.int(-80, 80) / 10 }];
  });

  // The same three courses for everybody, with 87.456, 78.156 and 68.856; the id in the second
  // path is not read.
  const studied = (): StudyScores => ({
    records: ['党章学习十二讲', '怎样开好一次主题党日', '谈心谈话的五个步骤'].map((name, place) => ({
      name,
      courseScore: 87.456 - place * 9.3,
    })),
  });
  get<StudyScores>('/api/course/user/score/list', studied);
  get<StudyScores>('/api/course/user/:id/score/', studied);

  get<Page<RankedBranch>>('/api/org/page', (call) => {
    const branches = people(call.world).orgs.filter(
      ({ branch, orgName }) => branch && orgName.includes(call.query('searchValue')),
    );
    // The first branch has no score, and the second gets 987.456 - 41 = 946.456. Places are
    // counted after the search, so a branch's score can change with the search text.
    return page(
      branches.map(({ id, orgName }, place) => ({ id, orgName, totalScore: place ? 987.456 - place * 41 : undefined })),
      call,
    );
  });
  // The id is the branch id followed by `-group-1`; the portrait list below relies on that form.
  get<GroupPermission>('/api/org/party/has/permission', ({ user }) => ({
    hasPermission: user.role !== 'activist',
    id: `${user.orgId}-group-1`,
    name: '第一党小组',
  }));
  get<Page<RankedMember>>('/api/member/portrait', (call) => {
    const groupId = call.query('groupId');
    // A group is matched by its branch, so the whole branch is listed. The dash in the test keeps
    // a branch `x-1` from matching a group of `x-12`. Without a group everybody is listed.
    const members = people(call.world).all.filter(({ orgId }) => !groupId || groupId.startsWith(`${orgId}-`));
    return page(
      members.map(({ id, userName, orgName, avatar }, place) => ({
        id,
        userName,
        orgName,
        avatar,
        score: 1200 - place * 3.25,
      })),
      call,
    );
  });
  // members have today's tasks to do first, the other roles none; each has one type, `user-8` has none
  get<{ finish: boolean }>('/api/remind/task/check', ({ world, user }) => ({
    finish: user.role !== 'member' || tasksOf(world, user, Date.now()).every(({ userStatus }) => userStatus === 'OVER'),
  }));
  get<SoPictureRecord>('/api/ai/user/71', (call) => {
    const person = find(people(call.world).all, userOf(call), '成员');
    const number = Number(person.id.replace('user-', ''));
    // `user-4` gets `posterTypes[4]`, day 365 + 148 = 513 and member 1, since 4 % 9 is 4. The keys
    // for both sets of scores equal those used in `comparison`, so poster and portrait show the
    // same numbers; change them together.
    return {
      type: number === 8 ? 'noData' : posterTypes[number % posterTypes.length]!,
      gender: person.gender as SoPictureRecord['gender'],
      day: 365 + number * 37,
      member: person.role === 'activist' ? 2 : number % 9 === 4 ? 1 : 0,
      ...scores(fieldsOf(virtues), `virtues ${person.id}`),
      kte: scores(fieldsOf(factors), `factors ${person.id}`),
    };
  });
  // An unknown kind of analysis gives an empty list, not a refusal.
  get<AnalysisBucket[]>('/api/member/analyse/:what', ({ param }) =>
    (shares[param('what')] ?? []).map(([range, ct]) => ({ range, ct })),
  );
}
