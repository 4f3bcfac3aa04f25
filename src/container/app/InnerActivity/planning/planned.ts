import type { PickedPerson } from '~/component/pickers/api';
import type { PersonPickResult } from '~/component/pickers/PersonSelect';
import { getBaseConfig } from '~/core/environment';
import type { ActivityType } from '../api';
import type { ActivityAddBody, ActivityCategory, IssueRecord, LabelRecord } from './api';

/** An activity while it is being planned. */
export interface Planned {
  subject: string;
  type?: ActivityType;
  category?: ActivityCategory;
  /** Further categories; the chosen one is always among them. */
  tags: ActivityCategory[];
  labels: LabelRecord[];
  address: string;
  start: Date;
  end: Date;
  desc: string;
  recording: boolean;
  /** A local picture, or a full address of one that lies on the server. */
  cover: string;
  people: PersonPickResult;
  interactions: PickedPerson[];
  devices: { id: string; name: string }[];
  issue?: IssueRecord;
}

/** What the customer's server can do about meetings. */
export interface VideoService {
  provider: string;
  canRecord: boolean;
  /** From release 2.0.0. */
  v20: boolean;
}

const hour = 3_600_000;

/** From the next whole hour on, two hours long. */
export function newPlan(now = new Date()): Planned {
  const start = new Date(now).setMinutes(0, 0, 0) + hour;
  return {
    subject: '',
    tags: [],
    labels: [],
    address: '',
    start: new Date(start),
    end: new Date(start + 2 * hour),
    desc: '',
    recording: true,
    cover: '',
    people: { users: [], group: [], party: [], partyGroup: [] },
    interactions: [],
    devices: [],
  };
}

const inThreeMeetings = ['DYDH', 'ZBWYH', 'DXZH', 'JDK'];

/** The categories that an activity of a list can have: all, where the list belongs to none that the server knows. */
export function categoryOptions(all: ActivityCategory[], listType = ''): ActivityCategory[] {
  const fitting = all.filter(
    ({ code }) => code === listType || (listType === 'SHYK' && inThreeMeetings.includes(code)),
  );
  return fitting.length ? fitting : all;
}

export function withCategory(plan: Planned, category: ActivityCategory): Planned {
  if (plan.category?.id === category.id) return plan;
  const changed = { ...plan, category, issue: undefined }; // each category has issues of its own
  if (plan.tags.some(({ id }) => id === category.id)) return changed;
  return { ...changed, tags: [...plan.tags.filter(({ id }) => id !== plan.category?.id), category] };
}

export function withTag(plan: Planned, tag: ActivityCategory): Planned {
  if (tag.id === plan.category?.id) return plan;
  const others = plan.tags.filter(({ id }) => id !== tag.id);
  return { ...plan, tags: others.length < plan.tags.length ? others : [...plan.tags, tag] };
}

export const typeOptions = ({ provider, v20 }: VideoService): { label: string; value: ActivityType }[] => [
  { label: '普通活动', value: 'COMMON' },
  { label: '视频会议', value: 'MEETING' },
  ...(provider === 'agora' || v20 ? [] : [{ label: '在线直播', value: 'LIVE' as const }]),
];

export function showsRecording(type: ActivityType | undefined, { provider, v20, canRecord }: VideoService): boolean {
  if (!type || type === 'COMMON') return false;
  return provider !== 'agora' || (v20 && canRecord);
}

export function peopleSummary({ party, group, partyGroup, users }: PersonPickResult): string {
  const first = party[0]?.name ?? group[0]?.name ?? partyGroup[0]?.name ?? users[0]?.userName;
  return first ? `${first}...` : '';
}

const idsOf = (list: readonly { id: string }[]) => list.map(({ id }) => id);

/** At most so many may speak in a meeting, with whoever calls it. */
const mostSpeakers = 12;

/** Who may speak. They were chosen for a meeting; what has become of another kind since has none. */
const speakersOf = ({ interactions }: Planned, type: ActivityType, { provider }: VideoService): string[] =>
  provider === 'agora' && type !== 'MEETING' ? [] : idsOf(interactions);

export function tooManySpeakers(plan: Planned, type: ActivityType, service: VideoService, ownId: string): boolean {
  const ids = speakersOf(plan, type, service);
  return ids.length > (ids.includes(ownId) ? mostSpeakers - 1 : mostSpeakers);
}

export function addBody(plan: Planned, type: ActivityType, service: VideoService, ownId: string): ActivityAddBody {
  return {
    categoryCodes: [plan.category?.code ?? ''],
    amTags: idsOf(plan.tags),
    members: idsOf(plan.people.users),
    orgIds: idsOf(plan.people.party),
    groupIds: idsOf(plan.people.group),
    teamIds: idsOf(plan.people.partyGroup),
    subject: plan.subject,
    desc: plan.desc,
    longitude: '',
    latitude: '',
    address: plan.address,
    startTime: plan.start.getTime(),
    endTime: plan.end.getTime(),
    participants: '',
    type,
    orgDeviceQOS: plan.devices,
    interactions: speakersOf(plan, type, service).filter((id) => id !== ownId),
    issueList: plan.issue?.id ? [plan.issue.id] : [],
    cover: plan.cover.replace(getBaseConfig(), ''),
    labelList: idsOf(plan.labels),
    ...((service.provider === 'agora' || type !== 'COMMON') && { autoRecordFlag: plan.recording ? '1' : '0' }),
  };
}
