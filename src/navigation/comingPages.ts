/**
 * Pages that others open already and that are still to be written: route and title. Opening one says that it is under
 * construction. Once an area registers the page, its line here goes.
 */
export const comingPages = {
  // disclosure, evaluation and theme education
  DFEvaluateListPage: '党风评价',
  DFEvaluateDepartmentPage: '党风评价',
  DFEvaluateDetailPage: '评价详情',
  DFEvaluateComplaintPage: '投诉',
};
