import type { ServiceRow } from '~/container/community/volunteer/api';
import { rowsOf } from '~/core/request/getList';
import { ServerVersion } from '~/core/serverVersion';
import type { MenuEntry, MenuGroup } from '~/service/menus/menu.types';
import { store } from '~/store/store';
import { toNewsItem, type NewsItemModel } from '../news/newsItem';
import { getTodaysTasks } from '../tasks/api';
import { DailyTaskDataToModel, type DailyTask } from '../tasks/dailyTask';
import * as api from './api';
import { loadAllMenus, loadShortcuts, toBanner, toGreetings, type BannerItem, type Greetings } from './content';

/** What the home pages show. */
export interface HomeParts {
  banners: BannerItem[];
  shortcuts: MenuEntry[];
  /** Tasks without a page are left out. */
  todo: DailyTask[];
  signIn: api.SignInSummary | null;
  greetings: Greetings;
  allMenus: MenuGroup[];
  volunteerRecommend?: ServiceRow[];
  zxRecommend?: NewsItemModel[];
}

/** Only servers from 2.0.0 recommend something; the page is complete without it. */
const askRecommendations = () => ({
  volunteerRecommend: api.getOpenVolunteerServices().then(
    (data) => rowsOf(data?.records),
    () => undefined,
  ),
  zxRecommend: api.getHotNews().then(
    (data) => rowsOf(data?.ramdonList).map(toNewsItem),
    () => undefined,
  ),
});

/**
 * Sends all requests of a home page. Only a few run at once, so they go in the order in which the user sees what they
 * bring. The logo is no part of the page: it may come late or not at all.
 */
export function askHome() {
  return {
    banners: api.getBanners().then((data) => rowsOf(data?.records).map(toBanner)),
    shortcuts: loadShortcuts(),
    todo: getTodaysTasks().then((tasks) => tasks.map(DailyTaskDataToModel).filter(({ link }) => link)),
    signIn: api.getSignIn(),
    greetings: api.getDayNotice().then((data) => toGreetings(data ?? {})),
    logo: api.getClientSetting().then((data) => data?.clientLogo || null),
    ...(ServerVersion.compatible_2_0_0() && askRecommendations()),
    allMenus: loadAllMenus(),
  };
}

const fresh = 10_000;
/** Of one login alone: what was asked under another one is somebody else's, or never comes. */
let early: { at: number; token: unknown; answers: ReturnType<typeof askHome> } | undefined;

/** Asks while the menus are still on their way: on a slow network the page is there one reply earlier. */
export function askHomeEarly(): void {
  early = { at: Date.now(), token: store.getState().token, answers: askHome() };
  for (const answer of Object.values(early.answers)) answer.catch(() => {}); // told by the page, once it is there
}

/** The answers that an opening page begins with. */
export function takeHome(): ReturnType<typeof askHome> {
  const taken = early;
  early = undefined;
  const isOwn = taken?.token === store.getState().token;
  return taken && isOwn && Date.now() - taken.at < fresh ? taken.answers : askHome();
}
