/*
 * Maps page names to screens and header options in two tables. The first loads the account pages
 * of this area through `lazyPage`; the second registers pages of other areas through `coming`,
 * which takes header options but no module. In both, options come in two forms: a plain object
 * where the header is fixed, and a function of the page where it depends on how the page was
 * opened. `header: null` is for pages that go without the navigator's header.
 */
import { coming } from '../../component/status/ComingPage';
import { lazyPage } from '../../navigation/lazyPage';
import type { RouteTable } from '../../navigation/navigation.types';
import { titleOfParams, titleOr } from '../../navigation/titles';
import { RecordsButton, ReportButton } from './components/HeaderButtons';

/**
 * A key is the name that `navigate` takes, as in `navigate('LongStr', { title, value })`, so its
 * spelling has to match the callers and a rename must reach them all. Each `require` sits inside a
 * function, which lets `lazyPage` put off loading a page's module; a plain import at the top would
 * load it along with this table. The path has to stay a literal text there, because the bundler
 * resolves it while building. `PhoneEditPage` has no options here, as it sets `navigationOptions`
 * on the component itself.
 */
export const ownRoutes: RouteTable = {
  Mine: { screen: lazyPage(() => require('./pages/Mine')), navigationOptions: { header: null, path: 'mine' } },
  UserIntergrationRoter: {
    screen: lazyPage(() => require('./points/pages/UserIntergrationRoter')),
    navigationOptions: { title: '' },
  },
  UserIntegration: {
    screen: lazyPage(() => require('./points/pages/UserIntegration')),
    navigationOptions: titleOr('我的积分'),
  },
  UserIntegration18: {
    screen: lazyPage(() => require('./points/pages/UserIntegration18')),
    navigationOptions: titleOr('我的积分'),
  },
  HistoryIntergrationPage: {
    screen: lazyPage(() => require('./points/pages/HistoryIntergrationPage')),
    navigationOptions: { title: '积分历史' },
  },
  OrgIntegral: {
    screen: lazyPage(() => require('./points/pages/OrgIntegral')),
    navigationOptions: titleOr('组织积分'),
  },
  IntegrationRules: {
    screen: lazyPage(() => require('./points/pages/IntegrationRules')),
    navigationOptions: { title: '积分规则' },
  },
  MyInformation: { screen: lazyPage(() => require('./profile/pages/MyInformation')), navigationOptions: titleOr('') },
  MoreInformation: {
    screen: lazyPage(() => require('./profile/pages/MoreInformation')),
    navigationOptions: titleOr(''),
  },
  LongStr: { screen: lazyPage(() => require('./profile/pages/LongStr')), navigationOptions: titleOfParams('更多信息') },
  EditInformation: {
    screen: lazyPage(() => require('./profile/pages/EditInformation')),
    navigationOptions: titleOr(''),
  },
  MySetting: { screen: lazyPage(() => require('./settings/pages/MySetting')), navigationOptions: { title: '设置' } },
  SSOLogoutPage: {
    screen: lazyPage(() => require('./settings/pages/SSOLogoutPage')),
    navigationOptions: { title: '退出登录' },
  },
  AvatarSetting: {
    screen: lazyPage(() => require('./profile/pages/AvatarSetting')),
    navigationOptions: { title: '设置个人头像' },
  },
  ChangePassword: {
    screen: lazyPage(() => require('./settings/pages/ChangePassword')),
    navigationOptions: { title: '修改密码' },
  },
  PhoneEditPage: { screen: lazyPage(() => require('./profile/pages/PhoneEditPage')) },
  FeedBackList: {
    screen: lazyPage(() => require('./feedback/pages/FeedBackList')),
    // A function rather than an object, because the button needs the page it belongs to.
    // `titleOr('问题反馈')` is itself a function of the page, so it is called first and its result
    // spread; spreading it uncalled would lose the title. `headerRight` is then added to those
    // options, and the page's own properties go to `ReportButton` as props. `UserTransfer` below
    // combines its title and `RecordsButton` in the same way, and another page with a header
    // button can follow this pattern.
    navigationOptions: (page) => ({ ...titleOr('问题反馈')(page), headerRight: <ReportButton {...page} /> }),
  },
  FeedBackAddPage: {
    screen: lazyPage(() => require('./feedback/pages/FeedBackAddPage')),
    navigationOptions: { title: '问题反馈', gesturesEnabled: false },
  },
  FeedBackDetailPage: {
    screen: lazyPage(() => require('./feedback/pages/FeedBackDetailPage')),
    navigationOptions: { title: '反馈详情', gesturesEnabled: true },
  },
  MyCommentListPage: {
    screen: lazyPage(() => require('./content/pages/MyCommentListPage')),
    navigationOptions: titleOfParams('我的评论'),
  },
  NotificationNoticeListPage: {
    screen: lazyPage(() => require('./content/pages/NotificationNoticeListPage')),
    navigationOptions: { title: '通知公告' },
  },
  NotificationNoticeDetailPage: {
    screen: lazyPage(() => require('./content/pages/NotificationNoticeDetailPage')),
    navigationOptions: { title: '通知详情' },
  },
  DocumentsList: {
    screen: lazyPage(() => require('./settings/pages/DocumentsList')),
    navigationOptions: { title: '本地文档' },
  },
  AppDebugInfo: {
    screen: lazyPage(() => require('./diagnostics/pages/AppDebugInfo')),
    navigationOptions: { header: null },
  },
  VersionInformation: {
    screen: lazyPage(() => require('./settings/pages/VersionInformation')),
    navigationOptions: { title: '版本信息' },
  },
};

