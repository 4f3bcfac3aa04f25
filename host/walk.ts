// Goes through the app as its rows and buttons lead on, so that each page opens with what it is opened with in earnest.
import { goHome, pagesOf, visitor, type Params, type Phone } from './visit.ts';
import { waysFrom } from './ways.ts';

/**
 * What nothing on this account leads to, since it belongs to older servers, to others, to codes or notices, opens with what
 * these pages open with.
 */
const alike: Record<string, string[]> = {
  V20ActivityDetail: [
    'ActivityDetailPage',
    'MeetingDetail',
    'ActivityQR',
    'ActivitySummaryPage',
    'ActivitySummaryList',
    'FaceScannerView',
    'FaceShot',
    'FaceShotIOS',
  ],
  Leave: ['LeaveDetail'],
  TaskManagementDetail: ['OldTaskManagementDetail', 'V20TaskManagementDetail'],
  TaskManagementUploadFile: ['TaskEvaluation', 'V20TaskEvaluation', 'ModalUploadFilePageV2'],
  PartyPeople: ['PartyWarningDetailList'],
  DemocratiEvaluatePage: ['DemocraticChooseMemberPage'],
  HelpParirsDetailPage: ['HelpParirsCompletePage'],
  OrgTransferDetails: ['UserTransferDetail'],
  PartmentReport: ['LeaveOrder', 'ConsultationReport'],
  V20LearningStatistics: ['LearningStatistics'],
};
const elsewhere: Record<string, Params> = {
  CancelAppointment: { id: 'appointment-2' },
  CourseExam: { id: 'course-6-3' },
  IMGroupDetail: { id: 'chat-1' },
  Knowledge: { useId: 'course-1' },
  MemberWarningDetailList: { id: 'user-2' },
  OneCircle: { id: 'post-1' },
  RedMessageDetail: { id: 'post-1' },
  UserList: { grp_id: 'chat-1' },
};
/** Signs the user out. */
const lastOfAll = 'SSOLogoutPage';

export interface Visit {
  page: string;
  params?: Params;
}

interface Tour {
  /** Whether a page is looked at, or only shows the way to others. */
  isMeant(page: string): boolean;
  /** Tells what is wrong on the open page. */
  look(visit: Visit): Promise<string[]>;
  /** Runs after everything on the page was pressed: that may have changed records that later pages open with. */
  tidy(): Promise<unknown>;
}

/** Visits every page there is, and tells what is wrong. */
export async function walk(phone: Phone, { isMeant, look, tidy }: Tour): Promise<string[]> {
  const pages = pagesOf(phone).filter((page) => page !== lastOfAll);
  const visit = visitor(phone);
  const known = new Map<string, Params | undefined>(Object.entries(elsewhere));
  const next: Visit[] = [];
  const follow = async () => {
    for (const { name, params } of await waysFrom(phone)) {
      for (const page of [name, ...(alike[name] ?? [])]) {
        if (known.has(page) || !pages.includes(page)) continue;
        known.set(page, params);
        next.push({ page, params });
      }
    }
    await tidy();
  };

  const wrong: string[] = [];
  for (const tab of phone.views().filter(({ props }) => props.accessibilityRole === 'tab')) {
    phone.click(tab);
    await phone.settle(1000);
    if (isMeant('Home')) wrong.push(...(await look({ page: 'Home' })));
    await follow();
  }
  /** Pages that nothing has led to yet are opened with nothing; what is wrong then counts only if nothing ever does. */
  const tried = new Map<string, string[]>();
  const rest = pages.map((page) => ({ page, params: elsewhere[page] }));
  for (let one: Visit | undefined; (one = next.shift() ?? rest.shift());) {
    const { page, params } = one;
    if (tried.has(page) && !params) continue;
    tried.set(page, await visit(page, params, isMeant(page) ? () => look(one) : undefined));
    await phone.settle(500); // what is still to come may lead on
    await follow();
    await goHome(phone);
  }
  return [...wrong, ...[...tried.values()].flat()];
}
