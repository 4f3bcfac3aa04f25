/*
 * Keeps the notices of a world in one list for all users and serves them as a paged list, by
 * source, and as unread counts for the app's functions. The list starts with samples for four
 * accounts, and `addNotice` puts later ones in front. Routes reach it through two views by user,
 * the unread ones and all of them by time; both hand out the kept objects, so a status set on them
 * lasts. The topic of a notice decides its source, and also the function at which it shows as
 * unread.
 */
import type { NoticeRecord, NoticeSourceSummary } from '../../src/container/information/notices/api';
import type { UnreadEntry } from '../../src/store/state';
import { page, type Page } from '../core/paging';
import { account, type Person } from '../core/people';
import { find, Refusal, since, type Routes } from '../core/routes';
import { at, seed, type World } from '../core/world';
import { clearShareNews, countShareNews } from '../interaction/shareNews';

export interface Notice extends NoticeRecord {
  /**
   * The owner. Since one list holds everybody's notices, each route has to narrow it by this
   * before it shows or changes anything.
   */
  userId: string;
}

/** What the app shows as unread at a function: topic, the function's resource path, and how. */
const topics: Record<string, { resPath: string; source: string; showType?: string }> = {
  TOPIC_CODE_XXKS: { resPath: 'learnTest', source: 'XXKS', showType: 'RED_COUNT' },
  TOPIC_CODE_DYHZ: { resPath: 'personalConsultation', source: 'DYHZ' },
  TOPIC_CODE_TPDC: { resPath: 'polls', source: 'NOTICE', showType: 'RED_COUNT' },
  TOPIC_CODE_DYDH: { resPath: 'partyGeneralMeetings', source: 'ACTIVITY' },
  TOPIC_CODE_ZBWYH: { resPath: 'partyBranchCommittees', source: 'ACTIVITY' },
  TOPIC_CODE_DXZH: { resPath: 'partyGroupMeetings', source: 'ACTIVITY' },
  TOPIC_CODE_JDK: { resPath: 'partyLectures', source: 'ACTIVITY' },
  TOPIC_CODE_ZZSHH: { resPath: 'orgDemocraticLife', source: 'ACTIVITY' },
  TOPIC_CODE_MZSHH: { resPath: 'meetDemocraticLife', source: 'ACTIVITY' },
  TOPIC_CODE_ZTDR: { resPath: 'thematicDay', source: 'ACTIVITY', showType: 'RED_COUNT' },
  TOPIC_CODE_QTHD: { resPath: 'other', source: 'ACTIVITY' },
  TOPIC_CODE_PAY: { resPath: 'DuesPay', source: 'PAY' },
  TOPIC_CODE_DAILY_TZGG: { resPath: 'notice', source: 'NOTICE', showType: 'RED_COUNT' },
  TOPIC_CODE_TASK: { resPath: 'taskManage', source: 'TASK', showType: 'RED_COUNT' },
  TOPIC_CODE_MAIL: { resPath: 'secretaryMail', source: 'MAIL' },
  TOPIC_CODE_GRID: { resPath: 'gridHandle', source: 'GRID' },
  TOPIC_CODE_MINUTE_WISH: { resPath: 'minutewish', source: 'WXY' },
  TOPIC_CODE_DAILY_XWZX: { resPath: 'newsPage', source: 'NOTICE' },
  TOPIC_CODE_DAILY_XXYZ: { resPath: 'myLearn', source: 'PLAN' },
};
/**
 * A topic that is not in the table counts as a system message.
 */
const sourceOf = (topicId: string) => topics[topicId]?.source ?? 'SYSTEM';

/**
 * Needs a name for each source used in `topics`, and for `SYSTEM`, because the summary by source
 * reads it with an assertion.
 */
const sourceNames: Record<string, string> = {
  XXKS: '学习考试',
  ACTIVITY: '组织活动',
  PAY: '党费交纳',
  NOTICE: '通知公告',
  MAIL: '书记信箱',
  DYHZ: '党员会诊',
  GRID: '网格治理',
  PLAN: '学习计划',
  TASK: '任务管理',
  WXY: '微心愿',
  SYSTEM: '系统消息',
};

