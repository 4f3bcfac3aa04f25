/*
 * Builds a set of notices and serves them as a paged list and one at a time. Hand-written notices
 * come first, followed by eighteen monthly ones dated from the current month backwards. Both kinds
 * pass through one last step that numbers them and turns their lines into HTML. The list route
 * leaves that HTML out, while the route with an id answers the full record.
 */
import type { NoticeListRecord } from '../../src/container/mine/content/api';
import { page, type Page } from '../core/paging';
import { find, type Routes } from '../core/routes';
import { at, seed } from '../core/world';

interface Announcement extends NoticeListRecord {
  title: string;
  /** Its text as HTML. */
  txt: string;
  origin: string;
}

/**
 * A row holds the title, the origin and at least one paragraph of text.
 */
const texts: [string, string, ...string[]][] = [
  [
    '关于做好年度组织生活会会前准备工作的通知',
    '党委组织部',
    '请各支部于本月二十日前完成会前学习和谈心谈话，认真撰写对照检查材料。',
    '支部书记与委员之间、委员与党员之间要普遍开展谈心谈话，做到坦诚相见、交流思想。',
  ],
  [
    '关于组织开展第四季度党章知识测试的通知',
    '党委宣传部',
    '测试在“学习考试”中进行，开放时间为本月一日至月底，每人可作答三次，取最高成绩。',
  ],
  ['关于调整党群服务中心开放时间的通知', '党群服务中心', '自下周一起，开放时间调整为每日九时至二十时，周末照常开放。'],
  ['关于征集微心愿的通知', '志愿服务队', '请各支部结合走访情况，于本周五前在“微心愿”中提交。'],
  [
    '关于开展“共建清洁园区”志愿服务活动并同步征集活动照片、心得体会和先进事迹材料的通知',
    '志愿服务队',
    '活动于周六上午八时三十分在南门集合，请着便装，自带水杯。',
  ],
  ['关于规范党费交纳工作的提醒', '党委组织部', '请于每月二十五日前通过“党费交纳”完成当月交纳。'],
  ['系统升级维护公告', '信息中心', '本周六零时至六时进行系统升级，期间暂停使用，请提前安排工作。'],
];

const announcements = seed('announcements', (): Announcement[] => {
  // The position sets the date: row 0 falls one day back at 9:05, row 6 twenty-five days back at
  // 15:05. The hour is 9 plus the position, so more than fifteen rows would run past 23.
  const recent = texts.map(([title, origin, ...lines], place) => ({
    title,
    origin,
    lines,
    publishedAt: at(-place * 4 - 1, `${9 + place}:05`),
  }));
  const monthly = Array.from({ length: 18 }, (_, place) => {
    const date = new Date();
    // Setting the day to 1 together with the month avoids an overflow: on 31 March, going back one
    // month alone would ask for 31 February and land in March again. A negative month rolls into
    // the year before.
    date.setMonth(date.getMonth() - place - 1, 1);
    return {
      title: `${date.getMonth() + 1}月份支部工作安排`,
      origin: '党委办公室',
      lines: ['请各支部按照安排推进学习、活动和台账整理工作。'],
      publishedAt: date.setHours(8, 30, 0, 0),
    };
  });
  // Ids follow the position in the joined list, so the seven written notices take notice-1 to
  // notice-7 and the months start at notice-8. A new row in the texts shifts the ids after it.
  return [...recent, ...monthly].map(({ lines, ...announcement }, place) => ({
    ...announcement,
    id: `notice-${place + 1}`,
    txt: lines.map((line) => `<p>${line}</p>`).join(''),
  }));
});

/** The notices that are published to everybody. */
export function announcementArea({ get }: Routes): void {
  get<Page<NoticeListRecord>>('/api/cms/content/tzgg', (call) =>
    page(
      announcements(call.world).map(({ txt: _txt, ...row }) => row),
      call,
    ),
  );
  get<Announcement>('/api/cms/content/tzgg/:id', ({ world, param }) => find(announcements(world), param('id'), '通知'));
}
