/*
 * Seeds a world with activities placed around the present moment and answers the requests that
 * read them. What is stored holds one attendance record for each participant; progress, join
 * status and rights are worked out anew for every request, from the clock and the user who asks.
 * Lists, details and counts all read the same stored items. Signing in changes those attendance
 * records in place, so the next answer shows it.
 */
import type {
  ActivityRecord,
  ActivityType,
  OwnAttendance,
  PhotoRow,
  SignCounts,
} from '../../../src/container/app/InnerActivity/api';
import { page, type Page } from '../../core/paging';
import { account, people, type Person } from '../../core/people';
import { find, type Routes } from '../../core/routes';
import { at, hour, minute, seed, type World } from '../../core/world';

/**
 * An empty record is valid: the person takes part but has neither signed in nor asked for leave.
 * Both can also be present, since signing in leaves the request where it is; readers of a single
 * status let the signature win.
 */
export interface Attendance {
  signedAt?: number;
  /** Who signed them in, if it wasn't themselves. */
  signedBy?: string;
  /** Their request for leave. */
  leave?: { id: string; at: number; remark: string; status: 'asked' | 'granted' | 'refused'; answer: string };
}

/** What the server keeps of an activity; the rest of a record depends on the time and on who asks. */
export interface Activity extends Omit<
  ActivityRecord,
  'progressStatus' | 'activityStatus' | 'joinStatus' | 'operation' | 'loginUserIsMember' | 'leave'
> {
  /**
   * Codes such as DYDH, not category ids: the list route compares them with its query.
   */
  categoryCode: string[];
  /**
   * A user id, which gives that user the right to manage the activity.
   */
  createdBy: string;
  /**
   * Outranks the times: a cancelled activity has progress 4 whether or not it has begun.
   */
  cancelled: boolean;
  /** Everybody who takes part, by user id. */
  people: Map<string, Attendance>;
  /** Those that were asked as a whole. */
  orgIds: string[];
  /** Who may speak in a video meeting. */
  interactions: string[];
  photos: PhotoRow[];
  replays: { playUrl: string }[];
}

/**
 * The ids come from the position, so the order matters: ZTDR is seventh and becomes `category-7`,
 * which the seeded summaries below name literally.
 */
export const categories = [
  ['DYDH', '党员大会'],
  ['ZBWYH', '支部委员会'],
  ['DXZH', '党小组会'],
  ['JDK', '讲党课'],
  ['ZZSHH', '组织生活会'],
  ['MZSHH', '民主生活会'],
  ['ZTDR', '主题党日'],
  ['OTHER', '其他活动'],
].map(([code, name], index) => ({ id: `category-${index + 1}`, code: code!, name: name! }));

/**
 * What the list route looks for when it is asked for the category SHYK.
 */
const threeMeetings = ['DYDH', 'ZBWYH', 'DXZH', 'JDK'];

/** Name, category, type, start, hours, place, and who takes part: the member's branch unless it says otherwise. */
type Plan = [string, string, ActivityType, number, number, string, ('everybody' | 'without the member')?];

/**
 * A function, so that the clock is read when the seed is built and not when the module loads. A
 * plan's position decides its number, and the seed singles out some numbers (2, 3, 4, 8, 9, 12 and
 * the cancelled ones), so a plan put in between would shift those cases.
 */
