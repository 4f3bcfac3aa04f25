/**
 * Names the choice that narrows nothing: `useDayTasks` leaves the type out of its request for it,
 * while the other keys are sent as they stand.
 */
export const allTypes = 'ALL';

/** What the list can be narrowed to. */
export const taskTypes: readonly [type: string, title: string][] = [
  [allTypes, '全部'],
  ['APPOINTMENT', '党员会诊'],
  ['VOTE', '投票调查'],
  ['COURSE', '学习微课'],
  ['EXAM', '学习考试'],
  ['ACTIVITY', '活动'],
  ['ISSUE', '议题'],
  ['PAY', '党费缴纳'],
  ['TASK', '任务管理'],
  ['SWGK', '三务公开'],
  ['ZTGL', '专题管理'],
  ['ZZBGZ', '组织部工作'],
  ['TZGG', '通知公告'],
  ['XXYZ', '学习原著'],
  ['XXSP', '学习视频'],
  ['XWZX', '新闻资讯'],
  ['LEAVE', '请假'],
  ['POSTMANAGE', '发文管理'],
];
