/*
 * Holds the requests of the democratic evaluation: the paged lists, the single records, and the
 * posts that grade, decide, start and end. Members work under the `process` address, while
 * organisers use the theme and approval addresses beside it. The lists and all posts name the same
 * subject, `evaluation`, which ties a change to the lists it concerns. Single records go through
 * `getRecord`, so a missing one is a failure and not an empty value.
 */
import { gone } from '~/core/request/failure';
import { fields, flag } from '~/core/request/fields';
import { getData, getList, rowsOf } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { request, segment } from '~/core/request/request';

/**
 * Adds the subject to the shared interface by declaration merging; the key has to match the text
 * that the lists and `post` pass.
 */
declare module '~/core/changes' {
  interface Subjects {
    /** Among the members of a branch. */
    evaluation: true;
  }
}

/** From the best to the worst. */
export type EvaluationGrade = 'PERFECT' | 'QUALIFIED' | 'GENERAL' | 'UNQUALIFIED';
export type EvaluationPhase = 'ST1_PRE_PROCESS' | 'ST2_PROCESSING' | 'ST3_PRE_END' | 'ST4_END';
/** Of the approval of an evaluation, and of its results once they are public. */
export type EvaluationApprovalState =
  | 'REJECT'
  | 'WAIT'
  | 'APPROVED'
  | 'PRIVATE_APPROVED'
  | 'AT_PUBLISH'
  | 'END_PUBLISH'
  | 'PRIVATE'
  | 'WAIT_APPROVE';

/** A row of the four lists: an evaluation, or the approval of one. */
export interface DemocraticTheme {
  id: string;
  name?: string;
  startedAt?: number;
  endAt?: number;
  createdAt?: number;
  /**
   * A phase or an approval state, depending on which list the row comes from.
   */
  status?: EvaluationPhase | EvaluationApprovalState;
}

/** How far a member is with grading himself and the others. */
export interface ThemeParticipation {
  id: string;
  myselfResult?: EvaluationGrade;
  finishCount?: number;
  totalCount?: number;
}

/** A member as who organises the evaluation sees him. */
export interface ThemeMemberResult {
  userId: string;
  userName?: string;
  themeId: string;
  /** The organisation's grade. */
  groupResult?: EvaluationGrade;
  myselfResult?: EvaluationGrade;
  otherPerfectCount?: number;
  otherQualifiedCount?: number;
  otherGeneralCount?: number;
  otherUnqualifiedCount?: number;
  me?: boolean;
}

/** A member as the other members see him. */
export interface ThemeMember {
  userId: string;
  userName?: string;
  /** What the user gave him. */
  otherResult?: EvaluationGrade;
  me?: boolean;
}

/**
 * One question with its grade. The row also carries the ids that `gradeSubject` needs, so it can
 * be handed back as it was read.
 */
export interface ThemeSubjectResult {
  subjectId: string;
  subjectText?: string;
  result?: EvaluationGrade;
  userId?: string;
  themeId: string;
}

export interface ThemeApproval {
  id: string;
  status?: EvaluationApprovalState;
  /** 1: the user may decide. */
  approve?: number | boolean;
  /**
   * Names the task that `decide` answers; it becomes the last piece of that address.
   */
  lastTaskId?: string;
  summaryList?: { userName?: string; result?: EvaluationGrade }[];
  tasks?: { approvedContent?: string }[];
}

export interface ThemeTemplate {
  id: string;
  name?: string;
}

export interface BranchMember {
  id: string;
  userName?: string;
  avatar?: string;
}

/**
 * Sent as it stands by `startTheme`, so the names of the fields are those that the server gets.
 */
export interface NewTheme {
  name: string;
  startedAt: number;
  endAt: number;
  templateId: string;
  userIds: string[];
  viewOrgId: string;
}

/** Whom a grade is for: the user himself, or another member. */
export type GradedPerson = 'myself' | 'other';

/**
 * Used for both kinds of member list, so that `me` goes through `flag` in each.
 */
const isMe = { me: flag };

