/*
 * Collects everything the feed shows and arranges it into rows of cards. `loadLearnFeed` asks for
 * all parts in parallel, turns the server's rows into card models with their sizes, and lets the
 * channels decide which rows follow the recommendations and in what order. It touches no store:
 * the customer's names are returned in `names` for the caller to apply.
 */
import type { RouteName } from '~/navigation/routes';
import { MenuKeys } from '~/service/menus/MenuManager';
import {
  BookListDataToModel,
  MicroLessonDataToModel,
  VideoListDataToModel,
  VRDataToModel,
  type ContentRow,
  type CourseRow,
  type StudyCardModel,
} from '../cards';
import {
  getRecommendations,
  getStudyChannels,
  getTopicChannels,
  newestContents,
  newestCourses,
  type StudyRow,
  type TopicChannel,
} from './api';

/** Cards side by side, under a title. */
export interface FeedRow {
  /** The menu key whose alias names the row; "tj" has none. */
  key: string;
  /**
   * Shown when the customer has given no name.
   */
  title: string;
  /** The page with all of them. */
  address?: RouteName;
  /**
   * Not empty in what `loadLearnFeed` returns; `CardRow` relies on that.
   */
  data: StudyCardModel[];
}

export interface LearnFeedData {
  topics: TopicChannel[];
  rows: FeedRow[];
  /** The customer's own names, by the channels' paths. */
  names: [path: string, name: string][];
}

/**
 * Each card is 12 wider than its picture, which makes the gap between neighbours. Small covers are
 * 101 high like the wide pictures, so both fit into the row of recommendations.
 */
const wide = { style: { width: 192 }, imageStyle: { width: 180, height: 101 } };
const cover = { style: { width: 108 }, imageStyle: { width: 96, height: 134 }, numberOfLines: 2 };
const smallCover = {
  style: { width: 84, height: 160 },
  imageStyle: { width: 72, height: 101 },
  titleStyle: { marginTop: 8 },
};

const isBook = ({ channelCode }: StudyCardModel) => channelCode === 'yz';

/**
 * Courses have no `channelCode` and end in the default case, as would any other code. The sizes
 * are spread last so that they win over the model's own.
 */
function recommended(row: StudyRow): StudyCardModel {
  switch ((row as ContentRow).channelCode) {
    case 'yz':
      return { ...BookListDataToModel(row as ContentRow), ...smallCover };
    case 'vr':
      return { ...VRDataToModel(row as ContentRow), ...wide };
    case 'sp':
      return { ...VideoListDataToModel(row as ContentRow), ...wide };
    default:
      return { ...MicroLessonDataToModel(row as CourseRow), ...wide };
  }
}

/** Everything that the feed shows, asked for at once. The recommendations alone may be missing. */
export async function loadLearnFeed(): Promise<LearnFeedData> {
  // One failure rejects the whole load, except for the recommendations, where it counts as an
  // empty list.
  const [channels, picked, courses, books, vr, series, topics] = await Promise.all([
    getStudyChannels(),
    getRecommendations().catch(() => []),
    newestCourses(),
    newestContents('yz'),
    newestContents('vr'),
    newestContents('sp'),
    getTopicChannels(),
  ]);
  const recommendations = picked.map(recommended);
  const rowsOf: Record<string, FeedRow> = {
    wk: {
      key: MenuKeys.wk,
      title: '微课',
      address: 'MicroLessonList',
      data: courses.map((row) => ({ ...MicroLessonDataToModel(row), ...wide })),
    },
    yz: {
      key: MenuKeys.yz,
      title: '原著',
      address: 'BookList',
      data: books.map((row) => ({ ...BookListDataToModel(row), ...cover })),
    },
    vr: {
      key: MenuKeys.vr,
      title: 'VR',
      address: 'StudyVR',
      data: vr.map((row) => ({ ...VRDataToModel(row), ...wide })),
    },
    sp: {
      key: MenuKeys.sp,
      title: '视频',
      address: 'VideoList',
      data: series.map((row) => ({ ...VideoListDataToModel(row), ...wide })),
    },
  };
  const rows: FeedRow[] = [
    {
      key: 'tj',
      title: '推荐',
      data: [...recommendations.filter((card) => !isBook(card)), ...recommendations.filter(isBook)],
    },
    ...channels.flatMap(({ path }) => (Object.hasOwn(rowsOf, path) ? rowsOf[path]! : [])),
  ];
  return {
    topics,
    rows: rows.filter(({ data }) => data.length),
    names: channels.map(({ path, alias, name }) => [path, alias || name]),
  };
}
