/*
 * Holds the study feed's requests. The feed itself asks for channels, topics, recommendations and
 * the five newest items of a kind, while `courses` and `contents` describe the same two lists page
 * by page for the catalogue pages. Courses and content items pass through `toRow` on either way,
 * so the card models get the same fields from both.
 */
import type { CmsChannel } from '~/container/information/news/api';
import { fields, flag, text } from '~/core/request/fields';
import { getData, getList, rowsOf } from '~/core/request/getList';
import { paged, type PagedReply } from '~/core/request/paged';
import type { ContentRow, CourseRow } from '../cards';

/** A picture of the feed's banner. */
export interface TopicChannel {
  id: string;
  title: string;
  channelCode: string;
  /** Server path. */
  coverPicture: string;
}

/** A recommended item: courses bear no `channelCode`. */
export type StudyRow = CourseRow | ContentRow;

export interface StudyRecommendations {
  ramdonList?: StudyRow[];
}

const courseList = '/api/course/list';
const contentList = (channelCode: ContentKind) => `/api/cms/content/${channelCode}`;

/** E-books, VR items, series of films. */
export type ContentKind = 'yz' | 'vr' | 'sp';

/**
 * Only these three fields are named for conversion: two as flags, one as text.
 */
const toRow = fields<CourseRow & ContentRow>({ required: flag, requiredForMe: flag, isObligatory: text });

/**
 * Takes the first page alone and ignores the total.
 */
async function rows<T extends StudyRow>(url: string, query: Record<string, unknown>): Promise<T[]> {
  const data = await getData<PagedReply<T>>(url, query);
  return rowsOf(data?.records).map(toRow);
}

/** They say which rows the feed has, in which order, and what their content is called. */
export const getStudyChannels = () => getList<CmsChannel>('/api/cms/channel/xx');
export const getTopicChannels = () => getList<TopicChannel>('/api/cms/channel/xx/bwcx', {});
export async function getRecommendations(): Promise<StudyRow[]> {
  const query = { pageNo: 1, pageSize: 20, type: 'xx' };
  const data = await getData<StudyRecommendations>('/api/index/v2/recommend', query);
  return rowsOf(data?.ramdonList).map(toRow);
}
/**
 * The two lists name their paging differently: `pageNum` and `pageSize` here, `current` and `size`
 * for contents.
 */
export const newestCourses = () => rows<CourseRow>(courseList, { pageNum: 1, pageSize: 5 });
export const newestContents = (channelCode: ContentKind) =>
  rows<ContentRow>(contentList(channelCode), { current: 1, size: 5, channelCode });

export const courses = paged<CourseRow>(
  ({ pageNum, pageSize }) => ({ url: courseList, query: { pageNum, pageSize } }),
  'course',
  toRow,
);
/**
 * The channel code goes into both the path and the query, as in `newestContents`: "vr" asks
 * /api/cms/content/vr with `channelCode` "vr".
 */
export const contents = paged<ContentRow, ContentKind>(
  (page, channelCode) => ({ url: contentList(channelCode), query: { ...page, channelCode } }),
  undefined,
  toRow,
);
