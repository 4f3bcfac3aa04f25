/*
 * Maps the code of a notice or to-do to the page that shows that one item. PageRegistry searches
 * the rows by paths and hands the link of the chosen row to the navigator. Many codes also stand
 * in the menu table but lead elsewhere: 'TOPIC_CODE_TASK' opens TaskManagementList there and
 * TaskManagementDetail here. Pictures are required when read, with one exception, the activity
 * row.
 */
import type { ImageSourcePropType } from 'react-native';
import type { RouteName } from '~/navigation/routes';

/** The page that shows the one thing a notice or to-do is about. */
export interface PageEntry {
  title: string;
  /**
   * Not unique: four rows open News, so a row can't be found again by its link.
   */
  link: RouteName;
  /** Route names, topic codes and to-do types that select the row. */
  paths: string[];
  /**
   * May equal a menu key without meaning the same page: APP_MENU_KEY_SERIES goes to VideoList in
   * the menu table and to LearnVideos here.
   */
  pageKey: string;
  /** Shown beside to-do rows. */
  smallIcon?: ImageSourcePropType;
  /**
   * Set for three rows only, those of EditLetterPage, GridProblemDetail and HelpParirsDetailPage;
   * elsewhere it is undefined.
   */
  icon?: ImageSourcePropType;
  /**
   * Only the activity row has any. jumpForDetail takes just the link from a row, so a caller that
   * wants these has to pass them itself.
   */
  params?: Record<string, any>;
}

/**
 * Has no argument for params, so the activity row spreads the result into a new object and adds
 * them there.
 */
const page = (
  title: string,
  link: RouteName,
  pageKey: string,
  paths: string[],
  smallPicture?: () => ImageSourcePropType,
  picture?: () => ImageSourcePropType,
): PageEntry => ({
  title,
  link,
  pageKey,
  paths,
  // That spread reads the getters at once: the activity row holds plain values, and its small
  // picture is required as soon as the table loads.
  get smallIcon() {
    return smallPicture?.();
  },
  // To give a row a large picture alone, pass undefined for the small one, as the
  // GridProblemDetail row does.
  get icon() {
    return picture?.();
  },
});

