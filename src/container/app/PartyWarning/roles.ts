/*
 * Tells from the user's profile which warning tabs apply.
 */
import type { UserProfile } from '~/core/profile';

const manages = ({ paths }: Partial<UserProfile>) => !!paths?.includes('warningOrgManage');
export const isMember = ({ type }: Partial<UserProfile>) => type === 'MEMBER';

/** Organisations with this tag have none below them. */
const branchTag = '4cdc2e9ebb6c4d93bcb92f2809df81a4';
export const managesMembers = manages;
/**
 * Only the first organisation's tag counts; a manager with no organisations listed passes too.
 */
export const managesOrganisations = (profile: Partial<UserProfile>) =>
  manages(profile) && profile.orgs?.[0]?.tag !== branchTag;
