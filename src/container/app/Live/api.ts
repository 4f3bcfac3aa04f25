import type { PickedPerson } from '~/component/pickers/api';
import { gone } from '~/core/request/failure';
import { getData } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { request, segment } from '~/core/request/request';

declare module '~/core/changes' {
  interface Subjects {
    /** A live broadcast outside activities. */
    live: true;
  }
}

/** A live broadcast outside activities. */
export interface LiveRecord {
  id: string;
  subject: string;
  location?: string;
  startDate?: number;
  endDate?: number;
  /** "not_started", "in_progress", "finished" or "canceled". */
  currentStatus?: string;
  brief?: string;
  createdName?: string;
  /** "user": somebody broadcasts from the app; "url": a stream from elsewhere. */
  sourceType?: string;
  /** Id of whoever broadcasts, or the stream's address. */
  sourceContent?: string;
  sourceContentName?: string;
  /** What the video service has of somebody's broadcast. */
  liveXylinkInfoVO?: { flvUrl?: string };
}

export const broadcasts = paged<LiveRecord>((query) => ({ url: '/api/live/page/user', query }), 'live');

export async function broadcast(id: string): Promise<Partial<LiveRecord>> {
  const data = await getData<LiveRecord>(`/api/live/${segment(id)}`);
  if (!data) throw gone('直播不存在或已删除');
  return data;
}

export interface LiveBody {
  subject: string;
  startDate: number;
  endDate: number;
  location: string;
  sourceType: 'url' | 'user';
  sourceContent: string;
  isRecord: 'yes' | 'no';
  brief: string;
}

export const publishBroadcast = (body: LiveBody) => request('/api/live', { method: 'POST', body, changes: 'live' });

export const allUsers = paged<PickedPerson, { text: string }>((page, { text }) => ({
  url: '/api/user/search',
  query: { ...page, name: text, userName: text },
}));
