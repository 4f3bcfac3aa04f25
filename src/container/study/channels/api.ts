import type { CmsChannel } from '~/container/information/news/api';
import { getData, getList, rowsOf } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { segment } from '~/core/request/request';

/** An article as the channels of the content service list it. */
export interface CmsContentRow {
  id: string;
  title?: string;
  shortTxt?: string;
  description?: string;
  /** Paths on the server. */
  coverPicture?: string;
  typeImg?: string;
  releaseDate?: number;
}

export const subChannels = (path: string) => getList<CmsChannel>(`/api/cms/channel/${segment(path)}`, { size: 5 });

export async function firstArticles(channelCode: string): Promise<CmsContentRow[]> {
  const query = { channelCode };
  const data = await getData<{ records: CmsContentRow[] }>('/api/cms/content/bwcx', query);
  return rowsOf(data?.records);
}

/** Of a channel, by its code or by its id. */
export const channelArticles = paged<CmsContentRow, { channelCode: string } | { channelId: string }>(
  ({ current, size }, channel) => ({ url: '/api/cms/content/bwcx', query: { ...channel, current, size } }),
);

export const shownName = ({ alias, name }: CmsChannel): string => alias || name;
