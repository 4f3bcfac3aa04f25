/*
 * Maps the keys that servers and notices use to a page of the app, with the title, menu key, icon
 * and fixed params that go with it. A caller looks for its key in the paths of the rows and takes
 * link and params from the row it finds, so several rows can share one page and differ only in
 * params. A row may lack link or icon, which readers have to allow for. The flag for the
 * organisation check-up is worked out once, when this module loads, so settings and configuration
 * must be in place by then; a later change of customer leaves the table as it is.
 */
import { getConfig } from '../app/environment';
import { settings } from '../app/settings';
import type { MenuEntry } from './menu.types';

// One customer goes without the organisation check-up; notices about it still find their row.
const hidesOrgConsultation = !!settings.hideOrgConsultationCid && settings.hideOrgConsultationCid === getConfig().cid;

/**
 * Every function that a server can offer, by the resource paths and topic codes that select it. Lookups take the first
 * match, so the order counts. Icons are read when they are drawn.
 */
export const menuTable: readonly MenuEntry[] = [
  { title: '请假详情', link: 'Leave', paths: ['TOPIC_CODE_LEAVE'], menuKey: 'APP_MENU_KEY_LEAVE' },
  {
    title: '资讯',
    link: 'Information',
    paths: ['newsPage'],
    menuKey: 'APP_MENU_KEY_NEWS',
    // A getter, not a plain value: otherwise building the table would run the require of each
    // picture at once. Copying a row with a spread reads the getter too, and so loads the picture.
    // The path has to stay a literal, because Metro resolves it when it bundles.
    get icon() {
      return require('../images/icons/news.png');
    },
  },
  {
    title: '全部应用',
    link: 'Inlet',
    paths: ['allMenu'],
    menuKey: 'APP_MENU_KEY_MORE',
    get icon() {
      return require('../images/home/more.png');
    },
  },
  {
    title: '学习签到',
    link: 'StudySignInPage',
    paths: ['TOPIC_CODE_XXQD', 'sign'],
    menuKey: 'APP_MENU_KEY_SIGN',
    // Topic code and resource path stand side by side in one list, so a notice with
    // TOPIC_CODE_XXQD and a menu item with sign end at the same row and the same page.
    get icon() {
      return require('../images/study/studySign.png');
    },
  },
  {
    title: '我的学习',
    link: 'MyStudy',
    paths: ['TOPIC_CODE_WDXX', 'myLearn'],
    menuKey: 'APP_MENU_KEY_MY_LEARN',
    // Path and page names cross here: myLearn opens MyStudy, while the path myStudy belongs to the
    // row further down that opens Studying.
    get icon() {
      return require('../images/study/myStudy.png');
    },
  },
  {
    title: '学习总结',
    link: 'LearningSummaryList',
    paths: ['TOPIC_CODE_XXXD', 'learnSummary'],
    menuKey: 'APP_MENU_KEY_LEARN_SUMMARY',
    // The spelling must follow the file on disk. Changed here alone, it would stop the bundler
    // from finding the picture.
    get icon() {
      return require('../images/study/stydyXINDE.png');
    },
  },
  {
    title: '学习考试',
    link: 'StudyExam',
    paths: ['TOPIC_CODE_XXKS', 'learnTest', 'EXAM'],
    menuKey: 'APP_MENU_KEY_LEARN_TEST',
    get icon() {
      return require('../images/study/studyExam.png');
    },
  },
  { title: '微课', link: 'CourseDetail', paths: ['TOPIC_CODE_WK', 'wk', 'COURSE'], menuKey: 'APP_MENU_KEY_COURSE' },
  { title: '原著', link: 'BOOK', paths: ['TOPIC_CODE_YZ', 'yz'], menuKey: 'APP_MENU_KEY_BOOK' },
  { title: 'VR', link: 'News', paths: ['TOPIC_CODE_VR', 'vr'], menuKey: 'APP_MENU_KEY_VR' },
  { title: '学习视频', link: 'VideoList', paths: ['TOPIC_CODE_SP', 'sp'], menuKey: 'APP_MENU_KEY_SERIES' },
  {
    title: '民主评议',
    link: 'DemocraticMainPage',
    paths: ['democraticAppraisal'],
    menuKey: 'APP_MENU_KEY_MZPY',
    get icon() {
      return require('../images/icons/mzpy_main_icon.png');
    },
  },
  {
    title: '党性体检',
    link: 'Party',
    paths: ['TOPIC_CODE_DXTJ', 'partySpiritCheck'],
    menuKey: 'APP_MENU_KEY_PARTY_SPIRIT_CHECK',
    // The organisation check-up below draws the same file, so a new picture under this name
    // changes both rows.
    get icon() {
      return require('../images/icons/icon_56_zzhz.png');
    },
  },
  {
    title: '组织会诊',
    link: 'PhysicalAppointment',
    paths: hidesOrgConsultation ? ['TOPIC_CODE_ZZHZ'] : ['TOPIC_CODE_ZZHZ', 'orgConsultation'],
    menuKey: 'APP_MENU_KEY_ORG_CONSULTATION',
    // The row stays for every customer and only its paths shrink. With the setting and cid both
    // "A" the list is just TOPIC_CODE_ZZHZ, so orgConsultation finds no row; with cid "B", or
    // without the setting, both keys lead here.
    get icon() {
      return require('../images/icons/icon_56_zzhz.png');
    },
  },
  {
    title: '党员会诊',
    link: 'PartyConsultation',
    paths: ['TOPIC_CODE_DYHZ', 'personalConsultation', 'APPOINTMENT'],
    menuKey: 'APP_MENU_KEY_PERSONAL_CONSULTATION',
    // APPOINTMENT selects this row, although the page called PhysicalAppointment belongs to the
    // row above.
    get icon() {
      return require('../images/icons/icon_56_dyhz.png');
    },
  },
  {
    title: '不忘初心',
    link: 'Heart',
    paths: ['TOPIC_CODE_BWCX', 'forever'],
    menuKey: 'APP_MENU_KEY_FOREVER',
    get icon() {
      return require('../images/icons/icon_56_bwcx.png');
    },
  },
  {
    title: '三务公开',
    link: 'ThreeService',
    paths: ['TOPIC_CODE_SWGK', 'swgk'],
    menuKey: 'APP_MENU_KEY_SWGK',
    get icon() {
      return require('../images/icons/icon_56_swgk.png');
    },
  },
  {
    title: '专题学习',
    link: 'SubjectLearn',
    paths: ['TOPIC_CODE_ZTXX', 'subjectLearnClient'],
    menuKey: 'APP_MENU_KEY_ZTXX',
    // SubjectLearn is listed in comingPages, as are several other links of this table. The row
    // needs no change when an area registers the real page, provided that the route keeps its
    // name.
    get icon() {
      return require('../images/icons/icon_56_ztxx.png');
    },
  },
  { title: '党内活动', paths: ['openActivity'], menuKey: 'APP_MENU_KEY_OPEN_ACTIVITY' },
  {
    title: '党内活动',
    link: 'ActivityPage',
    paths: ['innerActivity'],
    menuKey: 'APP_MENU_KEY_INNER_ACTIVITY',
    // Opens ActivityPage without params, whereas the rows below pass at least a type and a title.
    // The row before it has the same title but neither link nor icon, so a title does not identify
    // a row.
    get icon() {
      return require('../images/icons/icon_56_dydh.png');
    },
  },
  {
    title: '三会一课',
    link: 'ActivityPage',
    paths: ['TOPIC_CODE_SHYK', 'SHYK', 'threeMeetingLesson'],
    menuKey: 'APP_MENU_KEY_ACTIVITY_SHYK',
    params: { type: 'SHYK', title: '三会一课' },
    // Has a type but no categoryId, and leaves out createActivity, which the eight rows after it
    // all list.
    get icon() {
      return require('../images/icons/icon_56_dydh.png');
    },
  },
  {
    title: '党员大会',
    link: 'ActivityPage',
    paths: ['TOPIC_CODE_DYDH', 'partyGeneralMeetings', 'dydhActivityClient', 'DYDH', 'createActivity'],
    menuKey: 'APP_MENU_KEY_ACTIVITY_DYDH',
    params: { type: 'DYDH', title: '党员大会', categoryId: '1e858f659c08b308dde6fd572b8a007' },
    // First of the eight rows with createActivity, so a lookup of that key ends here: the search
    // passes the SHYK row, which lacks it, and stops at DYDH. Putting another of the eight before
    // this one would change what the key opens. It is the only key that more than one row holds.
    get icon() {
      return require('../images/icons/icon_56_dydh.png');
    },
  },
  {
    title: '支部委员会',
    link: 'ActivityPage',
    paths: ['TOPIC_CODE_ZBWYH', 'partyBranchCommittees', 'zbwyhActivityClient', 'ZBWYH', 'createActivity'],
    menuKey: 'APP_MENU_KEY_ACTIVITY_ZBWYH',
    params: { type: 'ZBWYH', title: '支部委员会', categoryId: '1e858f659c08b308dde6fd572b8a008' },
    // The params are one object for as long as the app runs, and readonly guards just the array
    // around the rows. Whoever adds something for a single opening should copy them first, or the
    // addition is still there at the next one.
    get icon() {
      return require('../images/icons/icon_56_zbwyh.png');
    },
  },
  {
    title: '党小组会',
    link: 'ActivityPage',
    paths: ['TOPIC_CODE_DXZH', 'partyGroupMeetings', 'dxzhActivityClient', 'DXZH', 'createActivity'],
    menuKey: 'APP_MENU_KEY_ACTIVITY_DXZH',
    params: { type: 'DXZH', title: '党小组会', categoryId: '1e858f659c08b308dde6fd572b8a009' },
    // In these rows the type is itself among the paths, so an activity's type is enough to find
    // its row: DXZH gives this one, with its title and categoryId. A new kind of activity needs
    // the same.
    get icon() {
      return require('../images/icons/icon_56_dxzhy.png');
    },
  },
  {
    title: '讲党课',
    link: 'ActivityPage',
    paths: ['TOPIC_CODE_JDK', 'partyLectures', 'jdkActivityClient', 'JDK', 'createActivity'],
    menuKey: 'APP_MENU_KEY_ACTIVITY_JDK',
    params: { type: 'JDK', title: '讲党课', categoryId: '1e858f659c08b308dde6fd572b8a010' },
    get icon() {
      return require('../images/icons/icon_56_jdk.png');
    },
  },
  {
    title: '组织生活会',
    link: 'ActivityPage',
    paths: ['TOPIC_CODE_ZZSHH', 'orgDemocraticLife', 'ZZSHH', 'createActivity'],
    menuKey: 'APP_MENU_KEY_ACTIVITY_ZZSHH',
    params: { type: 'ZZSHH', title: '组织生活会', categoryId: '1e858f659c08b308dde6fd572b8a012' },
    // This row and the next differ by one letter in type, topic code and menu key, and their paths
    // end alike. Copying between them means changing each of these, and the categoryId as well.
    get icon() {
      return require('../images/icons/icon_56_zzshh.png');
    },
  },
  {
    title: '民主生活会',
    link: 'ActivityPage',
    paths: ['TOPIC_CODE_MZSHH', 'meetDemocraticLife', 'MZSHH', 'createActivity'],
    menuKey: 'APP_MENU_KEY_ACTIVITY_MZSHH',
    params: { type: 'MZSHH', title: '民主生活会', categoryId: '1e858f659c08b308dde6fd572b8a013' },
    get icon() {
      return require('../images/icons/icon_56_mzshh.png');
    },
  },
  {
    title: '主题党日',
    link: 'ActivityPage',
    paths: ['TOPIC_CODE_ZTDR', 'thematicDay', 'ZTDR', 'createActivity'],
    menuKey: 'APP_MENU_KEY_ACTIVITY_ZTDR',
    params: { type: 'ZTDR', title: '主题党日', categoryId: '1e858f659c08b308dde6fd572b8a011' },
    // The rows do not follow the order of their categoryId: this one ends in 011 and stands after
    // 013. Only the position in the table decides a lookup.
    get icon() {
      return require('../images/icons/icon_56_ztdr.png');
    },
  },
  {
    title: '其他活动',
    link: 'ActivityPage',
    paths: ['TOPIC_CODE_QTHD', 'other', 'OTHER', 'createActivity'],
    menuKey: 'APP_MENU_KEY_ACTIVITY_QTHD',
    params: { type: 'OTHER', title: '其他活动', categoryId: '1e88e42f877b2e09dbb950a787b0505' },
    // Code and menu key say QTHD, but the type is OTHER: TOPIC_CODE_QTHD leads here and opens the
    // page with type OTHER. The paths list both other and OTHER, so neither spelling depends on a
    // lookup that ignores case.
    get icon() {
      return require('../images/icons/icon_56_qthd.png');
    },
  },
  {
    title: '对照自检',
    link: 'CheckMyself',
    paths: ['TOPIC_CODE_DZZZ', 'selfInspection'],
    menuKey: 'APP_MENU_KEY_SELF_INSPECTION',
    get icon() {
      return require('../images/icons/icon_56_dzzj.png');
    },
  },
  {
    title: '组织部工作',
    link: 'Information',
    paths: ['TOPIC_CODE_ZZBGZ', 'zzbgzClient'],
    menuKey: 'APP_MENU_KEY_ZZBGZ',
    params: { channel: 'zzbgz' },
    // Shares the page Information with the news row at the top, which passes no params; the
    // channel alone tells the two apart. Its value is zzbgz, not the path zzbgzClient.
    get icon() {
      return require('../images/icons/icon_56_zzbgz.png');
    },
  },
  {
    title: '投票调查',
    link: 'Questionnaire',
    paths: ['TOPIC_CODE_TPDC', 'polls', 'VOTE'],
    menuKey: 'APP_MENU_KEY_POLLS',
    get icon() {
      return require('../images/icons/icon_56_tpdc.png');
    },
  },
  {
    title: '转组织关系',
    link: 'UserTransfer',
    paths: ['TOPIC_CODE_ZZZGX', 'transitive'],
    menuKey: 'APP_MENU_KEY_TRANSITIVE',
    get icon() {
      return require('../images/icons/icon_56_zzzgx.png');
    },
  },
  {
    title: '党费交纳',
    link: 'MyPartyMembershipDues',
    paths: ['TOPIC_CODE_PAY', 'DuesPay', 'PAY'],
    menuKey: 'APP_MENU_KEY_DUES_PAY',
    get icon() {
      return require('../images/icons/icon_56_dfjn.png');
    },
  },
  {
    title: '组织积分',
    link: 'OrgIntegral',
    paths: ['TOPIC_CODE_ZZJF', 'orgIntegral'],
    menuKey: 'APP_MENU_KEY_ORG_INTEGRAL',
    get icon() {
      return require('../images/icons/icon_56_zzjf.png');
    },
  },
  {
    title: '组织画像',
    link: 'partyList',
    paths: ['TOPIC_CODE_ZZHX', 'orgPortrait'],
    menuKey: 'APP_MENU_KEY_ORG_PORTRAIT',
    // This route and the next begin with a small letter. Route names are compared exactly, so they
    // have to be written as they are registered.
    get icon() {
      return require('../images/icons/icon_56_zzhx.png');
    },
  },
  {
    title: '党员画像',
    link: 'partyMemberAnalysis',
    paths: ['TOPIC_CODE_DYHX', 'personalPortrait'],
    menuKey: 'APP_MENU_KEY_PERSONAL_PORTRAIT',
    get icon() {
      return require('../images/icons/icon_56_dyhx.png');
    },
  },
  {
    title: '学习统计',
    link: 'LearningStatisticsList',
    paths: ['TOPIC_CODE_XXTJ', 'learnStatistics'],
    menuKey: 'APP_MENU_KEY_LEARN_STATISTICS',
    get icon() {
      return require('../images/icons/icon_56_xxtj.png');
    },
  },
  {
    title: '党员分析',
    link: 'Analysis',
    paths: ['TOPIC_CODE_DYFX', 'memAnalysis'],
    menuKey: 'APP_MENU_KEY_MEMBER_ANALYSIS',
    get icon() {
      return require('../images/icons/icon_56_dyfx.png');
    },
  },
  {
    title: '志愿服务',
    link: 'VolunteerServiceList',
    paths: ['volunteerService'],
    menuKey: 'APP_MENU_KEY_VOLUNTEER_SERVICE',
    // Easily confused with the row for volunteers further down: volunteerService opens
    // VolunteerServiceList, volunteers opens VolunteersPage, and the titles differ by one
    // character.
    get icon() {
      return require('../images/icons/icon_56_zyfw.png');
    },
  },
  {
    title: '发文管理',
    link: 'RedTape',
    paths: ['partyPost'],
    menuKey: 'APP_MENU_KEY_FWGL',
    // The title here is the name of the function in the menu; fixedCards gives the same route a
    // different one, 红头文件.
    get icon() {
      return require('../images/icons/fwgl.png');
    },
  },
  {
    title: '活动统计',
    link: 'ActivityStatistics',
    paths: ['staticActivity'],
    menuKey: 'APP_MENU_KEY_HDTJ',
    get icon() {
      return require('../images/icons/hdtj.png');
    },
  },
  {
    title: '议题管理',
    link: 'ManageIssues',
    paths: ['theme'],
    menuKey: 'APP_MENU_KEY_YTGL',
    get icon() {
      return require('../images/icons/ytgl.png');
    },
  },
  {
    title: '党务指南',
    link: 'GuideToParty',
    paths: ['partyGuide'],
    menuKey: 'APP_MENU_KEY_DWZN',
    get icon() {
      return require('../images/icons/dwzn.png');
    },
  },
  {
    title: '网格治理',
    link: 'Grid',
    paths: ['gridHandle'],
    menuKey: 'APP_MENU_KEY_GRID',
    get icon() {
      return require('../images/icons/wggl.png');
    },
  },
  {
    title: '党员发展',
    link: 'JoinParty',
    paths: ['TOPIC_CODE_JOIN_PARTY', 'joinParty'],
    menuKey: 'APP_MENU_KEY_JOIN_PARTY',
    get icon() {
      return require('../images/icons/joinParty.png');
    },
  },
  {
    title: '党员预警',
    link: 'MemberWarningList',
    paths: ['warningUser'],
    menuKey: 'APP_MENU_KEY_MEMBER_WARNING',
    get icon() {
      return require('../images/icons/dyyj.png');
    },
  },
  {
    title: '组织预警',
    link: 'PartyWarningList',
    paths: ['warningOrg'],
    menuKey: 'APP_MENU_KEY_PARTY_WARNING',
    get icon() {
      return require('../images/icons/zzyj.png');
    },
  },
  {
    title: '第三方app',
    link: 'News',
    paths: ['TOPIC_CODE_THIRD', 'thirdApp', 'thirdAppCollections'],
    menuKey: 'APP_MENU_KEY_THIRD_APP',
    isThirdApp: true,
    // The only row with isThirdApp. Its link News is also that of the VR row, so a reader has to
    // go by the flag, not by the link, to recognise a third-party app.
    get icon() {
      return require('../images/icons/icon_56_normal_app.png');
    },
  },
  {
    title: '党群活动',
    link: 'DQHD',
    paths: ['serviceActivity'],
    menuKey: 'APP_MENU_KEY_SERVICE_ACTIVITY',
    get icon() {
      return require('../images/icons/dqhd.png');
    },
  },
  {
    title: '场地预约',
    link: 'VenueBooking',
    paths: ['spaceAdvance'],
    menuKey: 'APP_MENU_KEY_SPACE_ADVANCE',
    // Booking a venue and one's own bookings are separate rows: spaceAdvance leads here,
    // mySpaceAdvance to MyVenueBooking.
    get icon() {
      return require('../images/icons/cdyy.png');
    },
  },
  {
    title: '便民服务',
    link: 'ServiceBenefit',
    paths: ['serviceBenefit'],
    menuKey: 'APP_MENU_KEY_SERVICE_BENEFIT',
    get icon() {
      return require('../images/icons/bmfw.png');
    },
  },
  { title: '互动', link: 'V20Interaction', paths: ['interaction'], menuKey: 'APP_MENU_KEY_INTERACTION' },
  {
    title: '红色分享',
    link: 'RedCircle',
    paths: ['TOPIC_CODE_HSFX', 'redShare'],
    menuKey: 'APP_MENU_KEY_RED_SHARE',
    get icon() {
      return require('../images/study/redShare.png');
    },
  },
  {
    title: '结对帮扶',
    link: 'PovertyAlleviationPage',
    paths: ['TOPIC_CODE_JDBF', 'support'],
    menuKey: 'APP_MENU_KEY_SUPPORT',
    get icon() {
      return require('../images/study/jdbf.png');
    },
  },
  {
    title: '志愿者服务',
    link: 'VolunteersPage',
    paths: ['TOPIC_CODE_ZYZFW', 'volunteers'],
    menuKey: 'APP_MENU_KEY_VOLUNTEERS',
    get icon() {
      return require('../images/study/zhiyuanzhe.png');
    },
  },
  {
    title: '微心愿',
    link: 'HelpParirsMainPage',
    paths: ['TOPIC_CODE_MINUTE_WISH', 'minutewish', 'app.minutewish'],
    menuKey: 'APP_MENU_KEY_WXY',
    // The form with the prefix app. is listed in full beside the plain one, so both are found
    // without cutting anything off. The picture is shared with the 结对帮扶 row.
    get icon() {
      return require('../images/study/jdbf.png');
    },
  },
  { title: '我的预约', link: 'MyVenueBooking', paths: ['mySpaceAdvance'], menuKey: 'APP_MENU_KEY_MY_SPACE_ADVANCE' },
  {
    title: '我的活动',
    link: 'MyActivity',
    paths: ['myActivity'],
    menuKey: 'APP_MENU_KEY_MY_ACTIVITY',
    get icon() {
      return require('../images/icons/icon_56_xxjl.png');
    },
  },
  {
    title: '学习记录',
    link: 'Studying',
    paths: ['TOPIC_CODE_XXJL', 'myStudy'],
    menuKey: 'APP_MENU_KEY_MY_LEARNING_RECORD',
    // The target of the path myStudy, not to be mixed up with the page MyStudy. It shares its
    // picture with the row above.
    get icon() {
      return require('../images/icons/icon_56_xxjl.png');
    },
  },
  {
    title: '我的积分',
    link: 'UserIntergrationRoter',
    paths: ['TOPIC_CODE_WDJF', 'myIntegral'],
    menuKey: 'APP_MENU_KEY_MY_INTEGRAL',
    // The link is a route name, so its spelling can change only together with the place that
    // registers it.
    get icon() {
      return require('../images/icons/icon_56_wdjf.png');
    },
  },
  {
    title: '我的画像',
    link: 'Portrait',
    paths: ['TOPIC_CODE_WDHF', 'myPortrait'],
    menuKey: 'APP_MENU_KEY_MY_PORTRAIT',
    get icon() {
      return require('../images/icons/icon_56_wdhx.png');
    },
  },
  {
    title: '我的支部',
    link: 'Lodge',
    paths: ['TOPIC_CODE_WDZB', 'myBranch'],
    menuKey: 'APP_MENU_KEY_MY_BRANCH',
    get icon() {
      return require('../images/icons/icon_56_wdzb.png');
    },
  },
  {
    title: '问题反馈',
    link: 'FeedBackList',
    paths: ['TOPIC_CODE_WTFK', 'feedBack'],
    menuKey: 'APP_MENU_KEY_MY_FEED_BACK',
    get icon() {
      return require('../images/icons/icon_56_wtfk.png');
    },
  },
  {
    title: '七一画像',
    link: 'DYPortraitDetailPage',
    paths: ['soPicture'],
    menuKey: 'APP_MENU_KEY_QIHX',
    get icon() {
      return require('../images/DJPortrait/djsevenonepor_icon.png');
    },
  },
  {
    title: '党建地图',
    link: 'MapMainPage',
    paths: ['partyMap'],
    menuKey: 'APP_MENU_KEY_DJDT',
    get icon() {
      return require('../images/icons/partyMap_icon.png');
    },
  },
  {
    title: '任务管理',
    link: 'TaskManagementList',
    paths: ['taskManage'],
    menuKey: 'APP_MENU_KEY_TASK_MANAGEMENT',
    get icon() {
      return require('../images/icons/task.png');
    },
  },
  {
    title: '在线直播',
    link: 'LiveList',
    paths: ['liveservice'],
    menuKey: 'APP_MENU_KEY_VIDEO_LIVE',
    get icon() {
      return require('../images/icons/icon_56_zxzb.png');
    },
  },
  {
    title: '书记信箱',
    link: 'SecretaryLetterListPage',
    paths: ['secretaryMail', 'TOPIC_CODE_MAIL'],
    menuKey: 'APP_MENU_KEY_SJXX',
    // The topic code comes second here and first in most rows. That makes no difference to which
    // row is found, as only the order of the rows decides between matches.
    get icon() {
      return require('../images/icons/dw_sjxx_icon.png');
    },
  },
  {
    title: '我的评论',
    link: 'MyCommentListPage',
    paths: ['myDiscuss'],
    menuKey: 'APP_MENU_KEY_WDPL',
    get icon() {
      return require('../images/mine/lodge.png');
    },
  },
  {
    title: '通知公告',
    link: 'NotificationNoticeListPage',
    paths: ['notice'],
    menuKey: 'APP_MENU_KEY_TZGG',
    get icon() {
      return require('../images/mine/dw_tzgg_icon.png');
    },
  },
  {
    title: '党风评价',
    link: 'DFEvaluateDepartmentPage',
    paths: ['appraise'],
    menuKey: 'APP_MENU_KEY_DFPJ',
    get icon() {
      return require('../images/mine/dw_dfpj_icon.png');
    },
  },
  {
    title: '评价详情',
    link: 'DFEvaluateDetailPage',
    paths: ['myEvaluation', 'myAppraise'],
    menuKey: 'APP_MENU_KEY_MYDFPJ',
    // Three similar keys are split over two rows: appraise opens the departments above, while
    // myAppraise and myEvaluation open the details here. Both rows draw the same picture.
    get icon() {
      return require('../images/mine/dw_dfpj_icon.png');
    },
  },
  {
    title: '视频会议',
    link: 'CallMeetListPage',
    paths: ['dialservice'],
    menuKey: 'APP_MENU_KEY_SPHY',
    // A key that no row up to here holds has no match. A new row whose keys are all its own can
    // stand anywhere; one that repeats a key takes effect for it only if it stands before the
    // others.
    get icon() {
      return require('../images/mine/callMeetList_icon.png');
    },
  },
];
