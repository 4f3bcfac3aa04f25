import { fields, number, text } from '~/core/request/fields';
import { getData } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { request } from '~/core/request/request';
import { getOne } from '../getOne';

declare module '~/core/changes' {
  interface Subjects {
    /** What somebody wishes for, and who sees to it. */
    wish: true;
  }
}

/** One step that somebody took. */
export interface WishNode {
  /** Id of who acted. */
  operator?: string;
  operatorName?: string;
  operatorPic?: string;
  creatAt?: number;
  /** Of the approval: "Pass", or anything else when it was refused. */
  operatorResult?: string;
  operatorDes?: string;
}

/** What somebody wishes for, at one service centre. */
export interface MicroWish {
  id: string;
  title?: string;
  description?: string;
  type?: string;
  status?: string;
  cover?: string;
  /** Server paths with ";" between them. */
  contentPic?: string;
  endAt?: number;
  publisher?: string;
  /** For whom it is. */
  wishBy?: string;
  telephone?: string;
  belongServerCenterId?: string;
  belongServerCenterName?: string;
  /** Set once whoever took the wish on has reported that it is fulfilled. */
  completeTime?: number;
  completeDes?: string;
  completePic?: string;
  /** Publication, approval, claim and completion, as far as the wish has come. */
  wishNodes?: WishNode[];
}

const toWish = fields<MicroWish>({ contentPic: text, completePic: text });

/** What the list of wishes is narrowed to; an empty type or status stands for all. */
export interface WishFilterChoice {
  type: string;
  status: string;
  /** "Focus": only the centres that the user follows. */
  scope: 'All' | 'Focus';
}

export interface WishCounts {
  publisher: number;
  claimBy: number;
}

export interface NewWish {
  description: string;
  endAt: number;
  type: string;
  publisher: string;
  wishBy: string;
  cover: string;
  contentPic: string;
  title: string;
  belongServerCenterId: string;
  telephone: string;
}

const base = '/api/v2.0/minuteWish';

export const wishes = paged<MicroWish, WishFilterChoice>(
  ({ pageNum, pageSize }, { scope, type, status }) => ({
    url: `${base}/list/app`,
    query: { pageNum, pageSize, scope, type, status },
  }),
  'wish',
  toWish,
);
/** Those that a user has published or taken on. */
export const ownWishes = paged<MicroWish, { publisher: string } | { claimBy: string }>(
  (page, whose) => ({ url: `${base}/my`, query: { ...page, ...whose } }),
  'wish',
  toWish,
);
/** None when the server doesn't say. */
export const wishCounts = (userId: string) =>
  getData<WishCounts>(`${base}/count`, { publisher: userId, claimBy: userId });

export const getWish = async (id: string) => toWish(await getOne<MicroWish>('微心愿', `${base}/`, { id }));
/** Until when the publisher may confirm; none when the server has set no time. */
export const expireTime = async (id: string): Promise<number | null> =>
  number((await request<number>(`${base}/expireTime`, { method: 'POST', query: { id } })).data) || null;

const step =
  (method: 'POST' | 'PUT', path: string) =>
  (id: string): Promise<unknown> =>
    request(`${base}/${path}`, { method, query: { id }, changes: 'wish' });
export const claim = step('POST', 'claim');
export const cancelClaim = step('PUT', 'claim/cancel');
export const confirmCompletion = step('PUT', 'complete');

export const publishWish = (body: NewWish) => request(`${base}/publish`, { method: 'POST', body, changes: 'wish' });
export const reportCompletion = (body: { completeDes: string; id: string; completePic: string }) =>
  request(`${base}/commit`, { method: 'POST', body, changes: 'wish' });
