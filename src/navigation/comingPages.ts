/**
 * Pages that others open already and that are still to be written: route and title. Opening one says that it is under
 * construction. Once an area registers the page, its line here goes.
 */
export const comingPages = {
  // members and organisations
  DYPortraitDetailPage: '七一画像',
  MapMainPage: '党建地图',
  // disclosure, evaluation and theme education
  ThreeService: '三务公开',
  TableDetail: '详情',
  DemocraticMainPage: '民主评议',
  SubjectLearn: '专题学习',
  SurveyStudyDetail: '调查研究',
  DFEvaluateListPage: '党风评价',
  DFEvaluateDepartmentPage: '党风评价',
  DFEvaluateDetailPage: '评价详情',
  DFEvaluateComplaintPage: '投诉',
  // community services
  DQHD: '党群活动',
  DQHDQRResult: '活动签到',
  VolunteerServiceList: '志愿服务',
  VolunteerServiceDetail: '志愿服务',
  VolunteerServiceQResult: '活动签到',
};
