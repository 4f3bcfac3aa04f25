import { getBaseConfig } from '~/core/environment';
import { eachRow, fields, flag, number, text } from '~/core/request/fields';
import { getData, rowsOf } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { request, segment, type ApiReply } from '~/core/request/request';

declare module '~/core/changes' {
  interface Subjects {
    /** What an activity's own page tells: who takes part and how they stand, its pictures and summaries. */
    activity: true;
    /** Which activities there are, and their names, times and places. */
    activities: true;
  }
}

export type ActivityType = 'COMMON' | 'MEETING' | 'LIVE';

/** An activity. Rows of a list bring fewer fields than the activity itself. */
export interface ActivityRecord {
  id: string;
  subject: string;
  type?: ActivityType;
  categoryCode?: string[];
  categoryName?: string[];
  amTagList?: { tagId: string; name: string }[];
  activityLabelList?: ActivityLabel[];
  startDate: number;
  endDate: number;
  address?: string;
  desc?: string;
  /** A server path. */
  cover?: string;
  /** Who started it. */
  userName?: string;
  createdBy?: string;
  /** The host of a video meeting. */
  compereId?: string;
  meetingId?: string;
  password?: string;
  /** What viewers of a live broadcast watch. */
  flvUrl?: string;
  /** 1 not started, 2 running, 3 ended, 4 cancelled. */
  progressStatus: number;
  /** Anything but 1 is cancelled. */
  activityStatus: number;
  /** The user's own: "1" signed in, "2" on leave. */
  joinStatus?: string;
  /** The user manages it. */
  operation?: boolean;
  loginUserIsMember?: boolean;
  /** It shows its leave list. */
  leave?: boolean;
  issueList?: { issueId?: string; issueTitle: string }[];
  /** "org": its participants were chosen as organisations. */
  scope?: string;
  orgDeviceVOS?: unknown[];
  autoRecordFlag?: '0' | '1';
  /** Plain text, or a JSON text with `title` and `content`. */
  summary?: string;
  summaryEndDate?: number;
  summaryLabelList?: ActivityLabel[];
  summaryFileList?: { filePath: string; fileName: string }[];
  summaryList?: { name: string; tagId: string; summary: string; summaryFiles: { url: string }[] }[];
  /** Set once the summary has been shared to the news. */
  cms?: unknown;
}

export interface ActivityLabel {
  labelId: string;
  labelName: string;
}

export interface ActivityPage {
  records: ActivityRecord[];
  current?: number;
  pages?: number;
  total?: number;
}

/** How many participants stand where; a missing number is a zero. */
export interface SignCounts {
  signIn?: number;
  notSignIn?: number;
  sum?: number;
  vacate?: number;
  /** Requests for leave that wait for an answer. */
  vacateLoad?: number;
}

export interface OwnAttendance {
  /** Leave: "0" none, "1" asked for, "2" granted, "3" refused. */
  status?: string;
  remark?: string;
  leaveResult?: string;
}

export interface PhotoRow {
  id: string;
  thumbnail: string;
  origin: string;
}

export interface ActivityPhotos {
  photosOrigin: { url: string }[];
  /** In the same order. */
  photosThumbnail: { url: string; id: string }[];
}

const toActivity = fields<ActivityRecord>({
  progressStatus: number,
  activityStatus: number,
  joinStatus: text,
  operation: flag,
  loginUserIsMember: flag,
  leave: flag,
  summary: text,
});
const toCounts = fields<SignCounts>({
  signIn: number,
  notSignIn: number,
  sum: number,
  vacate: number,
  vacateLoad: number,
});

const listCall = (current: number, size: number, category = '') => ({
  url: '/api/amActivity/list',
  query: { current, size, category, from: 'app' },
});
export const activities = paged<ActivityRecord, { category?: string }>(
  ({ current, size }, { category }) => listCall(current, size, category),
  'activities',
  toActivity,
);
export async function activityList(category: string, current: number): Promise<ApiReply<ActivityPage>> {
  const { url, query } = listCall(current, 10, category);
  const reply = await request<Partial<ActivityPage>>(url, { method: 'GET', query });
  return { ...reply, data: { ...reply.data, records: eachRow(toActivity)(reply.data?.records ?? []) } };
}

export async function activityDetail(id: string): Promise<Partial<ActivityRecord>> {
  const data = await getData<ActivityRecord>(`/api/amActivity/detail/${segment(id)}`);
  if (!data) throw new Error('获取数据失败');
  return toActivity(data);
}

/** What belongs to an activity comes after it and may be long; without an end it would hold a place for requests. */
const beside = async <T>(path: string, activityId: string): Promise<T | null> =>
  (await request<T>(path, { method: 'GET', query: { activityId }, timeout: 60_000 })).data;

export async function activityPhotos(id: string): Promise<ActivityPhotos> {
  const rows = rowsOf(await beside<PhotoRow[]>('/api/amPhoto/list', id));
  const address = getBaseConfig();
  return {
    photosOrigin: rows.map(({ origin }) => ({ url: address + origin })),
    photosThumbnail: rows.map((row) => ({ url: address + row.thumbnail, id: row.id })),
  };
}

export const signCounts = async (id: string) =>
  toCounts((await beside<SignCounts>('/api/amUser2activity/statusNum', id)) ?? {});

export const ownAttendance = async (id: string) =>
  fields<OwnAttendance>({ status: text })((await beside<OwnAttendance>('/api/amUser2activity/status', id)) ?? {});

/** The replays that can be played. */
export const activityVideos = async (id: string) =>
  rowsOf(await beside<{ playUrl: string }[]>('/api/amVideo/listVideo', id)).filter(({ playUrl }) => playUrl);
