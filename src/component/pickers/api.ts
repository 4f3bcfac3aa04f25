import { getList } from '~/core/request/getList';
import { paged } from '~/core/request/paged';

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
  children?: Organisation[];
}

/** A page of those who can take part in an activity; of all when it isn't made yet. */
export const activityMembers = paged<PickedPerson, { text: string; activityId?: string | null }>(
  (page, { text, activityId = null }) => ({
    url: '/api/org/prev-user',
    query: { ...page, searchValue: text, id: activityId, type: 'ACTIVITY' },
  }),
);

/** A page of an organisation's members, of all below it too. */
export const organisationMembers = paged<PickedPerson, { searchValue: string; orgId: string }>(
  ({ current, size }, filter) => ({ url: '/api/org/prev-user', query: { current, size, ...filter } }),
);

/** A page of those who can be given a task. */
export const taskMembers = paged<PickedPerson, { text: string }>((page, { text }) => ({
  url: '/api/member/page/name',
  query: { ...page, name: text, isMember: false },
}));

/** A page of an organisation's members whose names hold a text; `everywhere`: all matches of the customer at once. */
export const foundUsers = paged<PickedPerson, { text: string; orgId?: string; everywhere?: boolean }>(
  ({ current, size }, { text: userName, orgId = '', everywhere }) =>
    everywhere
      ? { url: '/api/dial/user/search', query: { userName } }
      : { url: '/api/user/search', query: { userName, current, size, orgId } },
);

/** All chat groups of the user; the server knows no pages here. */
export const chatGroups = paged<PickedGroup>(() => ({ url: '/api/group/list' }));

/** All party groups, in one piece too. */
export const partyGroups = paged<PickedGroup>(() => ({ url: '/api/org/party/allGroups' }));

/** The whole tree of organisations. */
export const getOrganisations = () => getList<Organisation>('/api/org/children');
