/*
 * Produces the public notices of villages, the channels they appear in and the areas a user may
 * choose. Nothing is stored: `parts` sets the channels and their item counts, and `disclosed`
 * makes up the items from the channel, the area and the current year. It returns undefined for a
 * channel that isn't in `parts`, which lets its caller tell such a channel from an empty one.
 */
import type { CmsContentItem, CmsContentPage, GisNode, VillageAuth } from '../../src/container/campaign/disclosure/api';
import type { CmsChannel } from '../../src/container/information/news/api';
import { page } from '../core/paging';
import type { OpenCall, Routes } from '../core/routes';

const tableType = '1e8571bf8366cd7b18547307bb07de0';

/** The parts, and how many items each of their channels has. */
const parts: [path: string, name: string, channels: [path: string, name: string, count: number][]][] = [
  [
    'dwgk',
    '党务公开',
    [
      ['dwgk-zzsh', '组织生活', 25],
      ['dwgk-dfsj', '党费收缴', 7],
      ['dwgk-fzdy', '发展党员', 0],
    ],
  ],
  [
    'cwgk',
    '村务公开',
    [
      ['cwgk-szqk', '财务收支', 7],
      ['cwgk-gcxm', '工程项目', 25],
    ],
  ],
  ['zwgk', '政务公开', []],
];

/**
 * Numbers the children from 1 under their parent's id; gis-2-1 is the village the member is
 * assigned to below.
 */
const villages = (id: string, ...names: string[]): GisNode[] =>
  names.map((gisName, place) => ({ id: `${id}-${place + 1}`, gisName, parentId: id, village: true }));
const areas: GisNode[] = [
  { id: 'gis-1', gisName: '望江街道', children: [] },
  { id: 'gis-2', gisName: '青石镇', children: villages('gis-2', '云杉村', '石桥村', '柳岸村', '梨花坞村民委员会') },
  { id: 'gis-3', gisName: '临水村', village: true, children: [] },
  { id: 'gis-4', gisName: '竹溪乡', children: villages('gis-4', '上溪村', '下溪村') },
  { id: 'gis-5', gisName: '示范园区' },
];
/**
 * Searches the areas and their direct children, the only two levels there are. An unknown id falls
 * back to a fixed village name.
 */
const villageOf = (id: string) =>
  areas.flatMap((area) => [area, ...(area.children ?? [])]).find((area) => area.id === id)?.gisName ?? '云杉村';

/**
 * `disclosed` rebuilds the same `channel-` id from the path to recognise a request, so both must
 * change together.
 */
const channel = (path: string, name: string, canAddContent: boolean): CmsChannel => ({
  id: `channel-${path}`,
  path,
  name,
  alias: path === 'dwgk-dfsj' ? '党费收缴公示' : '',
  canAddContent,
});

/** What a channel makes public for an area; nothing for channels of others. */
export function disclosed(call: OpenCall): CmsContentPage | undefined {
  const { query } = call;
  const found = parts.flatMap(([, , channels]) => channels).find(([path]) => `channel-${path}` === query('channelId'));
  if (!found) return undefined;
  const [path, name, count] = found;
  const village = villageOf(query('gisId'));
  const items = Array.from({ length: count }, (_, place): CmsContentItem => {
    // Counts quarters backwards from the end of last year: place 0 is its fourth quarter, place 3
    // its first, and place 4 the fourth quarter of the year before.
    const period = `${new Date().getFullYear() - 1 - Math.floor(place / 4)}年第${4 - (place % 4)}季度`;
    const title = `${village}${period}${name}公示`;
    const common = { id: `news-3~${place}`, title, typeImg: place % 3 ? `/storage/picture/${path}-${place}.jpg` : '' };
    // Places 1, 5, 9 and so on, the third quarters, carry a table as JSON text; for place 1 the
    // amount is 4 × 1280 = 5120. Place 5 has plain text instead, so a reader can't rely on `txt`
    // being parseable.
    if (place % 4 !== 1) return common;
    const table = {
      公示事项: `${period}${name}`,
      公示单位: village,
      金额: `${(place + 3) * 1280}元`,
      经办人: '周启明',
    };
    return { ...common, contentType: tableType, txt: place === 5 ? '（表格整理中）' : JSON.stringify(table) };
  });
  // `totalCount` is the channel's full count, not the size of the page returned.
  return { body: page(items, call).records, totalCount: count };
}

/** What villages make public. */
export function disclosure({ get }: Routes): void {
  get<VillageAuth>('/api/auth/swgk', ({ user }) =>
    user.role === 'member'
      ? {
          belongOrgId: 'gis-2-1',
          belongVillageName: '云杉村',
          belongOrgName: user.orgName,
          hasAuth: true,
          authGis: areas,
        }
      : { belongOrgId: '', hasAuth: user.role === 'secretary' || user.role === 'admin', authGis: areas },
  );
  get<CmsChannel[]>('/api/cms/channel/swgk', () => parts.map(([path, name]) => channel(path, name, false)));
  for (const [part, , channels] of parts) {
    get<CmsChannel[]>(`/api/cms/channel/${part}`, () => channels.map(([path, name]) => channel(path, name, true)));
  }
}