/** Title, route, page key, the codes that select the row, its pictures. Lookups take the first match. */
export const pageTable: readonly PageEntry[] = [
  page('消息详情', 'NotificationDetail', 'APP_MENU_KEY_NOTIFICATION_DETAIL', ['NotificationDetail']),
  page(
    '书记信箱',
    'EditLetterPage',
    'APP_MENU_KEY_SJXX',
    ['secretaryMail', 'TOPIC_CODE_MAIL'],
    () => require('~/images/home/exam.png'),
    () => require('~/images/icons/dw_sjxx_icon.png'),
  ),
  page('学习考试', 'StudyExamTransitionPage', 'APP_MENU_KEY_LEARN_TEST_TRANSITION', ['EXAM', 'TOPIC_CODE_XXKS'], () =>
    require('~/images/home/exam.png'),
  ),
  page(
    '党员会诊',
    'PartyConsultation',
    'APP_MENU_KEY_PERSONAL_CONSULTATION',
    ['APPOINTMENT', 'TOPIC_CODE_DYHZ', 'personalConsultation'],
    () => require('~/images/home/appointment.png'),
  ),
  page('投票调查', 'QuestionnaireExam', 'APP_MENU_KEY_POLLS', ['VOTE', 'TOPIC_CODE_TPDC', 'polls'], () =>
    require('~/images/home/vote.png'),
  ),
  {
    ...page(
      '活动',
      'ActivityTransitionPage',
      'APP_MENU_KEY_ACTIVITY_TRANSITION',
      [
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
      () => require('~/images/home/activity.png'),
    ),
    params: { title: '活动' },
  },
  page('党费交纳', 'MyPartyMembershipDues', 'APP_MENU_KEY_DUES_PAY', ['PAY', 'TOPIC_CODE_PAY', 'DuesPay'], () =>
    require('~/images/home/pay.png'),
  ),
  page('资讯', 'News', 'APP_MENU_KEY_NEWS', ['XWZX', 'TOPIC_CODE_DAILY_XWZX'], () => require('~/images/home/news.png')),
  page('学习视频', 'LearnVideos', 'APP_MENU_KEY_SERIES', ['XXSP', 'TOPIC_CODE_DAILY_XXSP'], () =>
    require('~/images/home/xxsp.png'),
  ),
  page('学习总结', 'EditLearningSummary', 'APP_MENU_KEY_LEARN_SUMMARY', ['XXXD', 'TOPIC_CODE_DAILY_XXXD'], () =>
    require('~/images/home/xxzj.png'),
  ),
  page('微课', 'MicroLessonList', 'APP_MENU_KEY_COURSE_LIST', ['TOPIC_CODE_LESSON']),
  page('微课', 'CourseDetail', 'APP_MENU_KEY_COURSE', ['COURSE', 'TOPIC_CODE_DAILY_COURSE'], () =>
    require('~/images/home/course.png'),
  ),
  page('学习原著', 'BookTransitionPage', 'APP_MENU_KEY_BOOK_TRANSITION', ['TOPIC_CODE_DAILY_XXYZ', 'XXYZ'], () =>
    require('~/images/home/eBook.png'),
  ),
  page('任务管理', 'TaskManagementDetail', 'APP_MENU_KEY_TASK_MANAGEMENT', ['TOPIC_CODE_TASK', 'TASK'], () =>
    require('~/images/home/small_task.png'),
  ),
  page('通知公告', 'NotificationNoticeDetailPage', 'APP_MENU_KEY_TZGG', ['TOPIC_CODE_DAILY_TZGG', 'TZGG'], () =>
    require('~/images/home/notice.png'),
  ),
  page('信息', 'PushText', 'APP_MENU_KEY_PUSH_TEXT', ['gridHandle']),
  page('议题管理', 'IssuesDetail', 'APP_MENU_KEY_ISSUE_DETAIL', ['ISSUE'], () => require('~/images/home/yiti.png')),
  page('发文管理', 'RedTapeDetail', 'APP_MENU_KEY_RED_TAPE_DETAIL', ['POSTMANAGE'], () =>
    require('~/images/home/fawen.png'),
  ),
  page('组织部工作', 'News', 'APP_MENU_KEY_ZZBGZ', ['ZZBGZ'], () => require('~/images/home/zzbgz.png')),
  page('专题管理', 'News', 'APP_MENU_KEY_FOREVER', ['ZTGL'], () => require('~/images/home/ztgl.png')),
  page('请假详情', 'Leave', 'APP_MENU_KEY_LEAVE', ['LEAVE', 'TOPIC_CODE_LEAVE'], () =>
    require('~/images/home/leave.png'),
  ),
  page('三务公开', 'News', 'APP_MENU_KEY_SWGK', ['SWGK'], () => require('~/images/home/swgk.png')),
  page('网格治理', 'GridProblemDetail', 'APP_MENU_KEY_GRID', ['GRID', 'TOPIC_CODE_GRID'], undefined, () =>
    require('~/images/icons/wggl.png'),
  ),
  page(
    '微心愿',
    'HelpParirsDetailPage',
    'APP_MENU_KEY_WXY',
    ['TOPIC_CODE_MINUTE_WISH', 'TOPIC_CODE_MINUTE_WITH'],
    undefined,
    () => require('~/images/icons/wggl.png'),
  ),
  page('被督办记录', 'DuBanList', 'APP_PAGE_KEY_DU_BAN', ['TOPIC_CODE_WARNING_URGE']),
  page('发展党员', 'JoinParty', 'APP_PAGE_KEY_JOIN_PARTY', ['TOPIC_CODE_DEVELOP']),
];
