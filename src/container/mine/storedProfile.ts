import { storage } from '../../platform/storage';
import type { UserProfile } from './api';

export const profileKey = '@@mine_MY_MESSAGE';

/** The profile that the last load left behind, if it is the signed-in user's: it stays on the phone after signing out. */
export async function getStoredProfile(): Promise<UserProfile | undefined> {
  const profile = await storage.getRecord<UserProfile>(profileKey);
  const userId = await storage.getItem('userId');
  return profile?.id && String(profile.id) === userId ? profile : undefined;
}
