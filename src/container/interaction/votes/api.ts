import { fields, number } from '~/core/request/fields';
import { getData, rowsOf } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { request } from '~/core/request/request';

declare module '~/core/changes' {
  interface Subjects {
    /** Votes and surveys, and whether the user has taken part. */
    vote: true;
  }
}

/** A vote or survey of a server from 1.9.0 on. */
export interface PollRow {
  id: string;
  name: string;
  /** "RELEASE" runs, "OVER" has ended, any other has not begun. */
  status: string;
  releasedAt: number;
  /** Set once the user has taken part. */
  recordAt?: number;
}

/** The same on an older server. */
export interface QuestionnaireRow {
  id: string;
  name: string;
  /** 0 not started, 1 running, 2 ended. */
  status: number;
  startAt: number;
  endAt: number;
  joinStatus?: string;
}

export interface QuestionnairePage {
  records?: QuestionnaireRow[];
  total?: number;
  current?: number;
}

export const polls = paged<PollRow>((query) => ({ url: '/api/poll/userRecord/current', query }), 'vote');

const toVote = fields<QuestionnaireRow & QuestionnaireDetail>({ status: number });

const path = '/api/interactive/questionnaire';

export async function questionnaires(query?: { current: number; size: number }): Promise<QuestionnairePage> {
  const data = await getData<QuestionnairePage>(`${path}/list`, query);
  return { ...data, records: rowsOf(data?.records).map(toVote) };
}

export interface QuestionnaireDetail {
  id: string;
  name: string;
  /** 0 not started, 1 running, 2 ended, 3 and 4 withdrawn. */
  status: number;
  /** "not_scope": the user isn't asked; "not_joined": still to answer; anything else: answered. */
  joinStatus: string;
}

export interface Choice {
  key: string;
  value: string;
}

export interface QuestionnaireItem {
  id: string;
  name: string;
  /** "m_choice" takes several choices, any other kind one. */
  type: string;
  choices: Choice[];
}

export interface QuestionnaireStatistics {
  questionnaireName: string;
  /** How many took part. */
  count: number;
  itemStatisticsVOList: { name: string; choiceStatisticsVOList: (Choice & { count: number })[] }[];
}

export const questionnaireDetail = async (id: string): Promise<Partial<QuestionnaireDetail>> =>
  toVote((await getData<QuestionnaireDetail>(`${path}/details`, { id })) ?? {});

/** Options without a text are told by their key alone. */
const withTexts = <C extends Choice>(choices?: C[]) =>
  (choices ?? []).map((choice) => ({ ...choice, value: choice.value ?? '' }));

export async function questionnaireItems(questionnaireId: string): Promise<QuestionnaireItem[]> {
  const query = { questionnaireId };
  const data = await getData<{ itemList?: QuestionnaireItem[] }>(`${path}/item/list`, query);
  return (data?.itemList ?? []).map((item) => ({ ...item, name: item.name ?? '', choices: withTexts(item.choices) }));
}

export async function questionnaireStatistics(questionnaireId: string): Promise<QuestionnaireStatistics> {
  const query = { questionnaireId };
  const data = await getData<QuestionnaireStatistics>(`${path}/statistics`, query);
  return {
    questionnaireName: data?.questionnaireName ?? '',
    count: data?.count ?? 0,
    itemStatisticsVOList: (data?.itemStatisticsVOList ?? []).map(({ name, choiceStatisticsVOList }) => ({
      name: name ?? '',
      choiceStatisticsVOList: withTexts(choiceStatisticsVOList).map((one) => ({
        ...one,
        count: one.count ?? 0,
      })),
    })),
  };
}

export interface QuestionnaireAnswer {
  questionnaireId: string;
  itemResultList: { itemId: string; keys: readonly string[] }[];
  uid?: string;
  uname?: string;
}

export const submitAnswers = async (body: QuestionnaireAnswer): Promise<unknown> =>
  (await request(`${path}/result/add`, { method: 'POST', body, changes: 'vote' })).data;
