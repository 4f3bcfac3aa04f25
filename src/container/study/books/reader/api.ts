/*
 * Reads a book's state from the server and reports the percent reached in it; a reply without data
 * becomes an empty state, in which `lastTime` is undefined.
 */
import { reportStudy } from '~/container/study/records/api';
import { getData } from '~/core/request/getList';
import { segment } from '~/core/request/request';
import type { Liked } from '~/service/likes';

export interface BookState extends Liked {
  /** Percent that the user has reached, on whatever phone. */
  lastTime?: number | string;
}

export const getBookState = async (id: string): Promise<BookState> =>
  (await getData<BookState>(`/api/cms/content/yz/${segment(id)}`)) ?? {};

export const reportBook = (businessId: string, schedule: number | string) =>
  reportStudy({ businessId, detailsSchedule: 0, learningTime: 0, schedule, subset: '0', type: '1' });
