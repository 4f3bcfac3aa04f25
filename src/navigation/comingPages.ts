/**
 * Pages that others open already and that are still to be written: route and title. Opening one says that it is under
 * construction. Once an area registers the page, its line here goes.
 */
export const comingPages = {
  // members and organisations
  DYPortraitDetailPage: '七一画像',
  MapMainPage: '党建地图',
  // disclosure, evaluation and theme education
  SubjectLearn: '专题学习',
  SurveyStudyDetail: '调查研究',
  // community services
  DQHD: '党群活动',
  DQHDQRResult: '活动签到',
  VolunteerServiceList: '志愿服务',
  VolunteerServiceDetail: '志愿服务',
  VolunteerServiceQResult: '活动签到',
  VenueBooking: '场地预约',
  VBSignListPage: '场地签到',
  MyVenueBooking: '我的预约',
  ServiceBenefit: '便民服务',
  HelpParirsMainPage: '微心愿',
  HelpParirsListPage: '我领取的',
  HelpParirsAddPage: '新增微心愿',
  HelpParirsDetailPage: '微心愿',
  HelpParirsCompletePage: '完成情况',
  HelpParirsChooseTipPage: '筛选',
  HPFollowSetListPage: '党群服务中心',
  HPServiceListPage: '党群服务中心',
};
