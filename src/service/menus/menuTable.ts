/*
 * Ties the words a server uses for a function, resource paths and topic codes alike, to a route, a
 * menu key and a picture. The rows are built once, when the module loads, by one small factory,
 * but their paths and icon are worked out at each read. So going through the rows by path asks the
 * settings and the config again for the organisation check-up, while an image is required only
 * when its icon is wanted. The rows are shared objects, so code that needs a changed one should
 * copy it. Rows may share a route and then differ in menu key, paths and often params.
 */
import type { ImageSourcePropType } from 'react-native';
import { getConfig } from '~/core/environment';
import { settings } from '~/core/settings';
import type { RouteName } from '~/navigation/routes';
import type { MenuEntry } from './menu.types';

/**
 * Builds one row. An undefined link is allowed: the openActivity row has a menu key and a path but
 * no page of its own. The menu key has to stay stable, because unread.ts files its counts under
 * such keys, saves that map on the phone and spells three of them out in circleKeys. What is
 * passed as `more` is spread last and would win over the fields before it; the rows use it for
 * params and isThirdApp. Ten rows open ActivityPage this way, nine of them told apart by params
 * such as type 'DYDH' or 'JDK'.
 */
const entry = (
  title: string,
  link: RouteName | undefined,
  menuKey: string,
  paths: string[] | (() => string[]),
  picture?: () => ImageSourcePropType,
  more?: Partial<MenuEntry>,
): MenuEntry => ({
  title,
  link,
  menuKey,
  // A getter, so that a row can answer differently over time although the table is built only
  // once. It has no setter: assigning to paths of a row throws in module code, and a spread copy
  // such as { ...row } keeps the answer of that moment as a plain value. Codes need not be unique.
  // 'createActivity' stands in eight rows, so a search for the first match ends at the DYDH row,
  // while a filter gives all eight; moving those rows changes which one the first match finds.
  get paths() {
    // A list is handed out as it is, the same array at each read, so changing it in place would
    // change the table for everybody. A function is called anew at each read and its result is not
    // kept. It therefore has to be quick and free of side effects, since a search by path runs it
    // whenever it passes the row. Only the organisation check-up passes a function; a row such as
    // 'TOPIC_CODE_LEAVE' passes its array directly.
    return typeof paths === 'function' ? paths() : paths;
  },
  // Puts off the require of the image until the icon is read, so loading the table does not pull
  // in the pictures of functions that this user may not have. Each row brings its own arrow
  // function with the path written out, because the React Native bundler finds images by the
  // literal text inside require; a path put together from variables could not be resolved. Copying
  // a row by spread reads this getter too, and so loads the picture at once.
  get icon() {
    // Rows without a picture, such as 'wk', 'yz' or 'interaction', answer undefined here instead
    // of throwing, so whoever draws an icon has to cope with a missing one. Repeated reads run the
    // require again, but that is cheap: a module is evaluated once and then comes from the cache,
    // which gives the same image source each time.
    return picture?.();
  },
  ...more,
});

/** One customer goes without the organisation check-up; notices about it still find their row. */
const orgConsultation = (): string[] => {
  // The first half matters when the setting is not filled in: if cid were missing as well, the
  // bare comparison would find undefined equal to undefined and hide the function from everyone.
  // The comparison is strict, so both sides need the same type as well as the same value. Both are
  // read at each call and not when the module loads, so the answer follows the config that holds
  // at the time of the lookup.
  const hidden = !!settings.hideOrgConsultationCid && settings.hideOrgConsultationCid === getConfig().cid;
  // The topic code is there in both cases, which is what lets a notice still lead to the row. Only
  // the resource path comes and goes. With the setting at 'a' and cid 'a' the result is
  // ['TOPIC_CODE_ZZHZ'], and a search for 'orgConsultation' finds nothing, as no other row lists
  // it. With cid 'b', or with no setting, the result is ['TOPIC_CODE_ZZHZ', 'orgConsultation'].
  // The array is new at each call, so a caller can't spoil it for the next one.
  return ['TOPIC_CODE_ZZHZ', ...(hidden ? [] : ['orgConsultation'])];
};

/**
 * Every function that a server can offer: title, route, menu key, the resource paths and topic codes that select it, its
 * picture. Lookups take the first match, so the order counts.
 */