const plans = (): Plan[] => {
  const now = Date.now();
  return [
    ['“共建清洁园区”主题党日活动', 'ZTDR', 'COMMON', now - 20 * minute, 3, '园区南门', 'everybody'],
    ['支部党员大会', 'DYDH', 'COMMON', at(9, '14:30'), 2, '综合楼一楼报告厅'],
    ['线上交流：谈谈身边的变化', 'ZZSHH', 'MEETING', now + 10 * minute, 2, '线上'],
    ['党小组会：交流学习体会', 'DXZH', 'COMMON', at(-5, '17:00'), 1.5, '研发楼二楼会议室'],
    ['年度工作通报（直播）', 'DYDH', 'LIVE', now + hour, 2, '综合楼演播室', 'everybody'],
    ['微党课直播：从一张老照片讲起', 'JDK', 'LIVE', now - 30 * minute, 2, '党群服务中心一楼'],
    ['支委会：讨论明年学习计划', 'ZBWYH', 'MEETING', now - 10 * minute, 2, '研发楼五楼小会议室'],
    ['微党课：怎样当好志愿者', 'JDK', 'MEETING', at(-8, '15:00'), 1, '线上'],
    ['红色家书诵读会', 'OTHER', 'LIVE', at(-12, '19:00'), 1.5, '党群服务中心二楼', 'without the member'],
    ['民主生活会', 'MZSHH', 'COMMON', at(3, '09:00'), 3, '综合楼三楼会议室'],
    ['组织生活会会前谈心谈话', 'ZZSHH', 'MEETING', at(-2, '16:00'), 1, '线上'],
    [
      '学习贯彻年度重点工作部署、交流基层治理经验并讨论志愿服务长效机制的支部党员大会（扩大会议）',
      'DYDH',
      'COMMON',
      at(-20, '14:00'),
      2.5,
      '云杉路18号综合楼一楼东侧报告厅（请从北门进入，凭工作证领取会议材料）',
    ],
    ...Array.from({ length: 34 }, (_, place): Plan => {
      // Counts down while the dates go back: place 0 is the 34th meeting at offset -9, place 33
      // the first at offset -306.
      return [`第${34 - place}次党小组会`, 'DXZH', 'COMMON', at(-9 - place * 9, '16:30'), 1, '研发楼二楼会议室'];
    }),
  ];
};
/**
 * Numbers counted from one, as in the ids: 10 still lies ahead, 11 is already past.
 */
const cancelled = [10, 11];

/**
 * Ended activities take these in turn: no summary, plain text, and JSON inside a string, so a
 * reader of `summary` meets all three forms.
 */
const summaries = [
  '',
  '会议按计划完成各项议程，大家结合岗位谈了学习体会。',
  '{"title":"党小组会小结","content":"围绕岗位实际交流体会，明确了三项改进措施。"}',
];
/**
 * Chosen by place modulo four; undefined turns into an empty list. Activity 4 has place 3 and gets
 * the web link, which has its address as its file name.
 */
const summaryFiles = [
  undefined,
  [
    { filePath: '/storage/picture/summary-1.jpg', fileName: '合影.jpg' },
    { filePath: '/storage/document/会议记录.pdf', fileName: '会议记录.pdf' },
  ],
  undefined,
  [{ filePath: 'https://example.com/summary/1', fileName: 'https://example.com/summary/1' }],
];
const photoNames = ['合影', '签到', '讨论', '发言', '现场'];

