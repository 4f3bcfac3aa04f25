import { request, type RequestOptions } from '../../core/request/request';
import type { PageQuery } from '../lists/RefreshList';

/** A member as the server's lists hold it; pickers hand it on as it came. */
export interface PickedPerson {
  id: string;
  userName: string;
  /** The member's organisation. */
  orgName: string;
  /** Path on the server; may be empty. */
  avatar?: string;
  [other: string]: unknown;
}

/** A chat group or a party group. */
export interface PickedGroup {
  id: string;
  name: string;
  [other: string]: unknown;
}

export interface Organisation {
  id: string;
  orgName: string;
  /** Missing or empty for one that has none below it. */
  children?: Organisation[] | null;
}

export type PageCall = { url: string } & RequestOptions;

/** A page of those who can take part in an activity; of all when it isn't made yet. */
export const activityMembers = (page: PageQuery, searchValue: string, activityId: string | null = null): PageCall => ({
  url: '/api/org/prev-user',
  method: 'GET',
  query: { ...page, searchValue, id: activityId, type: 'ACTIVITY' },
});

/** A page of those who can be given a task. */
export const taskMembers = (page: PageQuery, name: string): PageCall => ({
  url: '/api/member/page/name',
  method: 'GET',
  query: { ...page, name, isMember: false },
});

/** All chat groups of the user; the server knows no pages here. */
export const chatGroups = (page: PageQuery): PageCall => ({
  url: '/api/group/list',
  method: 'GET',
  query: { ...page },
});

/** All party groups, in one piece too. */
export const partyGroups = (page: PageQuery): PageCall => ({
  url: '/api/org/party/allGroups',
  method: 'GET',
  query: { ...page },
});

/** The whole tree of organisations. */
export async function getOrganisations(): Promise<Organisation[]> {
  const { data } = await request<Organisation[] | null>('/api/org/children', { method: 'GET' });
  return data ?? [];
}
