import { getData } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { request, segment } from '~/core/request/request';

declare module '~/core/changes' {
  interface Subjects {
    /** A video meeting outside activities. */
    meeting: true;
  }
}

/** A video meeting outside activities. */
export interface DialRecord {
  id: string;
  subject: string;
  /** What members type to join. */
  meetingNumber?: string;
  startDate: number;
  endDate: number;
  brief?: string;
  createdBy?: string;
  createdName?: string;
  password?: string;
  /** Of whoever leads the meeting. */
  controlPassword?: string;
  /** "normal" or "canceled". */
  status: string;
  currentStatusLabel?: string;
  dialUserInfoVOS?: { id: string; userName: string; orgName?: string; avatar?: string }[];
  orgDeviceVOS?: { id: string; name?: string; orgName?: string }[];
  /** Tells the host's meeting screen where the user comes from. */
  joinType?: 'call' | 'detail';
}

export interface DialBody {
  orgDeviceQOS: { id: string; type: '1' }[];
  brief: string;
  startDate: number;
  subject: string;
  interactions: string[];
  compereId: string;
  endDate: number;
}

export const ownMeetings = paged<DialRecord>(
  ({ current, size }) => ({ url: '/api/dial/page/user', query: { current, size } }),
  'meeting',
);

export async function meeting(id?: string): Promise<DialRecord> {
  const data = id && (await getData<DialRecord>(`/api/dial/${segment(id)}`));
  if (!data) throw new Error('获取数据失败');
  return data;
}

/** The meeting with this number, for who knows its password. */
export async function meetingWith(meeting_number: string, password: string): Promise<DialRecord> {
  const query = { meeting_number, password };
  const data = await getData<{ dialId?: string }>('/api/dial/auth/normal', query);
  return meeting(data?.dialId);
}

export const createMeeting = (body: DialBody) => request('/api/dial', { method: 'POST', body, changes: 'meeting' });

export const changeMeeting = (id: string, body: DialBody) =>
  request(`/api/dial/${segment(id)}`, { method: 'PUT', body, changes: 'meeting' });

/** An organisation that has meeting devices, itself or below it. */
export interface DeviceOrganisation {
  id: string;
  name: string;
  children?: DeviceOrganisation[];
}

/** The whole tree of them. A question with an organisation in it, be it an empty one, gets one level alone. */
export async function deviceOrganisations(): Promise<DeviceOrganisation[]> {
  const data = await getData<DeviceOrganisation>('/api/device/layer');
  return data ? [data] : [];
}

export interface MeetingDevice {
  id: string;
  deviceNo?: string;
  displayName?: string;
  orgName?: string;
}

export const meetingDevices = paged<MeetingDevice, { text: string; orgId?: string }>(
  ({ current, size }, { text, orgId = '' }) => ({
    url: '/api/device/view/list',
    query: { current, size, deviceNo: text, orgId },
  }),
);
