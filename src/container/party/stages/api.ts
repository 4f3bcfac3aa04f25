/*
 * Asks the server for the topics, explanations, treatment, publicity and courses of the stages
 * pages. Ids within a path go through `segment`, while filters and paging are passed as
 * parameters. Several functions turn a missing answer into an empty object, so their callers can
 * read fields without a check; the others pass on what `getData` gives.
 */
import { toChannel, type CmsChannel } from '~/container/information/news/api';
import type { CmsContentRow } from '~/container/study/channels/api';
import { text } from '~/core/request/fields';
import { getData, getList } from '~/core/request/getList';
import { segment } from '~/core/request/request';

export interface CmsChannelView {
  channelName?: string;
  remark?: string;
  /** Path on the server. */
  channelCover?: string;
}

export const topicChannels = async (channel: string) =>
  (await getList<CmsChannel>(`/api/cms/channel/${segment(channel)}`)).map(toChannel);
/**
 * An empty id skips `segment` and leaves the path ending in view/.
 */
export const channelView = async (id: string) =>
  (await getData<CmsChannelView>(`/api/cms/channel/view/${id && segment(id)}`)) ?? {};

/** Explanations by the names of the sections that they belong to. */
export async function explanations(of: 'appointment' | 'image'): Promise<Record<string, string | undefined>> {
  const found = (await getData<Record<string, unknown>>(`/api/ai/desc/${of}`)) ?? {};
  // The values arrive as unknown, so each passes through `text`; the names stay as the server sent
  // them and serve as keys.
  return Object.fromEntries(Object.entries(found).map(([name, words]) => [name, text(words)]));
}

/** Articles that a channel holds whole. */
export interface MeasureList {
  body?: CmsContentRow[];
  totalCount?: number;
}

/** Those of the channel, or of the one with this code. */
export const channelContents = (of: { channelId: string } | { channelCode: string }) =>
  getData<MeasureList>('/api/cms/content', of);

/** "HEALTH", "SUB_HEALTH" or "SICKNESS". */
export type HealthStatus = string;

/**
 * Everything is optional because `treatment` answers {} when there is none. A missing score is
 * therefore not the same as -1.
 */
export interface PartyTreatment {
  /** -1: never checked. */
  score?: number;
  status?: HealthStatus;
  treatment?: { content?: string; steps?: string[] };
}

export const treatment = async (): Promise<PartyTreatment> =>
  (await getData<PartyTreatment>('/api/attendance/treatment')) ?? {};

/** A check-up whose results are in publicity. */
export interface PublicAppointment {
  id: string;
  name: string;
  publicityStartAt: number;
  publicityEndAt: number;
}

export interface PublicityDetail {
  attendances?: { userName: string; score?: number; healthStatus?: HealthStatus; status: string }[];
}

export const publishedCheckups = () => getList<PublicAppointment>('/api/appointment/inPublicity', {});
/**
 * Without a fallback, unlike `treatment`: the caller has to handle an absent record.
 */
export const publishedResults = (id: string) =>
  getData<PublicityDetail>(`/api/appointment/inPublicity/${segment(id)}/attendances`);

export interface RecommendedCourseRow {
  id: string;
  name: string;
  picture?: string;
}
export interface CoursePage {
  records?: RecommendedCourseRow[];
  total?: number;
  current?: number;
}
/**
 * Pages are asked for by number and size; the `current` of the answer tells which one came.
 */
export const recommendedCourses = (page: { pageNum: number; pageSize: number }) =>
  getData<CoursePage>('/api/course/rehabilitation/recommend/list', page);
