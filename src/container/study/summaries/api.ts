import { gone } from '~/core/request/failure';
import { fields, flag, number } from '~/core/request/fields';
import { getData, getList } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { request, segment } from '~/core/request/request';

declare module '~/core/changes' {
  interface Subjects {
    /**
     * A learning summary that is new, or that may have been saved: what has certainly been, its page writes into the list's
     * row itself.
     */
    summary: true;
  }
}

/** Published, and then read-only; or a draft that its author goes on with. */
export const summaryStatus = { release: 'RELEASE', draft: 'DRAFT' } as const;
export type SummaryStatus = (typeof summaryStatus)[keyof typeof summaryStatus];

/** "RTF": HTML, written in the host's own editor. "TXT": plain text, written in the page `EditLearningSummary`. */
export type TextForm = 'RTF' | 'TXT';

/** What somebody has learned, in their own words. */
export interface LearningSummaryRecord {
  id: string;
  theme: string;
  /** Id of its type, and the type's name. */
  type: string;
  typeName: string;
  content: string;
  txtType: TextForm;
  status: SummaryStatus;
  files?: { fileName: string; filePath: string }[];
  /** Whether publishing it shares it too, and with whom: an organisation, or whom the server chooses. */
  isShare?: boolean;
  orgId?: string;
  orgName?: string;
}

/** A summary in the list of its author. */
export interface SummaryRow {
  id: string;
  theme: string;
  /** The type's name. */
  type: string;
  createdAt: number;
  status: SummaryStatus;
  txtType: TextForm;
}

export interface SummaryType {
  codeId: string;
  codeName: string;
}

/** What is sent to save one. */
export interface SummaryBody {
  /** Id of the user. */
  author?: string;
  content: string;
  fileQOList: { fileName: string; filePath: string }[];
  status: SummaryStatus;
  theme: string;
  /** Id of the type. */
  type: string;
  isShare: boolean;
  orgId: string;
  /** Saves it although the server has found a sensitive word. */
  isSave: boolean;
  txtType: TextForm;
}

const path = '/api/summary/';

export const ownSummaries = paged<SummaryRow>(
  ({ pageSize, pageNum }) => ({ url: `${path}page/myself`, query: { pageSize, pageNum, theme: '' } }),
  'summary',
);

export async function getLearningSummary(id: string): Promise<LearningSummaryRecord> {
  const data = await getData<LearningSummaryRecord>(path + segment(id));
  if (!data) throw gone('学习总结不存在或已删除');
  return fields<LearningSummaryRecord>({ isShare: flag })(data);
}

export const summaryTypes = () => getList<SummaryType>(`${path}type`);

/** Answers the summary's id. One without an id is new. */
export async function saveSummary(id: string, body: SummaryBody): Promise<string> {
  const { data } = await (id
    ? request<{ id: string }>(path + segment(id), { method: 'PUT', body })
    : request<{ id: string }>(path, { method: 'POST', body, changes: 'summary' }));
  return data?.id ?? id;
}

export const deleteSummary = (id: string) => request(path, { method: 'DELETE', body: [id] });

/** Puts a published summary into the share circle. */
export const shareSummary = (id: string, { theme, orgId }: Pick<SummaryBody, 'theme' | 'orgId'>) =>
  request('/api/rsMessage/add', {
    method: 'POST',
    body: {
      belongOrgId: orgId,
      isShare: 'XXZJ',
      message: '我分享了学习总结',
      shareSource: id,
      shareTitle: theme,
    },
    changes: 'post',
  });

/** What the server reads from a published summary about its writer: scores by the names of the axes. */
export interface SummaryPortrait {
  party?: Record<string, number>;
  /** How somebody learns, as a point between four habits. */
  '4mat'?: { X: number; Y: number };
  kte?: Record<string, number>;
}

const toPortrait = fields<SummaryPortrait>({ '4mat': fields<{ X: number; Y: number }>({ X: number, Y: number }) });

export const summaryPortrait = async (id: string): Promise<SummaryPortrait> =>
  toPortrait((await getData<SummaryPortrait>(`${path}ai/${segment(id)}`)) ?? {});
