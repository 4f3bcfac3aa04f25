import { fields, flag } from '~/core/request/fields';
import { getData, getList, rowsOf } from '~/core/request/getList';
import { paged, type PagedReply } from '~/core/request/paged';
import { request, segment } from '~/core/request/request';

declare module '~/core/changes' {
  interface Subjects {
    /** What was said about a warning. */
    urge: true;
  }
}

export interface WarningRecord {
  id: string;
  /** The broken rule's short name. */
  ruleLabel?: string;
  ruleDescription?: string;
  /** A `WarningLevel`. */
  state?: string;
  warnedAt?: number;
  /** How many opinions were sent on it. */
  urgeCount?: number;
}
/** An opinion that a supervising cadre has sent. */
export interface UrgeRecord {
  id: string;
  content?: string;
  urgeUserName?: string;
  createdAt?: number;
}
export interface UrgeHistory {
  records?: UrgeRecord[];
  warning?: WarningRecord & { userName?: string; userBelongOrgName?: string; orgName?: string };
}
export interface MemberWarningCount {
  userId: string;
  userName?: string;
  avatar?: string;
  warnCount?: number;
  alertCount?: number;
}
export interface OrgWarningCount {
  id: string;
  name: string;
  warnCount?: number;
  alertCount?: number;
  /** Has organisations below it. */
  hasNext?: boolean;
  /** The line of the organisation that was asked for. */
  current?: boolean;
}

const base = '/api/warn/';
const usersPath = (orgId: string) => `${base}org/${segment(orgId)}/users/statistics`;

// These lists are asked by POST, with the page in the address and no body.
export const memberWarnings = paged<WarningRecord, string>(
  (query, userId) => ({ url: `${base}user/${segment(userId)}/page`, method: 'POST', query }),
  'urge',
);
export const organisationWarnings = paged<WarningRecord, string>(
  (query, orgId) => ({ url: `${base}org/${segment(orgId)}/page`, method: 'POST', query: { ...query, orgId } }),
  'urge',
);
export const memberCounts = paged<MemberWarningCount, string>((query, orgId) => ({
  url: usersPath(orgId),
  method: 'POST',
  query,
}));

/** How many members of an organisation the list of their warnings has. */
export const countMembers = async (orgId: string): Promise<number | undefined> =>
  (await request<PagedReply>(usersPath(orgId), { method: 'POST' })).data?.total;
export const getOrganisationCounts = async (orgId: string): Promise<OrgWarningCount[]> =>
  (await getList<OrgWarningCount>(`${base}org/${segment(orgId)}/statistics`)).map(
    fields<OrgWarningCount>({ hasNext: flag, current: flag }),
  );

export async function getUrges(id: string): Promise<UrgeHistory> {
  const data = await getData<UrgeHistory>(`${base}${segment(id)}/urges`);
  return { ...data, records: data?.records && rowsOf(data.records) };
}
/** The text is the whole body. */
export const sendUrge = (id: string, text: string) =>
  request(`${base}${segment(id)}/urge`, { method: 'POST', body: text, changes: 'urge' });