export const menuTable: readonly MenuEntry[] = [
  entry('请假详情', 'Leave', 'APP_MENU_KEY_LEAVE', ['TOPIC_CODE_LEAVE']),
  entry('资讯', 'Information', 'APP_MENU_KEY_NEWS', ['TOPIC_CODE_DAILY_XWZX', 'newsPage'], () =>
    require('~/images/icons/news.png'),
  ),
  entry('全部应用', 'Inlet', 'APP_MENU_KEY_MORE', ['allMenu'], () => require('~/images/home/more.png')),
  entry('学习签到', 'StudySignInPage', 'APP_MENU_KEY_SIGN', ['TOPIC_CODE_XXQD', 'sign'], () =>
    require('~/images/study/studySign.png'),
  ),
  entry('我的学习', 'MyStudy', 'APP_MENU_KEY_MY_LEARN', ['TOPIC_CODE_WDXX', 'TOPIC_CODE_DAILY_XXYZ', 'myLearn'], () =>
    require('~/images/study/myStudy.png'),
  ),
  entry(
    '学习总结',
    'LearningSummaryList',
    'APP_MENU_KEY_LEARN_SUMMARY',
    ['TOPIC_CODE_XXXD', 'TOPIC_CODE_DAILY_XXXD', 'learnSummary'],
    () => require('~/images/study/stydyXINDE.png'),
  ),
  entry('学习考试', 'StudyExam', 'APP_MENU_KEY_LEARN_TEST', ['TOPIC_CODE_XXKS', 'learnTest', 'EXAM'], () =>
    require('~/images/study/studyExam.png'),
  ),
  entry('微课', 'MicroLessonList', 'APP_MENU_KEY_COURSE', ['TOPIC_CODE_WK', 'wk', 'COURSE']),
  entry('原著', 'BookList', 'APP_MENU_KEY_BOOK', ['TOPIC_CODE_YZ', 'yz']),
  entry('VR', 'StudyVR', 'APP_MENU_KEY_VR', ['TOPIC_CODE_VR', 'vr']),
  entry('学习视频', 'VideoList', 'APP_MENU_KEY_SERIES', ['TOPIC_CODE_SP', 'sp']),
  entry('民主评议', 'DemocraticMainPage', 'APP_MENU_KEY_MZPY', ['democraticAppraisal'], () =>
    require('~/images/icons/mzpy_main_icon.png'),
  ),
  entry('党性体检', 'Party', 'APP_MENU_KEY_PARTY_SPIRIT_CHECK', ['TOPIC_CODE_DXTJ', 'partySpiritCheck'], () =>
    require('~/images/icons/icon_56_zzhz.png'),
  ),
  entry('组织会诊', 'PhysicalAppointment', 'APP_MENU_KEY_ORG_CONSULTATION', orgConsultation, () =>
    require('~/images/icons/icon_56_zzhz.png'),
  ),
  entry(
    '党员会诊',
    'PartyConsultation',
    'APP_MENU_KEY_PERSONAL_CONSULTATION',
    ['TOPIC_CODE_DYHZ', 'personalConsultation', 'APPOINTMENT'],
    () => require('~/images/icons/icon_56_dyhz.png'),
  ),
  entry('不忘初心', 'Heart', 'APP_MENU_KEY_FOREVER', ['TOPIC_CODE_BWCX', 'forever'], () =>
    require('~/images/icons/icon_56_bwcx.png'),
  ),
  entry('三务公开', 'ThreeService', 'APP_MENU_KEY_SWGK', ['TOPIC_CODE_SWGK', 'swgk'], () =>
    require('~/images/icons/icon_56_swgk.png'),
  ),
  entry('专题学习', 'SubjectLearn', 'APP_MENU_KEY_ZTXX', ['TOPIC_CODE_ZTXX', 'subjectLearnClient'], () =>
    require('~/images/icons/icon_56_ztxx.png'),
  ),
  entry('党内活动', undefined, 'APP_MENU_KEY_OPEN_ACTIVITY', ['openActivity']),
  entry('党内活动', 'ActivityPage', 'APP_MENU_KEY_INNER_ACTIVITY', ['innerActivity'], () =>
    require('~/images/icons/icon_56_dydh.png'),
  ),
  entry(
    '三会一课',
    'ActivityPage',
    'APP_MENU_KEY_ACTIVITY_SHYK',
    ['TOPIC_CODE_SHYK', 'SHYK', 'threeMeetingLesson'],
    () => require('~/images/icons/icon_56_dydh.png'),
    { params: { type: 'SHYK', title: '三会一课' } },
  ),
  entry(
    '党员大会',
    'ActivityPage',
    'APP_MENU_KEY_ACTIVITY_DYDH',
    ['TOPIC_CODE_DYDH', 'partyGeneralMeetings', 'dydhActivityClient', 'DYDH', 'createActivity'],
    () => require('~/images/icons/icon_56_dydh.png'),
    { params: { type: 'DYDH', title: '党员大会', categoryId: '1e858f659c08b308dde6fd572b8a007' } },
  ),
  entry(
    '支部委员会',
    'ActivityPage',
    'APP_MENU_KEY_ACTIVITY_ZBWYH',
    ['TOPIC_CODE_ZBWYH', 'partyBranchCommittees', 'zbwyhActivityClient', 'ZBWYH', 'createActivity'],
    () => require('~/images/icons/icon_56_zbwyh.png'),
    { params: { type: 'ZBWYH', title: '支部委员会', categoryId: '1e858f659c08b308dde6fd572b8a008' } },
  ),
  entry(
    '党小组会',
    'ActivityPage',
    'APP_MENU_KEY_ACTIVITY_DXZH',
    ['TOPIC_CODE_DXZH', 'partyGroupMeetings', 'dxzhActivityClient', 'DXZH', 'createActivity'],
    () => require('~/images/icons/icon_56_dxzhy.png'),
    { params: { type: 'DXZH', title: '党小组会', categoryId: '1e858f659c08b308dde6fd572b8a009' } },
  ),
  entry(
    '讲党课',
    'ActivityPage',
    'APP_MENU_KEY_ACTIVITY_JDK',
    ['TOPIC_CODE_JDK', 'partyLectures', 'jdkActivityClient', 'JDK', 'createActivity'],
    () => require('~/images/icons/icon_56_jdk.png'),
    { params: { type: 'JDK', title: '讲党课', categoryId: '1e858f659c08b308dde6fd572b8a010' } },
  ),
  entry(
    '组织生活会',
    'ActivityPage',
    'APP_MENU_KEY_ACTIVITY_ZZSHH',
    ['TOPIC_CODE_ZZSHH', 'orgDemocraticLife', 'ZZSHH', 'createActivity'],
    () => require('~/images/icons/icon_56_zzshh.png'),
    { params: { type: 'ZZSHH', title: '组织生活会', categoryId: '1e858f659c08b308dde6fd572b8a012' } },
  ),
  entry(
    '民主生活会',
    'ActivityPage',
    'APP_MENU_KEY_ACTIVITY_MZSHH',
    ['TOPIC_CODE_MZSHH', 'meetDemocraticLife', 'MZSHH', 'createActivity'],
    () => require('~/images/icons/icon_56_mzshh.png'),
    { params: { type: 'MZSHH', title: '民主生活会', categoryId: '1e858f659c08b308dde6fd572b8a013' } },
  ),
  entry(
    '主题党日',
    'ActivityPage',
    'APP_MENU_KEY_ACTIVITY_ZTDR',
    ['TOPIC_CODE_ZTDR', 'thematicDay', 'ZTDR', 'createActivity'],
    () => require('~/images/icons/icon_56_ztdr.png'),
    { params: { type: 'ZTDR', title: '主题党日', categoryId: '1e858f659c08b308dde6fd572b8a011' } },
  ),
  entry(
    '其他活动',
    'ActivityPage',
    'APP_MENU_KEY_ACTIVITY_QTHD',
    ['TOPIC_CODE_QTHD', 'other', 'OTHER', 'createActivity'],
    () => require('~/images/icons/icon_56_qthd.png'),
    { params: { type: 'OTHER', title: '其他活动', categoryId: '1e88e42f877b2e09dbb950a787b0505' } },
  ),
  entry('对照自检', 'CheckMyself', 'APP_MENU_KEY_SELF_INSPECTION', ['TOPIC_CODE_DZZZ', 'selfInspection'], () =>
    require('~/images/icons/icon_56_dzzj.png'),
  ),
  entry(
    '组织部工作',
    'Information',
    'APP_MENU_KEY_ZZBGZ',
    ['TOPIC_CODE_ZZBGZ', 'zzbgzClient'],
    () => require('~/images/icons/icon_56_zzbgz.png'),
    { params: { channel: 'zzbgz' } },
  ),
  entry('投票调查', 'Questionnaire', 'APP_MENU_KEY_POLLS', ['TOPIC_CODE_TPDC', 'polls', 'VOTE'], () =>
    require('~/images/icons/icon_56_tpdc.png'),
  ),
  entry('转组织关系', 'UserTransfer', 'APP_MENU_KEY_TRANSITIVE', ['TOPIC_CODE_ZZZGX', 'transitive'], () =>
    require('~/images/icons/icon_56_zzzgx.png'),
  ),
  entry('党费交纳', 'MyPartyMembershipDues', 'APP_MENU_KEY_DUES_PAY', ['TOPIC_CODE_PAY', 'DuesPay', 'PAY'], () =>
    require('~/images/icons/icon_56_dfjn.png'),
  ),
  entry('组织积分', 'OrgIntegral', 'APP_MENU_KEY_ORG_INTEGRAL', ['TOPIC_CODE_ZZJF', 'orgIntegral'], () =>
    require('~/images/icons/icon_56_zzjf.png'),
  ),
  entry('组织画像', 'partyList', 'APP_MENU_KEY_ORG_PORTRAIT', ['TOPIC_CODE_ZZHX', 'orgPortrait'], () =>
    require('~/images/icons/icon_56_zzhx.png'),
  ),
  entry(
    '党员画像',
    'partyMemberAnalysis',
    'APP_MENU_KEY_PERSONAL_PORTRAIT',
    ['TOPIC_CODE_DYHX', 'personalPortrait'],
    () => require('~/images/icons/icon_56_dyhx.png'),
  ),
  entry(
    '学习统计',
    'LearningStatisticsList',
    'APP_MENU_KEY_LEARN_STATISTICS',
    ['TOPIC_CODE_XXTJ', 'learnStatistics'],
    () => require('~/images/icons/icon_56_xxtj.png'),
  ),
  entry('党员分析', 'Analysis', 'APP_MENU_KEY_MEMBER_ANALYSIS', ['TOPIC_CODE_DYFX', 'memAnalysis'], () =>
    require('~/images/icons/icon_56_dyfx.png'),
  ),
  entry('志愿服务', 'VolunteerServiceList', 'APP_MENU_KEY_VOLUNTEER_SERVICE', ['volunteerService'], () =>
    require('~/images/icons/icon_56_zyfw.png'),
  ),
  entry('发文管理', 'RedTape', 'APP_MENU_KEY_FWGL', ['partyPost'], () => require('~/images/icons/fwgl.png')),
  entry('活动统计', 'ActivityStatistics', 'APP_MENU_KEY_HDTJ', ['staticActivity'], () =>
    require('~/images/icons/hdtj.png'),
  ),
  entry('议题管理', 'ManageIssues', 'APP_MENU_KEY_YTGL', ['theme'], () => require('~/images/icons/ytgl.png')),
  entry('党务指南', 'GuideToParty', 'APP_MENU_KEY_DWZN', ['partyGuide'], () => require('~/images/icons/dwzn.png')),
  entry('网格治理', 'Grid', 'APP_MENU_KEY_GRID', ['TOPIC_CODE_GRID', 'gridHandle'], () =>
    require('~/images/icons/wggl.png'),
  ),
  entry(
    '党员发展',
    'JoinParty',
    'APP_MENU_KEY_JOIN_PARTY',
    ['TOPIC_CODE_JOIN_PARTY', 'TOPIC_CODE_DEVELOP', 'joinParty'],
    () => require('~/images/icons/joinParty.png'),
  ),
  entry('党员预警', 'MemberWarningList', 'APP_MENU_KEY_MEMBER_WARNING', ['warningUser'], () =>
    require('~/images/icons/dyyj.png'),
  ),
  entry('组织预警', 'PartyWarningList', 'APP_MENU_KEY_PARTY_WARNING', ['warningOrg'], () =>
    require('~/images/icons/zzyj.png'),
  ),
  entry(
    '第三方app',
    'News',
    'APP_MENU_KEY_THIRD_APP',
    ['TOPIC_CODE_THIRD', 'thirdApp', 'thirdAppCollections'],
    () => require('~/images/icons/icon_56_normal_app.png'),
    { isThirdApp: true },
  ),
  entry('党群活动', 'DQHD', 'APP_MENU_KEY_SERVICE_ACTIVITY', ['serviceActivity'], () =>
    require('~/images/icons/dqhd.png'),
  ),
  entry('场地预约', 'VenueBooking', 'APP_MENU_KEY_SPACE_ADVANCE', ['spaceAdvance'], () =>
    require('~/images/icons/cdyy.png'),
  ),
  entry('便民服务', 'ServiceBenefit', 'APP_MENU_KEY_SERVICE_BENEFIT', ['serviceBenefit'], () =>
    require('~/images/icons/bmfw.png'),
  ),
  entry('互动', 'V20Interaction', 'APP_MENU_KEY_INTERACTION', ['interaction']),
  entry('红色分享', 'RedCircle', 'APP_MENU_KEY_RED_SHARE', ['TOPIC_CODE_HSFX', 'redShare'], () =>
    require('~/images/study/redShare.png'),
  ),
  entry('结对帮扶', 'PovertyAlleviationPage', 'APP_MENU_KEY_SUPPORT', ['TOPIC_CODE_JDBF', 'support'], () =>
    require('~/images/study/jdbf.png'),
  ),
  entry('志愿者服务', 'VolunteersPage', 'APP_MENU_KEY_VOLUNTEERS', ['TOPIC_CODE_ZYZFW', 'volunteers'], () =>
    require('~/images/study/zhiyuanzhe.png'),
  ),
  entry(
    '微心愿',
    'HelpParirsMainPage',
    'APP_MENU_KEY_WXY',
    ['TOPIC_CODE_MINUTE_WISH', 'minutewish', 'app.minutewish'],
    () => require('~/images/study/jdbf.png'),
  ),
  entry('我的预约', 'MyVenueBooking', 'APP_MENU_KEY_MY_SPACE_ADVANCE', ['mySpaceAdvance']),
  entry('我的活动', 'MyActivity', 'APP_MENU_KEY_MY_ACTIVITY', ['myActivity'], () =>
    require('~/images/icons/icon_56_xxjl.png'),
  ),
  entry('学习记录', 'Studying', 'APP_MENU_KEY_MY_LEARNING_RECORD', ['TOPIC_CODE_XXJL', 'myStudy'], () =>
    require('~/images/icons/icon_56_xxjl.png'),
  ),
  entry('我的积分', 'UserIntergrationRoter', 'APP_MENU_KEY_MY_INTEGRAL', ['TOPIC_CODE_WDJF', 'myIntegral'], () =>
    require('~/images/icons/icon_56_wdjf.png'),
  ),
  entry('我的画像', 'Portrait', 'APP_MENU_KEY_MY_PORTRAIT', ['TOPIC_CODE_WDHF', 'myPortrait'], () =>
    require('~/images/icons/icon_56_wdhx.png'),
  ),
  entry('我的支部', 'Lodge', 'APP_MENU_KEY_MY_BRANCH', ['TOPIC_CODE_WDZB', 'myBranch'], () =>
    require('~/images/icons/icon_56_wdzb.png'),
  ),
  entry('问题反馈', 'FeedBackList', 'APP_MENU_KEY_MY_FEED_BACK', ['TOPIC_CODE_WTFK', 'feedBack'], () =>
    require('~/images/icons/icon_56_wtfk.png'),
  ),
  entry('七一画像', 'DYPortraitDetailPage', 'APP_MENU_KEY_QIHX', ['soPicture'], () =>
    require('~/images/DJPortrait/djsevenonepor_icon.png'),
  ),
  entry('党建地图', 'MapMainPage', 'APP_MENU_KEY_DJDT', ['partyMap'], () =>
    require('~/images/icons/partyMap_icon.png'),
  ),
  entry('任务管理', 'TaskManagementList', 'APP_MENU_KEY_TASK_MANAGEMENT', ['TOPIC_CODE_TASK', 'taskManage'], () =>
    require('~/images/icons/task.png'),
  ),
  entry('在线直播', 'LiveList', 'APP_MENU_KEY_VIDEO_LIVE', ['liveservice'], () =>
    require('~/images/icons/icon_56_zxzb.png'),
  ),
  entry('书记信箱', 'SecretaryLetterListPage', 'APP_MENU_KEY_SJXX', ['secretaryMail', 'TOPIC_CODE_MAIL'], () =>
    require('~/images/icons/dw_sjxx_icon.png'),
  ),
  entry('我的评论', 'MyCommentListPage', 'APP_MENU_KEY_WDPL', ['myDiscuss'], () => require('~/images/mine/lodge.png')),
  entry('通知公告', 'NotificationNoticeListPage', 'APP_MENU_KEY_TZGG', ['TOPIC_CODE_DAILY_TZGG', 'notice'], () =>
    require('~/images/mine/dw_tzgg_icon.png'),
  ),
  entry('党风评价', 'DFEvaluateDepartmentPage', 'APP_MENU_KEY_DFPJ', ['appraise'], () =>
    require('~/images/mine/dw_dfpj_icon.png'),
  ),
  entry('评价详情', 'DFEvaluateDetailPage', 'APP_MENU_KEY_MYDFPJ', ['myEvaluation', 'myAppraise'], () =>
    require('~/images/mine/dw_dfpj_icon.png'),
  ),
  entry('视频会议', 'CallMeetListPage', 'APP_MENU_KEY_SPHY', ['dialservice'], () =>
    require('~/images/mine/callMeetList_icon.png'),
  ),
];
