/*
 * Ties the codes that notices and to-dos carry to the page that opens for them. The table is
 * plain, ordered data: a lookup compares a name with the `paths` of the rows and takes `link`,
 * `params` and the pictures from the row it finds. Several codes may lead to one row, and several
 * rows may lead to one route, as the four with `News` do. Pictures sit behind getters, so loading
 * this module doesn't yet load them.
 */
import type { ImageSourcePropType } from 'react-native';

/** The page that shows the one thing a notice or to-do is about. */
export interface PageEntry {
  /**
   * Not unique: two rows are called 微课, one for the list of lessons and one for a single course.
   */
  title: string;
  /**
   * The route to open. It is a plain string, so the compiler doesn't compare it with `RouteName`;
   * a new value has to be checked by hand.
   */
  link: string;
  /** Route names, topic codes and to-do types that select the row. */
  paths: string[];
  /**
   * Differs from row to row even where `link` is the same, so it tells the `News` rows apart and
   * `link` doesn't.
   */
  pageKey: string;
  /** Shown beside to-do rows. */
  smallIcon?: ImageSourcePropType;
  /**
   * Independent of `smallIcon`: a row may have both, one or neither, so whoever reads either must
   * expect undefined.
   */
  icon?: ImageSourcePropType;
  /**
   * What the page is opened with. A `title` in here is what `titleOr` puts into the header in
   * place of its own.
   */
  params?: Record<string, any>;
}

