import { getData, rowsOf } from '~/core/request/getList';
import { paged } from '~/core/request/paged';

/** An activity or a volunteer service that concerns the user. */
export interface MyActivityRecord {
  id: string;
  type: string;
  subject: string;
  categoryName: string | string[];
  cover?: string;
  address?: string;
  startTime: number;
  endTime: number;
}

export const myActivities = paged<MyActivityRecord, { status?: number; apply?: boolean }>(
  (page, filter) => ({
    url: '/api/activity/list',
    query: { ...page, ...filter },
  }),
  ['activities', 'volunteer'],
);

/** How many activities were to be held, were held and were not. */
export interface MeetingCounts {
  count: number;
  finishedCount: number;
  unfinishedCount: number;
}

export interface CategoryCount extends MeetingCounts {
  categoryId: string;
  categoryName: string;
  categoryCode?: string;
}

/** An organisation's own figures and the sums of all below it. */
export interface OrgCount extends MeetingCounts {
  orgId: string;
  orgName: string;
  sunCunt: number;
  sunFinishedCount: number;
  sunUnfinishedCount: number;
}

export type MeetingStatisticsReply = { single: true; result: CategoryCount[] } | { single: false; result: OrgCount[] };

const statistics = '/api/amStatistical/statistical';

export async function meetingStatistics(categoryId: string, orgId: string): Promise<MeetingStatisticsReply> {
  const query = { categoryId, orgId };
  const data = await getData<Partial<MeetingStatisticsReply>>(statistics, query);
  return { single: data?.single ?? false, result: data?.result ?? [] } as MeetingStatisticsReply;
}

/** The organisations' figures for one category, in one piece. */
export const organisationCounts = paged<OrgCount, { categoryId: string; orgId: string }>((_page, query) => ({
  url: statistics,
  query,
}));

export interface GuideRecord {
  id: string;
  name: string;
  title?: string;
  /** HTML. */
  text: string;
  icon?: string;
  /** A path of the menu table, whose picture stands in for a missing one. */
  resPath?: string;
}

export async function partyGuides(): Promise<GuideRecord[]> {
  const data = await getData<{ records?: GuideRecord[] }>('/api/guide', { showAll: false });
  return rowsOf(data?.records);
}
