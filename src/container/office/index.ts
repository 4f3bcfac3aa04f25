/*
 * Registers the office pages under their route names and declares which params each of them takes.
 * The registration runs as a side effect of importing the module, while each page's own module is
 * required inside a function and so is not loaded by the import itself. The params type from
 * GridProblemApprove is a type import, which vanishes at run time and loads nothing either.
 */
import { page } from '~/component/lazyPage';
import { needsProfile } from '~/component/needsProfile';
import { defineArea } from '~/navigation/defineArea';
import type { NoParams } from '~/navigation/routes';
import { titleOr } from '~/navigation/titles';
import type { HandlingParams } from './grid/pages/GridProblemApprove';

/**
 * For pages without the navigator's header; ManageIssues, for one, draws its own NavBar and picks
 * its title there.
 */
const ownBar = { header: null } as const;

/** What cadres decide on between two meetings: documents, issues, and the problems of the grid. */
defineArea('office', {
  pages: {
    RedTape: page(() => require('./documents/pages/RedTape'), titleOr('红头文件')),
    RedTapeDetail: page(() => require('./documents/pages/RedTapeDetail'), titleOr('红头文件')),
    ManageIssues: page(() => require('./issues/pages/ManageIssues'), ownBar),
    IssuesDetail: page(() => require('./issues/pages/IssuesDetail'), titleOr('议题管理')),
    Grid: needsProfile(page(() => require('./grid/pages/Grid'), ownBar)),
    GridPassword: page(() => require('./grid/pages/GridPassword'), titleOr('口令码')),
    GridProblemList: page(() => require('./grid/pages/GridProblemList'), titleOr('网格治理问题列表')),
    GridOrganizationList: page(() => require('./grid/pages/GridOrganizationList'), titleOr('网格治理组织列表')),
    GridPeopleList: page(() => require('./grid/pages/GridPeopleList'), titleOr('网格治理人员列表')),
    GridProblemDetail: page(() => require('./grid/pages/GridProblemDetail'), titleOr('网格治理')),
    GridProblemApprove: page(() => require('./grid/pages/GridProblemApprove'), titleOr('处理意见')),
    PushText: page(() => require('./grid/pages/PushText'), titleOr('信息')),
  },
});

interface Entry {
  id?: string;
  title?: string;
}

/**
 * Merged into the shared Routes type, from which the pages' params are typed. A new page needs its
 * name both here and in the call above.
 */
declare module '~/navigation/routes' {
  interface Routes {
    RedTape: { title?: string };
    RedTapeDetail: Entry;
    ManageIssues: { title?: string };
    IssuesDetail: Entry;
    Grid: { title?: string };
    GridPassword: NoParams;
    GridProblemList: Entry;
    GridOrganizationList: NoParams;
    GridPeopleList: Entry;
    GridProblemDetail: Entry;
    GridProblemApprove: HandlingParams;
    PushText: { title?: string; content?: string };
  }
}
