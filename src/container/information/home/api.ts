import type { ServiceRow } from '~/container/community/volunteer/api';
import { fields, flag } from '~/core/request/fields';
import { getData } from '~/core/request/getList';
import type { PagedReply } from '~/core/request/paged';
import { request } from '~/core/request/request';
import type { ServerResource } from '~/service/menus/menu.types';
import type { NewsRecord } from '../news/api';

/** An article, as far as the banner shows it. */
export interface BannerRecord {
  id: string;
  title: string;
  coverPicture?: string;
  /** Where it comes from; "subjectLearnClient" marks an item of the theme education. */
  origin?: string;
}

/** Today's signing in for study. */
export interface SignInSummary {
  signIn: boolean;
  /** Days signed in altogether. */
  allDay: number;
  /** Points for today; servers write points as numbers or as texts. */
  credit?: number | string;
  /** All points that the user has. */
  creditAll?: number | string;
}

/** Names of those who have a birthday, and by years of those who joined on this day. */
export interface DayNotice {
  birthday?: string[];
  anniversary?: Record<string, string[]>;
}

export interface ClientSetting {
  /** Server path of the customer's own sign. */
  clientLogo?: string;
}
export const getClientSetting = () => getData<ClientSetting>('/api/sys/getClientSetting');

export const getBanners = () => getData<PagedReply<BannerRecord>>('/api/cms/content1', { channelCode: 'lbt', size: 5 });

/** The functions that the user has on the home page. */
export const getShortcuts = () => getData<ServerResource[]>('/api/resource/shortcut', { showAll: false });

/** All functions, in groups. */
export const getAllMenus = () => getData<ServerResource[]>('/api/resource/shortcut', { showAll: true });

export const saveShortcuts = (ids: (string | undefined)[]) =>
  request('/api/resource/shortcut', { method: 'PUT', body: { ids } });

export async function getSignIn(): Promise<SignInSummary | null> {
  const data = await getData<SignInSummary>('/api/main/learnSignin/getDate');
  return data && fields<SignInSummary>({ signIn: flag })(data);
}

export const getDayNotice = () => getData<DayNotice>('/api/user/date/notice');

export interface Recommendations {
  ramdonList?: NewsRecord[];
}
export const getHotNews = () =>
  getData<Recommendations>('/api/index/v2/recommend', { pageNo: 1, pageSize: 3, type: 'zx' });

export const getOpenVolunteerServices = () =>
  getData<PagedReply<ServiceRow>>('/api/volunteerService/pc/list', {
    pageNum: 1,
    pageSize: 3,
    status: 'enroll_ing',
  });