/** Notices of the sample accounts: topic, title, text, id of the item, days ago, time of day, read. */
const samples: [string, string, string, string, number, string, boolean?][] = [
  [
    'TOPIC_CODE_ZTDR',
    '主题党日',
    '本周五下午开展“共建清洁园区”主题党日活动，请提前做好准备。',
    'activity-1',
    0,
    '08:40',
  ],
  ['TOPIC_CODE_XXKS', '学习考试', '第四季度党章知识测试已开放，请在月底前完成。', 'exam-1', -1, '15:20'],
  ['TOPIC_CODE_DAILY_TZGG', '通知公告', '关于做好年度组织生活会会前准备工作的通知', 'notice-1', -1, '10:05'],
  ['TOPIC_CODE_PAY', '党费交纳', '本月党费尚未交纳，请及时办理。', 'pay-1', -2, '09:30'],
  [
    'TOPIC_CODE_TASK',
    '关于整理支部上半年活动台账并补齐签到表、会议记录和活动照片的任务提醒',
    '请于本周内补齐签到表、会议记录和活动照片，并按月份归档到共享文件夹；缺少照片的活动请附书面说明，由支部书记签字确认后一并归档。',
    'task-1',
    -2,
    '08:15',
  ],
  ['TOPIC_CODE_TPDC', '投票调查', '邀请您参加职工食堂满意度调查。', 'vote-1', -3, '11:12'],
  ['TOPIC_CODE_DXZH', '党小组会', '党小组会会议记录已上传，请查阅。', 'activity-4', -5, '17:45', true],
  ['TOPIC_CODE_MAIL', '书记信箱', '您的来信已有答复，请查阅。', 'mail-1', -6, '16:20', true],
  ['TOPIC_CODE_GRID', '网格治理', '您上报的“三号楼东侧路灯不亮”已处理完毕。', 'grid-1', -6, '10:45', true],
  ['TOPIC_CODE_MINUTE_WISH', '微心愿', '您认领的微心愿已确认完成，感谢您的付出！', 'wish-1', -7, '13:30', true],
  ['TOPIC_CODE_DAILY_XXYZ', '学习计划', '本周学习计划：阅读原著第一章至第三章。', 'book-1', -7, '08:00', true],
  ['TOPIC_CODE_DYHZ', '党员会诊', '您的年度党性体检报告已生成。', 'appointment-1', -8, '14:00', true],
  ['TOPIC_CODE_DAILY_XWZX', '资讯', '支部推荐：基层党建工作经验选编（三）', 'news-3', -12, '09:00', true],
  ['SYSTEM', '系统消息', '系统将于本周六凌晨进行例行维护，期间部分功能暂停使用。', '', -15, '18:30', true],
  ...Array.from({ length: 26 }, (_, place): (typeof samples)[number] => [
    'TOPIC_CODE_DXZH',
    '党小组会',
    `第${26 - place}次党小组会的会议记录已上传，请查阅。`,
    'activity-4',
    -18 - place * 9,
    '17:30',
    true,
  ]),
];

/**
 * Each of the four accounts gets its own 40 notices, 14 written out and 26 counted down, so
 * reading one changes nothing for the others. The counted ones run from number 26, 18 days back,
 * to number 1, 243 days back (18 + 25 × 9).
 */
export const notices = seed('notices', (world) =>
  (['member', 'secretary', 'admin', 'activist'] as const).flatMap((role) =>
    samples.map(([topicId, topicName, content, id, days, time, read], index): Notice => {
      return {
        id: `notice-${role}-${index + 1}`,
        userId: account(world, role).id,
        topicId,
        topicName,
        content,
        createdAt: at(days, time),
        intro: JSON.stringify({ id }),
        status: read ? 'YES_READ' : 'NO_READ',
        source: sourceOf(topicId),
      };
    }),
  ),
);

/** Keeps a notice for a user, as if the server had just sent it. */
export function addNotice(world: World, user: Person, frame: Record<string, any>): Notice {
  const topicId = String(frame.topicCode ?? 'SYSTEM');
  // The frame has to bring an `id`, for which there is no default as there is for topic, title and
  // text. `intro` is kept as text: a string passes as it is, anything else is turned into JSON,
  // and a missing one becomes `{}`.
  const notice: Notice = {
    id: String(frame.id),
    userId: user.id,
    topicId,
    topicName: String(frame.title ?? '消息'),
    content: String(frame.content ?? ''),
    createdAt: Date.now(),
    intro: typeof frame.intro === 'string' ? frame.intro : JSON.stringify(frame.intro ?? {}),
    status: 'NO_READ',
    source: sourceOf(topicId),
  };
  notices(world).unshift(notice);
  return notice;
}

