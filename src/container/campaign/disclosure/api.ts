import type { CmsChannel } from '~/container/information/news/api';
import { flag } from '~/core/request/fields';
import { getData, getList, rowsOf } from '~/core/request/getList';
import { paged, type PagedReply } from '~/core/request/paged';
import { segment } from '~/core/request/request';

/** A village, or a group of villages. */
export interface GisNode {
  id: string;
  gisName?: string;
  parentId?: string;
  /** The group is a village itself. */
  village?: boolean;
  children?: GisNode[];
}

/** Where the user belongs, and what else he may look at. */
export interface VillageAuth {
  belongOrgId?: string;
  belongVillageName?: string;
  belongOrgName?: string;
  /** Another area may be chosen. */
  hasAuth?: boolean;
  authGis?: GisNode[];
}

export interface CmsContentItem {
  id?: string;
  title?: string;
  /** Path on the server. */
  typeImg?: string;
  contentType?: string;
  txt?: string;
}

export interface CmsContentPage {
  body: CmsContentItem[];
  /** Of all pages. */
  totalCount: number;
}

const pageSize = 10;

export async function getVillageAuth(): Promise<VillageAuth> {
  const data = await getData<VillageAuth>('/api/auth/swgk');
  // no list is something else than an empty one: such a group is not offered
  const areasOf = (list?: GisNode[]): GisNode[] | undefined =>
    list
      ? rowsOf(list).map((area) => ({ ...area, village: flag(area.village), children: areasOf(area.children) }))
      : undefined;
  return { ...data, hasAuth: flag(data?.hasAuth), authGis: areasOf(data?.authGis) };
}

const channels = (path: string) => getList<CmsChannel>(`/api/cms/channel/${segment(path)}`);
/** What is made public, and the channels of each part. */
export async function getDisclosure(): Promise<{ channel: CmsChannel; contents: CmsChannel[] }[]> {
  const parts = await channels('swgk');
  const contents = await Promise.all(parts.map(({ path }) => channels(path)));
  return parts.map((channel, place) => ({ channel, contents: contents[place]! }));
}

const contentPages = paged<CmsContentItem, { channelId: string; gisId: string }>(({ current, size }, filter) => ({
  url: '/api/cms/content',
  query: { ...filter, current, size, showTxt: true },
}));

/** What a channel makes public; an empty area leaves the choice to the server. A page that isn't full is the last one. */
export const contents = (channelId: string, gisId: string) => ({
  ...contentPages({ channelId, gisId }),
  size: pageSize,
  getStandardData: ({ body, totalCount }: Partial<CmsContentPage>) => ({ records: body ?? [], total: totalCount }),
  getIsLoadAll: ({ records }: PagedReply) => records.length < pageSize,
});
