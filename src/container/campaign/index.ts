/*
 * Registers the pages of the campaign area and declares the parameters that each one takes. Every
 * page is given as a function around `require`, so its module isn't loaded by listing it here,
 * together with a title or header options. The names in `defineArea` and in `Routes` have to
 * agree, as pages are opened and typed by them. Of the imports from the area itself only
 * `pageTypes` is a value, needed for a title; the others are types and vanish at run time.
 */
import { page } from '~/component/lazyPage';
import { needsProfile } from '~/component/needsProfile';
import { defineArea } from '~/navigation/defineArea';
import type { NoParams } from '~/navigation/routes';
import { titleOr } from '~/navigation/titles';
import type { CmsChannel } from '../information/news/api';
import type { CmsContentItem, GisNode, VillageAuth } from './disclosure/api';
import type { ThemeMemberResult } from './evaluation/api';
import type { ThemeParams } from './evaluation/components/OwnTasks';
import type { GradedPersonParams } from './evaluation/pages/DemocratiEvaluatePage';
import { pageTypes } from './evaluation/states';

/** What villages make public, how members grade each other, and what campaigns ask of them. */
defineArea('campaign', {
  pages: {
    // disclosure
    ThreeService: page(() => require('./disclosure/pages/ThreeService')),
    ThreeMore: page(() => require('./disclosure/pages/ThreeMore'), titleOr('')),
    TableDetail: page(() => require('./disclosure/pages/TableDetail'), titleOr('表格')),
    SelectVillage: page(() => require('./disclosure/pages/SelectVillage'), '选村'),
    // conduct
    DFEvaluateDepartmentPage: page(() => require('./conduct/pages/DFEvaluateDepartmentPage'), '党风评价'),
    DFEvaluateDetailPage: page(() => require('./conduct/pages/DFEvaluateDetailPage'), '评价详情'),
    DFEvaluateListPage: page(() => require('./conduct/pages/DFEvaluateListPage'), '党风评价'),
    DFEvaluateComplaintPage: page(() => require('./conduct/pages/DFEvaluateComplaintPage'), '投诉'),
    // democratic evaluation
    DemocraticMainPage: needsProfile(page(() => require('./evaluation/pages/DemocraticMainPage'), titleOr('民主评议'))),
    DemocraticCommentDetailPage: page(() => require('./evaluation/pages/DemocraticCommentDetailPage'), '民主评议详情'),
    DemocratiEvaluatePage: page(() => require('./evaluation/pages/DemocratiEvaluatePage'), titleOr('评价')),
    DemocraticChooseMemberPage: page(
      () => require('./evaluation/pages/DemocraticChooseMemberPage'),
      titleOr('互相评价'),
    ),
    DemOrgEvaPage: page(() => require('./evaluation/pages/DemOrgEvaPage'), '组织综评'),
    PublicityInstructionsPage: page(
      () => require('./evaluation/pages/PublicityInstructionsPage'),
      ({ navigation }) => ({
        title: Number(navigation.state.params.pageType) === pageTypes.published ? '评议公示' : '组织综评',
      }),
    ),
    AddNewDemocraticPage: page(() => require('./evaluation/pages/AddNewDemocraticPage'), '新建评议'),
    DemocraticChooseTemplatePage: page(() => require('./evaluation/pages/DemocraticChooseTemplatePage'), '选择模板'),
    // theme education
    SubjectLearn: page(() => require('./theme/pages/SubjectLearn'), { header: null }),
    SurveyStudyDetail: page(() => require('./theme/pages/SurveyStudyDetail'), titleOr('调查研究')),
    ExamineProblemsDetail: page(() => require('./theme/pages/ExamineProblemsDetail'), titleOr('检视问题')),
  },
});

/**
 * Merges these entries into the shared `Routes` interface. This exists for the type checker only,
 * so nothing here supplies a value: pages have to cope with optional parameters left out, as
 * DemocraticChooseMemberPage does with its default for `id`.
 */
declare module '~/navigation/routes' {
  interface Routes {
    // disclosure
    ThreeService: { title?: string };
    ThreeMore: { title?: string; params?: CmsChannel; current?: GisNode };
    TableDetail: { title?: string; item?: CmsContentItem };
    /**
     * `getData` is a function, so these parameters work only in memory and would lose it if
     * written as JSON.
     */
    SelectVillage: Pick<VillageAuth, 'belongVillageName' | 'belongOrgName'> & {
      data?: GisNode[];
      getData?: (area: GisNode) => void;
    };
    // conduct
    DFEvaluateDepartmentPage: { isSunPage?: boolean; companyId?: string; departmentId?: string };
    DFEvaluateDetailPage: { userId?: string };
    DFEvaluateListPage: { userId?: string };
    DFEvaluateComplaintPage: NoParams;
    // democratic evaluation
    DemocraticMainPage: { title?: string };
    /**
     * The same type as for PublicityInstructionsPage, which lets DemocraticMainPage open either
     * page with one set of parameters.
     */
    DemocraticCommentDetailPage: ThemeParams;
    /**
     * Here `pageType` can be a word such as 'other', which says whose grade is given. It isn't one
     * of the list numbers in `pageTypes`.
     */
    DemocratiEvaluatePage: GradedPersonParams;
    /**
     * The page itself makes no use of `status`; it passes it on to the grading page.
     */
    DemocraticChooseMemberPage: { id?: string; status?: string; title?: string };
    DemOrgEvaPage: { detailModel?: ThemeMemberResult; status?: string; isBranch?: boolean };
    PublicityInstructionsPage: ThemeParams;
    AddNewDemocraticPage: NoParams;
    /**
     * The callback takes the name first and then the id. Both are strings, so the type checker
     * wouldn't notice if a caller swapped them.
     */
    DemocraticChooseTemplatePage: {
      defaultSelectId?: string;
      defaultSelectStr?: string;
      refreshTemplateBlock?: (name: string, id: string) => void;
    };
    // theme education
    SubjectLearn: { title?: string };
    SurveyStudyDetail: { id?: string; title?: string };
    ExamineProblemsDetail: { id?: string; title?: string };
  }
}
