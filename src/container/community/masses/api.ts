import { fields, flag } from '~/core/request/fields';
import { getData, rowsOf } from '~/core/request/getList';
import { paged, type PagedReply } from '~/core/request/paged';
import { send, type Participant, type ServiceCommentRecord } from '../gatherings/api';
import { massesPath as path } from '../gatherings/twins';
import { getOne } from '../getOne';

/** An activity of a service centre, for members and everybody else. */
export interface DQHDRecord {
  id: string;
  title?: string;
  /** How far it is, and how the user stands with it, in words. */
  status?: string;
  userStatus?: string;
  /** The user may enrol whatever the words say. */
  enroll?: boolean;
  /** The user leads it. */
  isCreated?: boolean;
  typeName?: string;
  startDate?: number;
  endDate?: number;
  applyEndDate?: number;
  serviceCenterName?: string;
  address?: string;
  linkman?: string;
  phone?: string;
  /** For whom it is: "all", "party" or "specific". */
  object?: string;
  specificUsers?: { userId: string }[];
  /** Places, and how many are taken. */
  applyCount?: number;
  joinUserNum?: number;
  content?: string;
  joinUsers?: Participant[];
  carouselList?: { id: string; coverUrl: string }[];
  coverList?: { coverUrl: string }[];
}

const toActivity = fields<DQHDRecord>({
  enroll: flag,
  isCreated: flag,
});

export interface ActivityFilter {
  name: string;
  serviceCenterId: string;
}
export const activities = paged<DQHDRecord, ActivityFilter>(
  (page, filter) => ({ url: `${path}/list`, query: { ...page, ...filter } }),
  'centreActivity',
  toActivity,
);
export const enrol = (id: string) => send(`${path}/enroll`, { id }, { changes: 'centreActivity' });

export const getActivity = async (id: string): Promise<DQHDRecord> =>
  toActivity(await getOne<DQHDRecord>('活动', `${path}/getById`, { id, from: 'APP' }));

export async function firstComments(activityId: string): Promise<ServiceCommentRecord[]> {
  const query = { activityId, pageNum: 1, pageSize: 3 };
  return rowsOf((await getData<PagedReply<ServiceCommentRecord>>(`${path}/activityCommentList`, query))?.records);
}
