import { storage } from '../platform/storage';
import { ownStorage } from './ownStorage';

/** The signed-in user, as GET /api/user/myself answers. */
export interface UserProfile {
  id: string;
  userName: string;
  loginName?: string;
  /** Server path of the picture. */
  avatar?: string;
  type?: 'MEMBER' | 'ACTIVIST' | 'MASSES';
  belongOrg?: string;
  belongOrgName?: string;
  orgId?: string;
  partyBranch?: string;
  orgs?: { id: string; orgName: string; branch?: boolean; tag?: string }[];
  roles?: { id: string }[];
  /** Permission codes. */
  paths?: string[];
  /** Only who looks after a part of the grid has one. */
  gridMan?: { isLastGridMan?: boolean; password?: string };
  phone?: string;
  email?: string;
  identity?: string;
  member?: Record<string, any>;
  /** Only what signing in has told is known so far; the rest is being asked for. */
  isPreliminary?: boolean;
  [other: string]: any;
}

/** What every way of signing in answers. */
export interface LoginResult {
  token: string;
  id: string;
  loginName?: string;
  userName?: string;
  avatar?: string;
  /** The server judges the password weak. */
  weakFlag?: boolean;
}

/** Starts the task that loads the profile into the store. */
export const GET_MY_MESSAGE = '@@mine/GET_MY_MESSAGE';

export const profileKey = '@@mine_MY_MESSAGE';

/** The profile that the last load left behind, if it is the signed-in user's: it stays on the phone after signing out. */
export async function getStoredProfile(): Promise<UserProfile | undefined> {
  const profile = await ownStorage.getRecord<UserProfile>(profileKey);
  const userId = await storage.getItem('userId');
  return profile?.id && String(profile.id) === userId ? profile : undefined;
}

/** Whose login it is, for as long as the phone has no profile of this user. Never fails. */
export async function getSignedInUser(): Promise<Partial<UserProfile>> {
  const read = (key: string) => storage.getItem(key).catch(() => null);
  const [id, userName, loginName] = await Promise.all(['userId', 'userName', 'loginName'].map(read));
  if (!id) return {};
  return { id, userName: userName || undefined, loginName: loginName || undefined, isPreliminary: true };
}

/**
 * For fields that the server has just taken: they show from the next load on, also when the server can't be asked then.
 * Never fails.
 */
export async function changeStoredProfile(changes: Partial<UserProfile>): Promise<void> {
  const profile = await getStoredProfile().catch(() => undefined);
  if (profile) await ownStorage.setItem(profileKey, JSON.stringify({ ...profile, ...changes })).catch(() => {});
}
