import type { AccordionNode } from '~/component/lists/AccordionSelectList';
import type { PickedPerson } from '~/component/pickers/api';
import { getBaseConfig } from '~/core/environment';
import { eachRow, fields, flag, text } from '~/core/request/fields';
import { getData, getList } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { request, segment } from '~/core/request/request';
import type { UploadedFile } from '~/service/files/uploadFile';
import type { ActivityType } from '../api';

export interface ActivityCategory {
  id: string;
  code: string;
  name: string;
}

/** An approved issue of a meeting. An empty record stands for none. */
export interface IssueRecord {
  id: string;
  title: string;
  createdAt?: number;
  status?: string;
  categoryName?: string;
}

export interface LabelRecord {
  id: string;
  name: string;
}

/** An organisation ("0") or a meeting device in it. */
export interface DeviceRecord {
  readonly id: string;
  readonly name: string;
  type: string;
  hasNext: boolean;
  children?: DeviceRecord[];
}

export interface DeviceNode extends Omit<DeviceRecord, 'children'>, AccordionNode {
  isDevice: boolean;
  children?: readonly DeviceNode[];
}

export interface ActivityAddBody {
  categoryCodes: string[];
  amTags: string[];
  members: string[];
  orgIds: string[];
  groupIds: string[];
  teamIds: string[];
  subject: string;
  desc: string;
  longitude: string;
  latitude: string;
  address: string;
  startTime: number;
  endTime: number;
  participants: string;
  type: ActivityType;
  orgDeviceQOS: unknown[];
  interactions: string[];
  issueList: string[];
  cover: string;
  labelList: string[];
  autoRecordFlag?: '0' | '1';
}

/** What a changed activity goes out with; the server keeps the rest. */
export interface AmendedActivity extends Omit<
  ActivityAddBody,
  'orgIds' | 'groupIds' | 'teamIds' | 'interactions' | 'cover' | 'labelList' | 'type'
> {
  activityId: string;
  /** Decides whether `members` are organisations ("org") or persons. */
  scope?: string;
  type?: ActivityType;
}

export const addActivity = (body: ActivityAddBody | AmendedActivity) =>
  request('/api/amActivity/add', { method: 'POST', body, changes: ['activity', 'activities'] });

export const cancelActivity = (id: string) =>
  request(`/api/amActivity/cancel/${segment(id)}`, { method: 'DELETE', changes: ['activity', 'activities'] });

export const videoProvider = async (): Promise<string> =>
  (await getData<{ provider?: string }>('/api/app/video/toggle'))?.provider ?? '';

export const canRecord = async (): Promise<boolean> =>
  (await getData<{ status?: string }>('/api/app/record/toggle'))?.status === 'on';

export const activityCategories = () => getList<ActivityCategory>('/api/amCategory/list');

export const covers = paged<{ id: string; url: string }>((page) => ({
  url: '/api/imagelib/list',
  method: 'POST',
  query: { ...page, type: 'ORG_LIFE' },
  body: [],
}));

export const approvedIssues = paged<IssueRecord, { category?: string }>((page, { category = '' }) => ({
  url: '/api/imIssue/list',
  query: { ...page, status: 'AGREE', category },
}));

export const labelLibrary = paged<LabelRecord>((page) => ({ url: '/api/labelLib/page', query: page }));

/** Sends a picture of the phone and answers its path on the server. */
export async function uploadCover(path: string): Promise<string> {
  const type = 'multipart/form-data';
  const { data } = await request<UploadedFile[]>('/api/storage/activity', {
    method: 'POST',
    headers: { 'Content-Type': type },
    form: [{ name: 'file', path, type, fileName: 'activityCoverPicture.jpg' }],
    timeout: 600_000,
  });
  if (!data?.[0]?.url) throw new Error('上传失败，请重试');
  return data[0].url;
}

/** Those who can take part in an activity; in one that isn't there yet, all. */
export const participants = paged<PickedPerson, { text: string; activityId?: string }>(
  ({ current, size }, { text, activityId = null }) => ({
    url: '/api/org/prev-user',
    query: { current, size, searchValue: text, id: activityId, type: 'ACTIVITY' },
  }),
);

const mostOrgs = 200;

/** Whoever is missing here would be dropped from the activity: no answer is not an empty one. */
function known<Row>(rows: Row[] | null): Row[] {
  if (!rows) throw new Error('获取参与人员失败');
  return rows;
}

/** Everybody who takes part, as an activity is sent back: organisations or persons. */
export async function participantIds(activityId: string, byOrg: boolean): Promise<string[]> {
  if (!byOrg) {
    const data = await getData<{ userId: string }[]>('/api/amUser2activity/list', { activityId });
    return [...new Set(known(data).map(({ userId }) => userId))];
  }
  const ids = new Set<string>();
  for (let current = 1; ; current++) {
    const query = { activityId, current, size: mostOrgs };
    const data = await getData<{ id: string }[]>('/api/amOrg2activity/listAll', query);
    const before = ids.size;
    for (const { id } of current === 1 ? known(data) : (data ?? [])) ids.add(id);
    // a server that knows no pages answers the same ones again
    if ((data?.length ?? 0) < mostOrgs || ids.size === before) return [...ids];
  }
}

const toDevice: (record: DeviceRecord) => DeviceRecord = fields<DeviceRecord>({
  type: text,
  hasNext: flag,
  children: (rows) => eachRow(toDevice)(rows),
});

/** The devices and organisations below one; those at the top without an id. */
export async function devicesBelow(orgId = ''): Promise<DeviceRecord[]> {
  const data = await getData<DeviceRecord | DeviceRecord[]>('/api/device/layer', { orgId });
  return data ? eachRow(toDevice)([data].flat()) : [];
}

/** What speaks against these devices at the time. */
export const deviceNotices = async (devices: unknown[]): Promise<string[]> =>
  (await request<string[]>('/api/device/check', { method: 'POST', body: devices })).data ?? [];

export const serverPicture = (path?: string) => (path ? getBaseConfig() + path : '');