/** Pages of other areas that are opened from the account pages and registered with them. */
export const neighbourRoutes: RouteTable = {
  // members and organisations
  Portrait: coming(titleOfParams('我的画像')),
  DYPortraitDetailPage: coming({ title: '七一画像' }),
  Analysis: coming(titleOr('党员分析')),
  partyMemberAnalysis: coming(titleOr('党员画像')),
  OrgPortait: coming(titleOr('组织画像')),
  partyList: coming(titleOr('组织画像')),
  Lodge: coming(titleOr('我的支部')),
  V21Lodge: coming({ header: null }),
  GroupPeople: coming({ header: null }),
  PartyPeople: coming({ header: null }),
  PartyInfo: coming(titleOr('支部简介')),
  PartyWorks: coming({ title: '党务' }),
  TransferPartyTab: coming(titleOr('转党组织关系')),
  TransferPartyHistory: coming({ title: '转党审批记录' }),
  UserTransfer: coming((page) => ({ ...titleOr('转党组织关系')(page), headerRight: <RecordsButton {...page} /> })),
  UserTransferList: coming(titleOr('转党记录')),
  UserTransferDetail: coming(titleOr('转党详情')),
  OrgTransferDetails: coming(titleOr('转党组织审批')),
  MapMainPage: coming(titleOfParams('党建地图')),
  RegionIntroPage: coming({ title: '区域概况' }),
  DJSimpleDesPage: coming({ title: '党建概况' }),
  KeyWorkPage: coming({ title: '重点工作' }),
  ReportResearchPage: coming({ title: '调查研究' }),
  LeaderIntroPage: coming(titleOfParams('领导班子')),
  DYMemberListPage: coming({ title: '党员列表' }),
  DYMemberDetailPage: coming({ title: '党员概况' }),
  SecretaryLetterListPage: coming({ header: null }),
  EditLetterPage: coming({ header: null, gesturesEnabled: false }),
  LetterForwardMemberList: coming({ title: '' }),
  AddDYInformationPage: coming({ title: '添加成员' }),
  DYInfoShowPage: coming({ title: '成员信息' }),
  ChooseAvatarPage: coming({ title: '设置头像' }),
  ChooseCompanyPage: coming(),
  ChooseDYTypePage: coming(),
  // activity attendance, meetings and live broadcasts
  CallMeetListPage: coming({ title: '视频会议' }),
  CallMeetAddPage: coming({ title: '创建会议' }),
  CallMeetUpdatePage: coming({ title: '会议修改' }),
  CallMeetDetailPage: coming({ title: '会议详情' }),
  CallMeetMemberListPage: coming({ title: '参会方' }),
  CallMeetOperationPage: coming({ title: '拨号' }),
  CallMeetChoosePartyMemberPage: coming({ title: '选择互动人员' }),
  CallMeetDeviceChoosePage: coming({ title: '选择设备' }),
  CallMeetOrgDeviceTreePage: coming({ header: null }),
  CallMeetOrgDeviceListPage: coming({ title: '选择设备' }),
  // community services
  HelpParirsMainPage: coming({ header: null }),
  HelpParirsListPage: coming(titleOr('我领取的')),
  HelpParirsAddPage: coming(titleOr('新增微心愿')),
  HelpParirsDetailPage: coming(titleOr('微心愿')),
  HelpParirsCompletePage: coming({ title: '完成情况' }),
  HelpParirsChooseTipPage: coming({ title: '筛选' }),
  HPFollowSetListPage: coming({ title: '党群服务中心' }),
  HPServiceListPage: coming({ title: '党群服务中心' }),
  // study and exams
  Knowledge: coming({ title: '知识图谱' }),
  Studying: coming(titleOr('学习记录')),
  Book: coming({ title: '读书' }),
  LearningStatisticsList: coming(titleOr('学习统计')),
  LearningStatistics: coming(titleOr('学习统计')),
  V20LearningStatistics: coming(titleOr('学习统计')),
  UserLearningStatistics: coming(titleOr('学习统计')),
  // membership dues
  MyPartyMembershipDues: coming({ header: null }),
  PaymentRecords: coming({ title: '交费记录' }),
  V19PaymentRecords: coming({ title: '交费记录' }),
  PaymentDetail: coming({ title: '交费详情' }),
  V19PaymentDetail: coming({ title: '交费详情' }),
  // evaluation, disclosure and theme education
  DFEvaluateListPage: coming({ title: '党风评价' }),
  DFEvaluateDepartmentPage: coming({ title: '党风评价' }),
  DFEvaluateDetailPage: coming({ title: '评价详情' }),
  DFEvaluateComplaintPage: coming({ title: '投诉' }),
};