export const activities = seed('activities', (world, random): Activity[] => {
  const { all } = people(world);
  const secretary = account(world, 'secretary');
  const member = account(world, 'member');
  const branch = all.filter((person) => person.orgId === secretary.orgId);
  return plans().map(([subject, category, type, startDate, hours, address, who], place) => {
    const number = place + 1;
    // A plan whose code isn't among the categories would stop the seeding here, as there would be
    // nothing to take the id from.
    const { id, name } = categories.find(({ code }) => code === category)!;
    const endDate = startDate + hours * hour;
    const over = endDate < Date.now();
    const started = startDate < Date.now();
    // A plan without a word on who takes part finds no entry here, and the lookup further down
    // falls back to the whole branch.
    const taking = { everybody: all, 'without the member': branch.filter((person) => person !== member) };
    const attendance = (person: Person): Attendance => {
      const leave = (status: 'asked' | 'granted' | 'refused', remark: string, answer = '') => ({
        leave: { id: `leave-${number}-${person.id}`, at: startDate - 20 * hour, remark, status, answer },
      });
      // The member's fixed cases come before the test for the start, because activities 2 and 3
      // lie ahead and would otherwise get an empty record. In other activities the member is
      // treated like anybody else.
      if (person === member) {
        if (number === 2) return leave('asked', '当天要参加新员工培训，时间冲突。');
        if (number === 8) return leave('granted', '陪家人就医。', '同意，注意补课。');
        if (number === 3) return leave('refused', '临时有事。', '请尽量线上参加。');
      }
      if (!started) return {};
      // A request with the fixed id `leave-1`. It exists only while the branch has at least six
      // people.
      if (number === 4 && person === branch[5]) {
        return { leave: { ...leave('asked', '当天下午值班，无法参加。').leave, id: 'leave-1' } };
      }
      // One draw decides both outcomes. With 0.5 a person has signed in to an activity that is
      // over, but not yet to one still running; above 0.95 they have leave in either; what lies
      // between leaves an empty record.
      const chance = random.next();
      if (chance < (over ? 0.75 : 0.3)) return { signedAt: startDate + random.int(-15, 10) * minute };
      return chance > 0.95 ? leave('granted', '出差在外。', '同意') : {};
    };
    // Variety comes from the place. The number of photos runs 5, 1, 3 and over again, as (0 * 2 +
    // 5) % 6 = 5 and (1 * 2 + 5) % 6 = 1, and is 0 before the start. The second summary entry is
    // dropped where the activity itself is a ZTDR one, so that no tag appears twice.
    return {
      id: `activity-${number}`,
      subject,
      type,
      categoryCode: [category],
      categoryName: [name],
      amTagList: [{ tagId: id, name }],
      activityLabelList: place % 3 ? [] : [{ labelId: 'label-1', labelName: '学习教育' }],
      startDate,
      endDate,
      address,
      desc: `请全体参加人员提前十分钟到场。\n内容：${subject}。\n如不能参加，请提前请假。`,
      cover: place % 4 === 1 ? '' : `/storage/picture/activity-${number}.jpg`,
      userName: secretary.userName,
      createdBy: secretary.id,
      compereId: secretary.id,
      meetingId: type === 'MEETING' ? `80${1000 + number}` : '',
      password: type === 'MEETING' ? `${3150 + number}` : '',
      flvUrl: type === 'LIVE' ? '/storage/video/live' : '',
      issueList: place % 2 ? [{ issueId: 'issue-7', issueTitle: '支部委员会议题：明年学习计划' }] : [],
      scope: who === 'everybody' || number === 12 ? 'org' : 'user',
      orgDeviceVOS: [],
      autoRecordFlag: type === 'COMMON' ? undefined : '1',
      summary: over ? summaries[place % summaries.length] : '',
      summaryEndDate: endDate + 72 * hour,
      summaryLabelList: [],
      summaryFileList: over ? (summaryFiles[place % summaryFiles.length] ?? []) : [],
      summaryList: [
        { name, tagId: id, summary: '', summaryFiles: [] },
        {
          name: '主题党日',
          tagId: 'category-7',
          summary: '现场讨论热烈。',
          summaryFiles: [{ url: '/storage/picture/讨论.jpg' }],
        },
      ].filter(({ tagId }, index) => !index || tagId !== id),
      cancelled: cancelled.includes(number),
      people: new Map((taking[who!] ?? branch).map((person) => [person.id, attendance(person)])),
      // one was called for more organisations than a page of them holds
      orgIds:
        number === 12
          ? Array.from({ length: 230 }, (_, org) => `guest-${org + 1}`)
          : [who === 'everybody' ? 'org-1' : secretary.orgId],
      interactions: [],
      photos: photoNames.slice(0, started ? (place * 2 + 5) % 6 : 0).map((photo, index) => ({
        id: `photo-${number}-${index + 1}`,
        thumbnail: `/storage/picture/${photo}-${number}x256.jpg`,
        origin: `/storage/picture/${photo}-${number}.jpg`,
      })),
      replays: over && type !== 'COMMON' && number !== 9 ? [{ playUrl: '/storage/video/replay' }] : [],
    };
  });
});

export const activity = (world: World, id: string) => find(activities(world), id, '活动');

/** Whoever called it and the administrators manage an activity. */
export const manages = (user: Person, { createdBy }: Activity) => createdBy === user.id || user.role === 'admin';

/**
 * 1 is ahead, 2 running, 3 over, 4 cancelled. The start itself counts as running and the end
 * itself as over.
 */
function progress({ startDate, endDate, cancelled: off }: Activity): number {
  if (off) return 4;
  if (Date.now() < startDate) return 1;
  return Date.now() < endDate ? 2 : 3;
}

