/*
 * Describes the ranking topics as data and loads the figures of one of them for a place. An entry
 * of `topics` says which paths to ask, which server fields to read and what the headings are;
 * `loadTopic` turns the replies into one common shape, so that whoever draws them needn't know the
 * server's field names. The ranking is asked for first, then the pies. A request that fails
 * rejects the whole call, and no partial figures are returned.
 */
import { getFigures, type NamedRate, type Place } from './api';
import type { PieProps } from './components/DJCharts';

export interface TopicFigures {
  ranking: NamedRate[];
  pies: PieProps[];
}
/**
 * A pie before its parts are known: `path` and `label` tell `loadTopic` how to fill the `dataList`
 * that is left out here.
 */
interface Pie extends Omit<PieProps, 'dataList'> {
  path: string;
  /** Which field names a part. */
  label: 'label' | 'codeName';
}
export interface Topic {
  tab: string;
  path: string;
  title: string;
  tagName0: string;
  tagName1: string;
  /** The server's fields for the name, the rate and the count. */
  fields: readonly [string, string, string];
  pies: Pie[];
  /** Without a ranking the parts aren't asked for. */
  piesNeedRanking?: boolean;
  /** The chart stands there before, and without, any rows. */
  alwaysChart?: boolean;
  emptyTitle?: string;
}

/**
 * Shared by the two topics whose rows use these names.
 */
const average = ['name', 'perCapita', 'count'] as const;
export const topics: Topic[] = [
  {
    tab: '必学课',
    path: 'study',
    title: '学员完成率排名',
    tagName0: '完成率(%)',
    tagName1: '完成数量',
    fields: ['name', 'rate', 'count'],
    pies: [],
    emptyTitle: '无搜索结果',
  },
  {
    tab: '学习心得',
    path: 'studySummary',
    title: '学习心得人均完成排名',
    tagName0: '人均数量',
    tagName1: '总数量',
    fields: ['areaName', 'perCapita', 'totalCount'],
    pies: [],
    alwaysChart: true,
  },
  {
    tab: '调查研究',
    path: 'surveyReportRank',
    title: '调查研究人均总排名',
    tagName0: '人均总数',
    tagName1: '总结总数',
    fields: average,
    pies: [{ path: 'surveyReportProgress', title: '调查研究进度', tipTitle: '进度', label: 'label' }],
  },
  {
    tab: '检视问题',
    path: 'viewProblemRank',
    title: '检视问题数量排名',
    tagName0: '人均数量',
    tagName1: '总数量',
    fields: average,
    pies: [
      { path: 'viewProblemSource', title: '问题来源', tipTitle: '问题来源', label: 'codeName' },
      { path: 'viewProblemType', title: '问题类别', tipTitle: '问题类别', label: 'codeName' },
    ],
    piesNeedRanking: true,
    alwaysChart: true,
  },
  {
    tab: '整改项目',
    path: 'rectifyProjectRate',
    title: '整改项目完成率排名',
    tagName0: '完成率(%)',
    tagName1: '整改数量',
    fields: ['name', 'rectificationRate', 'count'],
    pies: [{ path: 'rectifyProjectProgress', title: '整改进度', tipTitle: '进度', label: 'label' }],
  },
];

/**
 * The cut is made after the reply has come, and nothing is sorted here, so the server's order is
 * the ranking.
 */
const shown = 5;
export async function loadTopic({ path, fields, pies, piesNeedRanking }: Topic, place: Place): Promise<TopicFigures> {
  // Read by position. For `studySummary`, a row `{ areaName: 'A', perCapita: 2, totalCount: 10 }`
  // becomes `{ name: 'A', rate: 2, count: 10 }`. A missing name becomes an empty string, while a
  // missing rate or count stays undefined.
  const [name, rate, count] = fields;
  const rows = (await getFigures(path, place)).slice(0, shown);
  const ranking = rows.map((row) => ({ name: row[name] ?? '', rate: row[rate], count: row[count] }));
  const loaded: TopicFigures['pies'] = [];
  // With an empty ranking, `viewProblemRank` skips both of its pies and returns none; a topic
  // without `piesNeedRanking` asks for its pies regardless.
  if (ranking.length || !piesNeedRanking) {
    // One request after the other, which keeps the pies in the order of the topic.
    for (const pie of pies) {
      const parts = await getFigures(pie.path, place);
      loaded.push({
        title: pie.title,
        tipTitle: pie.tipTitle,
        dataList: parts.map((part) => ({ name: part[pie.label] ?? '', value: part.count ?? 0 })),
      });
    }
  }
  return { ranking, pies: loaded };
}