const base = '/api/attd';
const process = `${base}/theme/process`;

/**
 * These lists differ only in their address and take no filter.
 */
const themes = (url: string) =>
  paged<DemocraticTheme>(({ current, size }) => ({ url, query: { current, size } }), 'evaluation');
export const myThemes = themes(process);
export const managedThemes = themes(`${base}/theme`);
export const publishedThemes = themes(`${base}/approve/publish`);
/**
 * Needs a filter, unlike the three lists above: `isBranch` goes out under the name `approve`.
 */
export const themeApprovals = paged<DemocraticTheme, { isBranch: boolean }>(
  ({ current, size }, { isBranch }) => ({ url: `${base}/approve`, query: { current, size, approve: isBranch } }),
  'evaluation',
);

/**
 * Callers can rely on getting a record: where the reply holds no data, this throws a `gone`
 * failure with its own message.
 */
async function getRecord<T>(url: string): Promise<T> {
  const data = await getData<T>(url);
  if (!data) throw gone('该民主评议不存在或已删除');
  return data;
}
/**
 * Missing counts become 0, so that progress can be shown and compared without further checks.
 */
export async function getParticipation(id: string): Promise<ThemeParticipation> {
  const found = await getRecord<ThemeParticipation>(`${process}/${segment(id)}`);
  return { ...found, finishCount: found.finishCount ?? 0, totalCount: found.totalCount ?? 0 };
}
/**
 * The members are part of the theme's own record here, so a theme that is gone fails instead of
 * looking like one without members.
 */
export const getThemeMembers = async (id: string): Promise<ThemeMemberResult[]> =>
  rowsOf((await getRecord<{ users?: ThemeMemberResult[] }>(`${base}/theme/${segment(id)}`)).users).map(
    fields<ThemeMemberResult>(isMe),
  );
/**
 * For the id 7 this asks `/api/attd/approve/publish/7` when published and `/api/attd/approve/7`
 * otherwise.
 */
export const getApproval = (id: string, isPublished: boolean) =>
  getRecord<ThemeApproval>(`${base}/approve/${isPublished ? 'publish/' : ''}${segment(id)}`);

export const getMembers = async (id: string): Promise<ThemeMember[]> =>
  (await getList<ThemeMember>(`${process}/${segment(id)}/users`)).map(fields<ThemeMember>(isMe));
/**
 * The kind of person is a piece of the address. The user id is sent only for another member; for
 * `myself` it is dropped even when given.
 */
export const getSubjects = (id: string, person: GradedPerson, userId?: string) =>
  getList<ThemeSubjectResult>(
    `${process}/${segment(id)}/${person}/detail`,
    person === 'other' ? { userId } : undefined,
  );

/**
 * Every change in this module goes through here, so none can forget to report the subject.
 */
const post = (url: string, body?: object) => request(url, { method: 'POST', body, changes: 'evaluation' });
export const gradeSubject = (
  { themeId, subjectId, userId }: ThemeSubjectResult,
  person: GradedPerson,
  result: string,
) => post(`${process}/${segment(themeId)}/${person}/detail/${segment(subjectId)}`, { result, userId });
/** The grade on the whole; "group" gives the organisation's. */
export const gradePerson = (id: string, person: GradedPerson | 'group', body: { result: string; userId?: string }) =>
  post(`${process}/${segment(id)}/${person}/finish`, body);
export const endTheme = (id: string) => post(`${base}/theme/${segment(id)}/end`);
/**
 * Takes the approval as `getApproval` returned it, because both the approval's id and that of its
 * last task are needed for the address.
 */
export const decide = ({ id, lastTaskId }: ThemeApproval, body: { content: string; status: string }) =>
  post(`${base}/approve/${segment(id)}/handle/${segment(lastTaskId)}`, body);

export const getTemplates = () => getList<ThemeTemplate>(`${base}/template/use`);
export const getBranchMembers = (orgId: string) => getList<BranchMember>(`/api/user/partyBranch/${segment(orgId)}`);
export const startTheme = (theme: NewTheme) => post(`${base}/theme/start`, theme);
