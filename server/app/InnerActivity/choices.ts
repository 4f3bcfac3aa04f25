/*
 * Supplies what the forms for an activity offer: categories, issues, labels, covers and meeting
 * devices. The devices are one flat list in which organisations and devices point to their parent,
 * and both the tree and the check for taken devices are worked out from those links. The lists are
 * built by rule, so their ids follow from positions.
 */
import type {
  ActivityCategory,
  DeviceRecord,
  IssueRecord,
  LabelRecord,
} from '../../../src/container/app/InnerActivity/planning/api';
import type { DeviceOrganisation } from '../../../src/container/meeting/api';
import { page, type Page } from '../../core/paging';
import { people } from '../../core/people';
import type { Routes } from '../../core/routes';
import { at, seed, type World } from '../../core/world';
import { categories } from './activities';

/** The ids by which the app's menus name the categories. */
export const categoryIds: Record<string, string> = {
  DYDH: '1e858f659c08b308dde6fd572b8a007',
  ZBWYH: '1e858f659c08b308dde6fd572b8a008',
  DXZH: '1e858f659c08b308dde6fd572b8a009',
  JDK: '1e858f659c08b308dde6fd572b8a010',
  ZZSHH: '1e858f659c08b308dde6fd572b8a012',
  MZSHH: '1e858f659c08b308dde6fd572b8a013',
  ZTDR: '1e858f659c08b308dde6fd572b8a011',
  OTHER: '1e88e42f877b2e09dbb950a787b0505',
};

const topics = ['明年学习计划', '党员发展工作', '志愿服务安排', '组织生活会方案', '困难党员慰问', '支部台账整理'];

/**
 * Ids run on through categories and topics: the second category's first topic is 1 * 6 + 0 + 1,
 * `issue-7`, which seeded activities refer to together with its title. Changing the order or the
 * number of topics would break that pair. Every third topic has no category name but still its
 * category id.
 */
export const issues = seed('approved issues', (): (IssueRecord & { category: string })[] =>
  categories.flatMap(({ code, name }, place) =>
    topics.map((topic, index) => ({
      id: place || index ? `issue-${place * topics.length + index + 1}` : 'issue-1',
      title: `${name}议题：${topic}`,
      createdAt: at(-index * 6 - place, '10:20'),
      status: 'AGREE',
      categoryName: index % 3 === 2 ? '' : name,
      category: categoryIds[code]!,
    })),
  ),
);

const words = ['学习教育', '志愿服务', '主题党日', '基层治理', '红色资源', '安全生产', '结对共建', '文明创建'];
const kinds = ['', '活动', '典型', '经验', '交流', '专题', '成果', '案例'];
/**
 * Eight words with eight endings give 64 different names, enough for 60; from the 65th on the
 * ending would be undefined. Place 9 is 志愿服务 with 活动.
 */
export const labels = seed('labels', (): LabelRecord[] =>
  Array.from({ length: 60 }, (_, place) => ({
    id: `label-${place + 1}`,
    name: words[place % words.length]! + kinds[Math.floor(place / words.length)]!,
  })),
);

/** The organisations with the meeting devices in them; every third device is taken. */
export const devices = seed('devices', (world): (DeviceRecord & { parentId: string; taken?: boolean })[] => {
  const { orgs } = people(world);
  // Only branches hold devices: one, two or three in turn. Over three branches that makes six, of
  // which the second branch's first and the third branch's third are taken. Organisations go into
  // the list before devices, an order that the search below and the choice of the top node rely
  // on.
  const ends = orgs.filter(({ branch }) => branch);
  return [
    ...orgs.map(({ id, orgName, parentId }) => ({ id, name: orgName, type: '0', hasNext: true, parentId })),
    ...ends.flatMap(({ id, orgName }, place) =>
      Array.from({ length: (place % 3) + 1 }, (_, index) => ({
        id: `device-${place + 1}-${index + 1}`,
        name: `${orgName.replace('党支部', '')}${index + 1}号会议终端`,
        type: '1',
        hasNext: false,
        parentId: id,
        taken: (place + index) % 3 === 1,
      })),
    ),
  ];
});

const isOrganisation = ({ type }: DeviceRecord) => type === '0';

/** The devices among these nodes and below them. */
function devicesIn(world: World, ids: string[]): ReturnType<typeof devices> {
  const all = devices(world);
  const wanted = new Set(ids);
  // One pass is enough thanks to that order: a chosen organisation adds its children, and these
  // add theirs when their turn comes. The set counts a device once even if it was chosen along
  // with its organisation.
  for (const node of all) if (wanted.has(node.parentId)) wanted.add(node.id); // parents stand before their children
  return all.filter(({ id, type }) => wanted.has(id) && type !== '0');
}

/** What the forms of an activity choose from. */
export function activityChoices({ get, post }: Routes): void {
  get<{ provider: string }>('/api/app/video/toggle', ({ world }) => ({
    provider: world.reaches('2.0.0') ? 'agora' : 'xylink',
  }));
  get<{ status: string }>('/api/app/record/toggle', () => ({ status: 'on' }));
  get<ActivityCategory[]>('/api/amCategory/list', () => categories);

  post<Page<{ id: string; url: string }>>('/api/imagelib/list', (call) =>
    page(
      Array.from({ length: 50 }, (_, place) => ({
        id: `cover-${place + 1}`,
        url: `/storage/picture/cover-${place}.jpg`,
      })),
      call,
    ),
  );

  get<Page<LabelRecord>>('/api/labelLib/page', (call) => page(labels(call.world), call));

  // Level by level for who names an organisation, the top one by an empty text; else all organisations at once.
  get<DeviceRecord | DeviceRecord[] | DeviceOrganisation>('/api/device/layer', ({ world, query, c }) => {
    // Direct children only, organisations and devices alike.
    const below = (id: string) => devices(world).filter(({ parentId }) => parentId === id);
    if (query('orgId')) return below(query('orgId'));
    const top = devices(world)[0]!;
    // Leaves the devices out and ends at organisations that have no others below them.
    const whole = ({ id, name }: DeviceRecord): DeviceOrganisation => ({
      id,
      name,
      children: below(id).filter(isOrganisation).map(whole),
    });
    // Reads the raw query, because the test above can't tell a missing `orgId` from an empty one.
    return c.req.query('orgId') === undefined ? whole(top) : { ...top, children: below(top.id) };
  });
  post<string[]>('/api/device/check', ({ world, body }) => {
    // Only the ids of the nodes sent are used; whether a device is taken comes from the server's
    // own list. An empty answer means that nothing stands in the way.
    const chosen = devicesIn(
      world,
      (body as DeviceRecord[]).map(({ id }) => id),
    );
    return chosen.filter(({ taken }) => taken).map(({ name }) => `${name}在该时段已被预约`);
  });
}
