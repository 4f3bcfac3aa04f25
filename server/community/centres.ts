/*
 * Lists service centres by name or by area and keeps track of who follows which. The follows of
 * all users share one array per world; followsOf picks out one user's, and the routes use it to
 * refuse a second follow and to keep users to their own entries. Centres and areas stay as seeded.
 */
import type { CentreArea, CentreFollow, ServiceCentre } from '../../src/container/community/centres/api';
import { page, type Page } from '../core/paging';
import { account } from '../core/people';
import { find, Refusal, since, type Routes } from '../core/routes';
import { seed, type World } from '../core/world';

interface Centre extends ServiceCentre {
  /**
   * Fifteen centres go to an area, so centre-20, at place 19, has floor(19 / 15) = 1 and lies in
   * area-2.
   */
  areaId: string;
}

/** The last one has no centres yet. */
const areas: CentreArea[] = ['云川城区', '青石镇', '望江镇', '白鹭洲街道', '棠梨新区'].map((name, place) => ({
  id: `area-${place + 1}`,
  name,
}));
const places = ['云杉路', '学院街', '河东里', '青石巷', '望江路'];
const kinds = ['社区', '园区', '商圈'];

/** 15 in each of four areas. */
export const centres = seed('service centres', (): Centre[] =>
  Array.from({ length: 60 }, (_, place) => ({
    id: `centre-${place + 1}`,
    name: `${places[place % 5]}${kinds[Math.floor(place / 5) % 3]}${Math.floor(place / 15) + 1}号党群服务中心`,
    areaId: areas[Math.floor(place / 15)]!.id,
  })),
);

interface Follow extends CentreFollow {
  userId: string;
}
const follows = seed('centre follows', (world): Follow[] =>
  ['centre-1', 'centre-20'].map((serviceCenterId, place) => ({
    id: `follow-${place + 1}`,
    userId: account(world, 'member').id,
    serviceCenterId,
    serviceCenterName: find(centres(world), serviceCenterId).name,
  })),
);
/**
 * Gives a new array of the stored entries, so adding and removing must be done on follows(world)
 * itself.
 */
export const followsOf = (world: World, userId: string) => follows(world).filter((entry) => entry.userId === userId);

/** Where members and their neighbours meet, and whom they follow there. */
export function serviceCentres({ get, post }: Routes): void {
  get<Page<ServiceCentre>>('/api/serviceCenter/list', (call) => {
    since(call.world, '2.0.0');
    // An empty name is contained in every name and leaves the list whole.
    return page(
      centres(call.world).filter(({ name }) => name.includes(call.query('name'))),
      call,
    );
  });
  get<ServiceCentre[]>('/api/serviceCenter/listPC', ({ world, query }) =>
    centres(world).filter(({ areaId }) => areaId === query('areaId')),
  );
  get<CentreArea[]>('/api/gis/parentId/list/-1', () => areas);
  post<CentreFollow[]>('/api/serviceCenter/myFollows', ({ world, user }) => followsOf(world, user.id));
  post('/api/serviceCenter/follow', ({ world, user, query }) => {
    const { id: serviceCenterId, name: serviceCenterName } = find(centres(world), query('serviceCenterId'), '服务中心');
    const own = followsOf(world, user.id);
    if (own.some((entry) => entry.serviceCenterId === serviceCenterId)) throw new Refusal('已关注该党群服务中心');
    // Unique, since the check above allows one follow per user and centre.
    const id = `follow-${user.id}-${serviceCenterId}`;
    follows(world).push({ id, userId: user.id, serviceCenterId, serviceCenterName });
  });
  post('/api/serviceCenter/cancelFollow', ({ world, user, query }) => {
    // The id is that of the follow, not of the centre.
    const followed = find(followsOf(world, user.id), query('id'), '关注');
    // indexOf compares by identity, which works because followsOf hands out the stored objects
    // themselves.
    follows(world).splice(follows(world).indexOf(followed), 1);
  });
}