/** An activity as one user gets it. */
export function recordFor(user: Person, item: Activity): ActivityRecord {
  // Takes out what only the server keeps. A new field of that kind has to be named here too, or it
  // goes out with the record.
  const { people: taking, photos: _p, replays: _r, orgIds: _o, interactions: _i, cancelled: off, ...record } = item;
  // Undefined for a manager who doesn't take part: they get join status 0 and aren't a member.
  // Leave that is only asked for or was refused gives 0 as well.
  const own = taking.get(user.id);
  const operation = manages(user, item);
  return {
    ...record,
    progressStatus: progress(item),
    activityStatus: off ? 2 : 1,
    joinStatus: own?.signedAt ? '1' : own?.leave?.status === 'granted' ? '2' : '0',
    operation,
    leave: operation,
    loginUserIsMember: !!own,
  };
}

/**
 * Fields missing here don't reach the lists, although the cast in `rowFor` still promises a full
 * record.
 */
const inLists =
  'id subject type categoryName amTagList startDate endDate address cover progressStatus activityStatus joinStatus'.split(
    ' ',
  );

/** What a list brings of it. */
const rowFor = (user: Person, item: Activity) =>
  Object.fromEntries(
    Object.entries(recordFor(user, item)).filter(([field]) => inLists.includes(field)),
  ) as unknown as ActivityRecord;

/** The activities that a user takes part in or manages, the latest first. */
export const activitiesOf = (world: World, user: Person) =>
  activities(world)
    .filter((item) => item.people.has(user.id) || manages(user, item))
    .toSorted((one, other) => other.startDate - one.startDate);

/**
 * The status route adds '0' for no request at all.
 */
const leaveStatus = { asked: '1', granted: '2', refused: '3' };

export function activityRoutes({ get }: Routes): void {
  get<Page<ActivityRecord>>('/api/amActivity/list', (call) => {
    // Without a category everything passes. SHYK stands for four codes at once; any other value
    // has to match a code exactly.
    const category = call.query('category');
    const wanted = category === 'SHYK' ? threeMeetings : [category];
    const rows = activitiesOf(call.world, call.user).filter(
      ({ categoryCode }) => !category || categoryCode.some((code) => wanted.includes(code)),
    );
    // Rows are made only after the filter, which needs `categoryCode`, a field that rows no longer
    // have.
    return page(
      rows.map((item) => rowFor(call.user, item)),
      call,
    );
  });

  get<ActivityRecord>('/api/amActivity/detail/:id', ({ world, user, param }) =>
    recordFor(user, activity(world, param('id'))),
  );

  get<PhotoRow[]>('/api/amPhoto/list', ({ world, query }) => activity(world, query('activityId')).photos);

  // The groups overlap, so they needn't add up to `sum`. Of ten people with six signed in, one
  // granted leave, two asking and one silent, `notSignIn` is 3 and includes the two in
  // `vacateLoad`. Somebody who signed in despite granted leave counts in both `signIn` and
  // `vacate`.
  get<SignCounts>('/api/amUser2activity/statusNum', ({ world, query }) => {
    const taking = [...activity(world, query('activityId')).people.values()];
    const count = (fits: (one: Attendance) => unknown) => taking.filter(fits).length;
    return {
      signIn: count(({ signedAt }) => signedAt),
      notSignIn: count(({ signedAt, leave }) => !signedAt && leave?.status !== 'granted'),
      sum: taking.length,
      vacate: count(({ leave }) => leave?.status === 'granted'),
      vacateLoad: count(({ leave }) => leave?.status === 'asked'),
    };
  });

  get<OwnAttendance>('/api/amUser2activity/status', ({ world, user, query }) => {
    // Somebody who doesn't take part gets the same '0' as a participant without a request.
    const leave = activity(world, query('activityId')).people.get(user.id)?.leave;
    return { status: leave ? leaveStatus[leave.status] : '0', remark: leave?.remark, leaveResult: leave?.answer };
  });

  get<{ playUrl: string }[]>('/api/amVideo/listVideo', ({ world, query }) => {
    return activity(world, query('activityId')).replays;
  });
}
