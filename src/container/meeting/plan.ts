import type { DialBody } from './api';

export interface MeetingPlan {
  subject: string;
  start: Date;
  end: Date;
  brief: string;
}

const most = 12;

interface Taking {
  ownId: string;
  people: readonly { id: string }[];
  devices: string[];
}

export const meetingBody = (
  { subject, start, end, brief }: MeetingPlan,
  { ownId, people, devices }: Taking,
): DialBody => ({
  orgDeviceQOS: devices.map((id) => ({ id, type: '1' })),
  brief,
  startDate: start.getTime(),
  subject,
  interactions: people.flatMap(({ id }) => (id === ownId ? [] : [id])),
  compereId: ownId,
  endDate: end.getTime(),
});

/** What keeps a meeting from being sent; whoever calls it doesn't count among those who take part. */
export function problemOf(body: DialBody, isNew: boolean): { fail?: string; info?: string } | undefined {
  if (body.startDate > body.endDate) return { fail: '活动开始时间需要小于结束时间' };
  if (!body.subject) return { info: '请输入主题' };
  if (isNew && body.orgDeviceQOS.length + body.interactions.length > most) return { info: '最多选择12互动人员和设备' };
  return undefined;
}

/** A name at the head of a count: "欧阳慧敏丽娟...". */
export const shortName = (name = ''): string => (name.length > 6 ? `${name.slice(0, 6)}...` : name);
/** "欧阳慧敏丽娟...等7人", or "7人" where the first has no name. */
export const andOthers = (name: string | undefined, count: string): string =>
  name ? `${shortName(name)}等${count}` : count;