/**
 * The array is new but the notices in it are the kept ones, so callers may mark them as read while
 * they loop.
 */
const unreadOf = (world: World, user: Person) =>
  notices(world).filter(({ userId, status }) => userId === user.id && status === 'NO_READ');

export function noticeArea({ get, post, put }: Routes): void {
  get<number>('/api/push/pushNotice', ({ world, user }) => unreadOf(world, user).length);

  // `toSorted` makes a new array; a plain `sort` would do no harm after the filter either, but the
  // order by time matters, since the summary takes the first of each source as the latest.
  const own = (world: World, user: Person) =>
    notices(world)
      .filter(({ userId }) => userId === user.id)
      .toSorted((one, other) => other.createdAt - one.createdAt);

  get<Page<NoticeRecord>>('/api/push/pushNotice/getList', (call) => {
    const { world, user, query } = call;
    // Without a source in the query all of the user's notices are listed. The filter runs before
    // the paging, so totals and pages fit the chosen source.
    return page(
      own(world, user).filter(({ source }) => !query('source') || source === query('source')),
      call,
    );
  });

  post<NoticeSourceSummary[]>('/api/push/pushNotice/getListForType', ({ world, user }) => {
    since(world, '1.9.0');
    const all = own(world, user);
    // A set keeps the order of first entry, and the notices come newest first, so the sources are
    // ordered by their latest notice.
    return [...new Set(all.map(({ source }) => source))].map((source) => {
      const listed = all.filter((notice) => notice.source === source);
      // There is at least one, as the source was taken from these same notices.
      const { content, createdAt } = listed[0]!;
      const unRead = listed.some(({ status }) => status === 'NO_READ');
      return { source, topicName: sourceNames[source]!, content, createdAt, unRead };
    });
  });

  post('/api/push/pushNotice/read', ({ world, user, body }) => {
    // Marking everything needs the explicit `yes`; any other value is refused and changes nothing.
    if (body.all !== 'yes') throw new Refusal('参数校验失败');
    for (const notice of unreadOf(world, user)) notice.status = 'YES_READ';
  });

  get<Notice>('/api/push/pushNotice/details', ({ world, user, query }) => {
    // Looking among the user's own notices keeps those of others out of reach. The status is
    // written on the kept notice, so opening it also lowers the unread counts.
    return Object.assign(find(own(world, user), query('noticeId'), '消息'), { status: 'YES_READ' });
  });

  post<UnreadEntry[]>('/api/v1.9/notice/count', ({ world, user }) => {
    since(world, '1.9.0');
    // Counted by topic, not by source: topics of the same source, such as the kinds of meeting,
    // each get their own entry. The untouched samples give six entries with a count of 1.
    const counts = new Map<string, UnreadEntry & { count: number }>();
    for (const { topicId } of unreadOf(world, user)) {
      const topic = topics[topicId];
      // Topics without a function, such as `SYSTEM`, have no place to show a mark. They are left
      // out here but still count in the plain number of unread notices.
      if (!topic) continue;
      const { resPath, showType = 'RED_POINT' } = topic;
      // The first notice of a topic starts from 0 and is raised to 1 below; a second one finds
      // that entry and makes it 2.
      const entry = counts.get(topicId) ?? { count: 0, resPath, resourceType: topicId, showType };
      counts.set(topicId, { ...entry, count: entry.count + 1 });
    }
    return [...counts.values(), ...countShareNews(world, user)];
  });

  put('/api/v1.9/notice/clear', ({ world, user, query }) => {
    since(world, '1.9.0');
    const type = query('resourceType');
    if (!type) throw new Refusal('缺少参数：resourceType');
    // The type may belong to share news or to a notice topic, so both are cleared; the notices are
    // matched by `topicId`, the same value that the count gave out as `resourceType`.
    clearShareNews(world, user, type);
    for (const notice of unreadOf(world, user)) if (notice.topicId === type) notice.status = 'YES_READ';
  });

  post('/api/push/pushUser2reg/associated', ({ body }) => {
    // The type must be the number 0 or 1; the text `"1"` is refused, as `includes` does not
    // convert. Nothing is stored.
    if (!body.registrationId || ![0, 1].includes(body.type)) throw new Refusal('参数校验失败');
  });

  get('/api/pushRecord/getRsMessageByCode', () => {});
}