/** Lookups take the first match, so the order counts. */
export const pageTable: readonly PageEntry[] = [
  {
    title: '消息详情',
    link: 'NotificationDetail',
    paths: ['NotificationDetail'],
    pageKey: 'APP_MENU_KEY_NOTIFICATION_DETAIL',
  },
  {
    title: '书记信箱',
    link: 'EditLetterPage',
    paths: ['secretaryMail', 'TOPIC_CODE_MAIL'],
    pageKey: 'APP_MENU_KEY_SJXX',
    // A getter runs its `require` when the picture is read. Copying a row with a spread reads
    // every getter and so loads its pictures at once.
    get smallIcon() {
      return require('../images/home/exam.png');
    },
    get icon() {
      return require('../images/icons/dw_sjxx_icon.png');
    },
  },
  {
    title: '学习考试',
    link: 'StudyExamTransitionPage',
    paths: ['EXAM', 'TOPIC_CODE_XXKS'],
    pageKey: 'APP_MENU_KEY_LEARN_TEST_TRANSITION',
    // The same file as in the row for `secretaryMail`, so a new drawing under this name changes
    // both rows.
    get smallIcon() {
      return require('../images/home/exam.png');
    },
  },
  {
    title: '党员会诊',
    link: 'PartyConsultation',
    paths: ['APPOINTMENT', 'TOPIC_CODE_DYHZ', 'personalConsultation'],
    pageKey: 'APP_MENU_KEY_PERSONAL_CONSULTATION',
    get smallIcon() {
      return require('../images/home/appointment.png');
    },
  },
  {
    title: '投票调查',
    link: 'QuestionnaireExam',
    paths: ['VOTE', 'TOPIC_CODE_TPDC', 'polls'],
    pageKey: 'APP_MENU_KEY_POLLS',
    get smallIcon() {
      return require('../images/home/vote.png');
    },
  },
  {
    title: '活动',
    link: 'ActivityTransitionPage',
    paths: [
      'ACTIVITY',
      'TOPIC_CODE_DXZH',
      'TOPIC_CODE_DYDH',
      'TOPIC_CODE_JDK',
      'TOPIC_CODE_SHYK',
      'TOPIC_CODE_MZSHH',
      'TOPIC_CODE_QTHD',
      'TOPIC_CODE_ZBWYH',
      'TOPIC_CODE_ZTDR',
      'TOPIC_CODE_ZZSHH',
    ],
    pageKey: 'APP_MENU_KEY_ACTIVITY_TRANSITION',
    params: { title: '活动' },
    // All ten codes above share this picture and the title in `params`; a kind of activity that
    // needs its own must get its own row.
    get smallIcon() {
      return require('../images/home/activity.png');
    },
  },
  {
    title: '党费交纳',
    link: 'MyPartyMembershipDues',
    paths: ['PAY', 'TOPIC_CODE_PAY', 'DuesPay'],
    pageKey: 'APP_MENU_KEY_DUES_PAY',
    get smallIcon() {
      return require('../images/home/pay.png');
    },
  },
  {
    title: '资讯',
    link: 'News',
    paths: ['XWZX', 'TOPIC_CODE_DAILY_XWZX'],
    pageKey: 'APP_MENU_KEY_NEWS',
    get smallIcon() {
      return require('../images/home/news.png');
    },
  },
  {
    title: '学习视频',
    link: 'LearnVideos',
    paths: ['XXSP', 'TOPIC_CODE_DAILY_XXSP'],
    pageKey: 'APP_MENU_KEY_SERIES',
    get smallIcon() {
      return require('../images/home/xxsp.png');
    },
  },
  {
    title: '学习总结',
    link: 'EditLearningSummary',
    paths: ['XXXD', 'TOPIC_CODE_DAILY_XXXD'],
    pageKey: 'APP_MENU_KEY_LEARN_SUMMARY',
    get smallIcon() {
      return require('../images/home/xxzj.png');
    },
  },
  { title: '微课', link: 'MicroLessonList', paths: ['TOPIC_CODE_LESSON'], pageKey: 'APP_MENU_KEY_COURSE_LIST' },
  {
    title: '微课',
    link: 'CourseDetail',
    paths: ['COURSE', 'TOPIC_CODE_DAILY_COURSE'],
    pageKey: 'APP_MENU_KEY_COURSE',
    // `TOPIC_CODE_LESSON` is not among these codes: it selects the row above, which opens the list
    // instead of one course.
    get smallIcon() {
      return require('../images/home/course.png');
    },
  },
  {
    title: '学习原著',
    link: 'BookTransitionPage',
    paths: ['TOPIC_CODE_DAILY_XXYZ', 'XXYZ'],
    pageKey: 'APP_MENU_KEY_BOOK_TRANSITION',
    get smallIcon() {
      return require('../images/home/eBook.png');
    },
  },
  {
    title: '任务管理',
    link: 'TaskManagementDetail',
    paths: ['TOPIC_CODE_TASK', 'TASK'],
    pageKey: 'APP_MENU_KEY_TASK_MANAGEMENT',
    get smallIcon() {
      return require('../images/home/small_task.png');
    },
  },
  {
    title: '通知公告',
    link: 'NotificationNoticeDetailPage',
    paths: ['TOPIC_CODE_DAILY_TZGG', 'TZGG'],
    pageKey: 'APP_MENU_KEY_TZGG',
    get smallIcon() {
      return require('../images/home/notice.png');
    },
  },
  { title: '信息', link: 'PushText', paths: ['gridHandle'], pageKey: 'APP_MENU_KEY_PUSH_TEXT' },
  {
    title: '议题管理',
    link: 'IssuesDetail',
    paths: ['ISSUE'],
    pageKey: 'APP_MENU_KEY_ISSUE_DETAIL',
    get smallIcon() {
      return require('../images/home/yiti.png');
    },
  },
  {
    title: '发文管理',
    link: 'RedTapeDetail',
    paths: ['POSTMANAGE'],
    pageKey: 'APP_MENU_KEY_RED_TAPE_DETAIL',
    get smallIcon() {
      return require('../images/home/fawen.png');
    },
  },
  {
    title: '组织部工作',
    link: 'News',
    paths: ['ZZBGZ'],
    pageKey: 'APP_MENU_KEY_ZZBGZ',
    // Opens the same route as the row for `XWZX`, but with its own title, `pageKey` and picture.
    get smallIcon() {
      return require('../images/home/zzbgz.png');
    },
  },
  {
    title: '专题管理',
    link: 'News',
    paths: ['ZTGL'],
    pageKey: 'APP_MENU_KEY_FOREVER',
    get smallIcon() {
      return require('../images/home/ztgl.png');
    },
  },
  {
    title: '请假详情',
    link: 'Leave',
    paths: ['LEAVE', 'TOPIC_CODE_LEAVE'],
    pageKey: 'APP_MENU_KEY_LEAVE',
    get smallIcon() {
      return require('../images/home/leave.png');
    },
  },
  {
    title: '三务公开',
    link: 'News',
    paths: ['SWGK'],
    pageKey: 'APP_MENU_KEY_SWGK',
    get smallIcon() {
      return require('../images/home/swgk.png');
    },
  },
  {
    title: '网格治理',
    link: 'GridProblemDetail',
    paths: ['GRID', 'TOPIC_CODE_GRID'],
    pageKey: 'APP_MENU_KEY_GRID',
    // Only `icon` is given here, so `smallIcon` is undefined for this row.
    get icon() {
      return require('../images/icons/wggl.png');
    },
  },
  {
    title: '微心愿',
    link: 'HelpParirsDetailPage',
    paths: ['TOPIC_CODE_MINUTE_WISH', 'TOPIC_CODE_MINUTE_WITH'],
    pageKey: 'APP_MENU_KEY_WXY',
    // Shares its file with the row for `GRID`. Both spellings of the code, ending in WISH and in
    // WITH, select this row.
    get icon() {
      return require('../images/icons/wggl.png');
    },
  },
  { title: '被督办记录', link: 'DuBanList', paths: ['TOPIC_CODE_WARNING_URGE'], pageKey: 'APP_PAGE_KEY_DU_BAN' },
  { title: '发展党员', link: 'JoinParty', paths: ['TOPIC_CODE_DEVELOP'], pageKey: 'APP_PAGE_KEY_JOIN_PARTY' },
];
