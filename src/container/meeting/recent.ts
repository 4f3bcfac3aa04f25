import { storage } from '~/platform/storage';
import type { DialRecord } from './api';

/** Of the phone, whoever is signed in. */
const key = 'callMeetListData';
const most = 3;

/** The meetings that were joined last by their number, the latest first. */
export async function recentMeetings(): Promise<DialRecord[]> {
  try {
    const list = JSON.parse((await storage.getItem(key)) ?? '[]');
    return Array.isArray(list) ? list.filter((row) => row?.id) : [];
  } catch {
    return [];
  }
}

/** Adds a meeting, without its passwords; one that is there keeps its place. */
export async function rememberMeeting(joined: DialRecord): Promise<DialRecord[]> {
  const { password: _password, controlPassword: _controlPassword, ...kept } = joined;
  const list = await recentMeetings();
  if (list.some(({ id }) => id === kept.id)) return list;
  const next = [kept, ...list].slice(0, most);
  storage.save(key, JSON.stringify(next));
  return next;
}
