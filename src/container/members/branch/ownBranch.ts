import type { UserProfile } from '~/core/profile';

type Profile = Partial<UserProfile>;

/** Whether the user keeps the records of a branch. */
export const isAllowEdit = ({ orgs, roles, type, partyBranch, orgId }: Profile): boolean =>
  !!orgs?.[0]?.branch && !!roles?.some(({ id }) => id === 'group') && (type !== 'MEMBER' || partyBranch === orgId);

/** The branch that the user belongs to, or at least looks after. */
export const branchOf = ({ belongOrg, orgId, orgs }: Profile): string | undefined =>
  belongOrg || (orgs?.[0]?.branch && orgId) || undefined;
