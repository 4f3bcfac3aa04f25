import { paged } from '../../../core/request/paged';
import { request, segment } from '../../../core/request/request';
import type { CmsChannel } from '../../information/news/api';

/** An article as the channels of the content service list it. */
export interface CmsContentRow {
  id: string;
  title: string;
  shortTxt?: string | null;
  description?: string | null;
  /** Paths on the server. */
  coverPicture?: string | null;
  typeImg?: string | null;
  releaseDate?: number | null;
}

export async function subChannels(path: string): Promise<CmsChannel[]> {
  const reply = await request<CmsChannel[]>(`/api/cms/channel/${segment(path)}`, { method: 'GET', query: { size: 5 } });
  return reply.data ?? [];
}

export async function firstArticles(channelCode: string): Promise<CmsContentRow[]> {
  const query = { channelCode };
  const reply = await request<{ records: CmsContentRow[] }>('/api/cms/content/bwcx', { method: 'GET', query });
  return reply.data?.records ?? [];
}

/** Of a channel, by its code or by its id. */
export const channelArticles = paged<CmsContentRow, { channelCode: string } | { channelId: string }>(
  ({ current, size }, channel) => ({ url: '/api/cms/content/bwcx', query: { ...channel, current, size } }),
);

export const shownName = ({ alias, name }: CmsChannel): string => alias || name;
