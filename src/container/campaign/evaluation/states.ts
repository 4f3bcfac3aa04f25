import type { State } from '~/component/status/State';
import type { UserProfile } from '~/core/profile';
import { timeText } from '~/core/timeUtils';
import { themeVars } from '~/theme/theme';
import type {
  DemocraticTheme,
  EvaluationApprovalState,
  EvaluationGrade,
  EvaluationPhase,
  ThemeParticipation,
} from './api';
import { look } from './look';

interface Named<Code = string> extends State {
  code: Code;
}
const { color_tag_waiting: orange, color_tag_done: green } = themeVars;
const entryOf = (table: readonly Named[], code?: string) => table.find((entry) => entry.code === code);

/** The grades, in the order in which they are offered. */
export const chooseItemArr: readonly Named<EvaluationGrade>[] = [
  { code: 'PERFECT', text: '优秀', color: look.perfect },
  { code: 'QUALIFIED', text: '合格', color: orange },
  { code: 'GENERAL', text: '基本合格', color: orange },
  { code: 'UNQUALIFIED', text: '不合格', color: themeVars.color_brand },
];
export const notGraded: State = { text: '待评议', color: orange };

/** Of a grade's text its code; of anything else an empty text. */
export const getEvaluateNetValue = (text?: string): string =>
  chooseItemArr.find((grade) => grade.text === text)?.code ?? '';
/** Of a grade's code its text; an empty one where there is no grade. */
export const getEvaluateLocalValue = (code?: string): string => entryOf(chooseItemArr, code)?.text ?? '';
/** The same for results, which say that a grade is missing. */
export const getEvaluateResult = (code?: string): string => getEvaluateLocalValue(code) || notGraded.text;
export const getEvaluateColor = (code?: string): string => entryOf(chooseItemArr, code)?.color ?? themeVars.color_fill;

/** The phases of an evaluation, in their order. */
export const statusArr: readonly Named<EvaluationPhase>[] = [
  { code: 'ST1_PRE_PROCESS', text: '未开始', color: orange },
  { code: 'ST2_PROCESSING', text: '进行中', color: green },
  { code: 'ST3_PRE_END', text: '综评中', color: orange },
  { code: 'ST4_END', text: '已结束', color: themeVars.color_text_light_grey },
];
export const hasEnded = (status?: string): boolean => status === 'ST4_END';
/** While it lasts, the organisation gives its grades. */
export const takesOpinions = (status?: string): boolean => status === 'ST2_PROCESSING' || status === 'ST3_PRE_END';

const approvalStates: Record<EvaluationApprovalState, string> = {
  REJECT: '被驳回',
  WAIT: '待审批',
  APPROVED: '审批通过',
  PRIVATE_APPROVED: '不公示',
  AT_PUBLISH: '公示中',
  END_PUBLISH: '公示结束',
  PRIVATE: '未公示',
  WAIT_APPROVE: '待审批',
};
export const getInstructionsLocalStr = (status = ''): string =>
  (approvalStates as Record<string, string | undefined>)[status] ?? '';

/** The list that a record was opened from. */
export const pageTypes = { mine: 0, managed: 1, published: 2, approvals: 3 } as const;
/** A number, or the same as a text. */
type PageType = number | string;
const isOfApproval = (pageType: PageType) =>
  Number(pageType) === pageTypes.published || Number(pageType) === pageTypes.approvals;
const hasPhase = (pageType: PageType) => Number(pageType) === pageTypes.mine || Number(pageType) === pageTypes.managed;

export const getStatusStr = (status = '', pageType: PageType = pageTypes.mine): string => {
  if (isOfApproval(pageType)) return getInstructionsLocalStr(status);
  return (hasPhase(pageType) && entryOf(statusArr, status)?.text) || status;
};
export const getStatusBackColor = (status = '', pageType: PageType = pageTypes.mine): string =>
  (hasPhase(pageType) && entryOf(statusArr, status)?.color) || orange;

/** Both, as a tag shows them. */
export const themeState = (status?: string, pageType?: PageType): State => ({
  text: getStatusStr(status, pageType),
  color: getStatusBackColor(status, pageType),
});

const date = (time?: number) => timeText(time, 'YYYY-MM-DD');
const publicity = 7 * 24 * 3_600_000;

export const periodOf = ({ startedAt, endAt }: Partial<DemocraticTheme>): string =>
  `日期:   ${date(startedAt)}  至${date(endAt)}`;
/** Results are public for a week, unless the record says otherwise. */
export function publicityOf({ startedAt, endAt, createdAt }: Partial<DemocraticTheme>): string {
  const start = startedAt || createdAt;
  return `公示期:${date(start)} 至 ${date(endAt || (start && start + publicity))}`;
}

/** What the user may do: organise evaluations, approve them, and run those of his own branch. */
export function rightsOf({ paths, orgs }: Partial<UserProfile>) {
  const organises = !!paths?.includes('attd.theme.operate');
  return {
    organises,
    approves: !!paths?.includes('attd.approve.operate'),
    isBranch: organises && !!orgs?.[0]?.branch,
  };
}

export const selfGrading = '自我评价';
export const mutualGrading = '互相评价';

/** How far one of the member's two tasks is. */
export function progressOf(
  title: string,
  { myselfResult, finishCount = 0, totalCount = 0 }: Partial<ThemeParticipation>,
) {
  const { color_text_grey: grey, color_text_black: black } = themeVars;
  const left = totalCount - finishCount;
  if (title === selfGrading) {
    return myselfResult
      ? { titleColor: black, text: `已完成   评价结果: ${getEvaluateResult(myselfResult)}`, color: green }
      : { titleColor: black, text: '暂无自我评价，请进行自我评价。', color: orange };
  }
  if (!myselfResult) return { titleColor: grey, text: '请先完成自我评价', color: grey };
  if (left > 0) return { titleColor: black, text: `已评价：${finishCount}人   待评价：${left}人`, color: orange };
  if (left < 0) return { titleColor: black, text: '', color: grey };
  return { titleColor: black, text: `已完成   共评价：${totalCount}人`, color: green };
}
