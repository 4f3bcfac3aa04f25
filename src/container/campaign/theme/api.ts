import { toChannel, type CmsChannel } from '~/container/information/news/api';
import { gone } from '~/core/request/failure';
import { fields, text } from '~/core/request/fields';
import { getData, getList, rowsOf } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { request, segment } from '~/core/request/request';

declare module '~/core/changes' {
  interface Subjects {
    /** What members survey in a campaign, and what they find and put right. */
    survey: true;
    trouble: true;
  }
}

/** A file on the server: its name and its path. */
export interface AttachmentRef {
  name: string;
  content: string;
}

export const campaignChannels = async () => (await getList<CmsChannel>('/api/cms/channel/cxljsm')).map(toChannel);

/** What the user has done in the campaign. */
export interface ThemeOverviewRecord {
  avatar?: string;
  name?: string;
  gender?: string;
  organizationName?: string;
  phone?: string;
  birthday?: number;
  joinPartyAt?: number;
  creditTotal?: number;
  /** Of the own platform, and of an outside one. */
  creditDJ?: number;
  creditXXQG?: number;
  surveyCount?: number;
  troubleCount?: number;
  /** Percent. */
  rectificationRate?: number;
}
export const getOverview = async (): Promise<ThemeOverviewRecord> =>
  (await getData<ThemeOverviewRecord>('/api/alwaysRemember/overview')) ?? {};

/** A draft becomes public with its release; it has no id before its first save. */
async function save(what: 'survey' | 'trouble', id: string, releaseFlag: boolean, body: object): Promise<string> {
  const { data } = await request<{ id?: string }>(`/api/${what}/${id && segment(id)}`, {
    method: id ? 'PUT' : 'POST',
    query: { releaseFlag },
    body,
    changes: what,
  });
  return id || (data?.id ?? '');
}

export interface SurveyRecord {
  id: string;
  title: string;
  /** Who or what was surveyed. */
  aim: string;
  report?: string;
  /** One of the stages, by its key. */
  progress?: string;
  state: 'NEW' | 'RELEASE';
  /** Id of the user who wrote it. */
  reporter?: string;
  createdAt?: number;
  attachments?: AttachmentRef[];
}
export const surveys = paged<SurveyRecord>(
  ({ pageNum, pageSize }) => ({ url: '/api/survey/page', query: { pageNum, pageSize } }),
  'survey',
);
export async function getSurvey(id: string): Promise<SurveyRecord> {
  const found = await getData<SurveyRecord>(`/api/survey/${segment(id)}`);
  if (!found) throw gone('该调查研究不存在或已删除');
  return { ...found, title: found.title ?? '', aim: found.aim ?? '', attachments: rowsOf(found.attachments) };
}
export const saveSurvey = (id: string, isReleased: boolean, body: Omit<SurveyRecord, 'id' | 'state'>) =>
  save('survey', id, isReleased, body);

/** What is done about a problem. */
export interface RectificationMeasure {
  title?: string;
  description?: string;
  attachments?: AttachmentRef[];
  /** When; servers send a number or a text. */
  ts?: number | string | Date;
}
export interface TroubleRecord {
  id: string;
  title: string;
  description?: string;
  source?: string;
  sourceLabel?: string;
  types?: string[];
  state: string;
  /** Percent. */
  progress?: number;
  rectifies?: RectificationMeasure[];
  attachments?: AttachmentRef[];
}
/** A source or a kind of problems. */
export interface TroubleCode {
  codeId: string;
  codeName: string;
}

export const troubles = paged<TroubleRecord, { onlyRectify: boolean }>(
  ({ pageNum, pageSize }, { onlyRectify }) => ({ url: '/api/trouble/page', query: { onlyRectify, pageNum, pageSize } }),
  'trouble',
);
export const getCodes = async (of: 'sources' | 'types'): Promise<TroubleCode[]> =>
  (await getList<TroubleCode>(`/api/trouble/${of}`)).map(fields<TroubleCode>({ codeId: text }));
const toTrouble = fields<TroubleRecord>({ source: text, types: (codes) => rowsOf(codes).map(String) });
export async function getTrouble(id: string): Promise<TroubleRecord> {
  const found = await getData<TroubleRecord>(`/api/trouble/${segment(id)}`);
  if (!found) throw gone('该问题不存在或已删除');
  return {
    ...toTrouble(found),
    title: found.title ?? '',
    rectifies: rowsOf(found.rectifies),
    attachments: rowsOf(found.attachments),
  };
}
interface TroubleBody extends Pick<TroubleRecord, 'title' | 'description' | 'source' | 'types' | 'attachments'> {
  reporter?: string;
}
export const saveTrouble = (id: string, isReleased: boolean, body: TroubleBody) =>
  save('trouble', id, isReleased, body);
export const takeUpTrouble = (id: string) =>
  request(`/api/trouble/${segment(id)}/rectify`, { method: 'POST', changes: 'trouble' });
export const reportProgress = (id: string, progress: number, measures: readonly RectificationMeasure[]) =>
  request(`/api/trouble/${segment(id)}/progress`, { method: 'PUT', body: { progress, measures }, changes: 'trouble' });
