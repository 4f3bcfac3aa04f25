/*
 * Answers the home page's requests, mostly by joining what other modules keep for a world:
 * functions, people, credit, sign-ins, articles and comments. Its own state is the banners and
 * each user's chosen shortcuts. The groups of functions are worked out per user and flattened into
 * the set on offer, and both the reading and the saving of shortcuts go through that set. A saved
 * id that is no longer on offer thus drops out of the page without an error.
 */
import { readFileSync } from 'node:fs';
import type {
  BannerRecord,
  ClientSetting,
  DayNotice,
  Recommendations,
  SignInSummary,
} from '../../src/container/information/home/api';
import type { NewsRecord } from '../../src/container/information/news/api';
import type { StudyRecommendations } from '../../src/container/study/feed/api';
import type { ServerResource } from '../../src/service/menus/menu.types';
import { resourcesFor } from '../app/resources';
import { people, type Person, type Role } from '../core/people';
import { find, Refusal, since, type Routes } from '../core/routes';
import { seed, type World } from '../core/world';
import { totals } from '../mine/credit';
import { recommended } from '../study/feed';
import { signInOf } from '../study/signIn';
import { articles } from './articles';
import { commentsOf } from './comments';

const cover = (name: string) => `/storage/picture/${name}.jpg`;

/** What runs across the top of the home page; the news area hands it out. */
export const banners = seed('banners', (): BannerRecord[] => [
  { id: 'news-1', title: '扎根一线办实事：基层党支部服务群众的十个做法', coverPicture: cover('banner-1') },
  {
    id: 'subject-1',
    title: '主题教育：学思践悟，知行合一',
    coverPicture: cover('banner-2'),
    origin: 'subjectLearnClient',
  },
  { id: 'news-2', title: '“共建清洁园区”主题党日活动本周五举行', coverPicture: cover('banner-3') },
  { id: 'news-3', title: '基层党建工作经验选编（三）', coverPicture: cover('banner-4') },
]);

/** Every function that a user may put on the home page, in groups. */
function groupsFor(user: Person, world: World): ServerResource[] {
  const all = resourcesFor(user, world);
  // The paths asked for below must be among the user's resources. Without `learn` or `group`
  // reading the children throws, and a missing `service` leaves a hole on which `offered` fails.
  const under = (resPath: string) => all.find((resource) => resource.resPath === resPath)!;
  // A copy, so that `fixed` is not written on the resource itself. Placed among the children of
  // `learn`, the news become a function that can be chosen.
  const news = { ...under('newsPage'), fixed: true };
  return [
    { ...under('learn'), resName: '学习资讯', children: [news, ...under('learn').children!] },
    ...under('group').children!,
    under('service'),
    under('my'),
    under('thirdAppCollections'),
  ];
}

/** Of these everybody gets what is offered to them. */
const chosen: Record<Role, string[]> = {
  member: ['newsPage', 'warningUser', 'thematicDay', 'learnTest', 'DuesPay', 'taskManage', 'polls', 'notice'],
  secretary: ['taskManage', 'partyGeneralMeetings', 'newsPage', 'warningUser', 'partyPost', 'secretaryMail', 'theme'],
  admin: ['newsPage', 'orgPortrait', 'memAnalysis'],
  activist: ['newsPage', 'joinParty', 'sign', 'learnTest', 'volunteerService'],
};

/**
 * A group's children can be chosen, not the group itself; one without children adds nothing.
 */
const offered = (user: Person, world: World) => groupsFor(user, world).flatMap(({ children }) => children ?? []);

/** By user: the ids of the functions on the home page, in their order. */
const shortcuts = seed('shortcuts', () => new Map<string, string[]>());

/**
 * A saved choice wins over the defaults of the role, even when it is empty, because an empty array
 * is truthy. Both ways keep the order of the ids or paths and skip what is not on offer, as
 * `flatMap` drops the empty array.
 */
function shortcutsOf(world: World, user: Person): ServerResource[] {
  const resources = offered(user, world);
  const ids = shortcuts(world).get(user.id);
  return ids
    ? ids.flatMap((id) => resources.find((resource) => resource.id === id) ?? [])
    : chosen[user.role].flatMap((path) => resources.find(({ resPath }) => resPath === path) ?? []);
}

/** Whom the users of a branch congratulate today; for the activist it is a day like any other. */
function dayNotice(world: World, user: Person): DayNotice {
  if (user.role === 'activist') return { birthday: [], anniversary: {} };
  // Names are dealt out in the order of the list: of A, B, C, D, E and F, A and B have their
  // birthday, C has ten years, D and E have one, and F is left out. At least three other members
  // are needed, or the asserted names are undefined. An admin draws on the members of every
  // branch.
  const [first, second, third, ...others] = people(world)
    .all.filter(({ orgId, role }) => role === 'member' && (orgId === user.orgId || user.role === 'admin'))
    .filter(({ id }) => id !== user.id)
    .map(({ userName }) => userName);
  const anniversary = { 10: [third!], 1: others.slice(0, 2) };
  return { birthday: [first!, second!], anniversary: user.role === 'member' ? anniversary : {} };
}

const hotNews = (world: World): NewsRecord[] =>
  ['news-4', 'news-5', 'news-6'].map((id) => {
    // The full text stays out of the list. Counting the comments also makes them, if nobody asked
    // for this article before.
    const { txt: _txt, ...article } = find(articles(world), id, '资讯');
    return { ...article, discussCount: commentsOf(world, id).filter(({ floorId }) => !floorId).length };
  });

/** What the home page is put together from. */
export function home(routes: Routes): void {
  const { get, put, open } = routes;

  get<ClientSetting>('/api/sys/getClientSetting', ({ world }) => ({
    clientLogo: world.reaches('2.0.0') ? '/storage/logo/customer.png' : undefined,
  }));

  open.get('/storage/logo/customer.png', ({ c }) =>
    c.body(new Uint8Array(readFileSync('server/pictures/logo.png')), 200, { 'content-type': 'image/png' }),
  );

  get<ServerResource[]>('/api/resource/shortcut', ({ world, user, query }) =>
    query('showAll') === 'true' ? groupsFor(user, world) : shortcutsOf(world, user),
  );
  put('/api/resource/shortcut', ({ world, user, body }) => {
    // Checked against what this very user is offered, so a function of another role is refused. An
    // empty list passes and clears the page.
    const known = new Set(offered(user, world).map(({ id }) => id));
    if (!Array.isArray(body.ids) || !body.ids.every((id: string) => known.has(id))) throw new Refusal('应用不存在');
    if (body.ids.length > 7) throw new Refusal('首页最多添加7个应用');
    shortcuts(world).set(user.id, body.ids);
  });

  get<SignInSummary>('/api/main/learnSignin/getDate', ({ world, user }) => {
    // `credit` is what today's sign-in brought, 0 until it is done; `creditAll` is the total, 0
    // for a user without an entry.
    const { isToday: signIn, allDay, points } = signInOf(world, user);
    return { signIn, allDay, credit: signIn ? points : 0, creditAll: totals(world).get(user.id) ?? 0 };
  });

  get<DayNotice>('/api/user/date/notice', ({ world, user }) => dayNotice(world, user));

  get<Recommendations | StudyRecommendations>('/api/index/v2/recommend', ({ world, user, query }) => {
    // Study recommendations come before the version check, so they do not depend on it.
    if (query('type') === 'xx') return { ramdonList: recommended(world) };
    since(world, '2.0.0');
    return { ramdonList: user.role === 'activist' ? [] : hotNews(world) };
  });
}
