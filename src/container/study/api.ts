import { request, segment } from '../../core/request/request';

/** A learning summary. */
export interface LearningSummaryRecord {
  id: string;
  theme: string;
  /** Id of its type, and the type's name. */
  type: string;
  typeName: string;
  /** HTML when `txtType` is "RTF", else plain text. */
  content: string;
  /** "RTF" opens in the host's own editor, "TXT" in the page `EditLearningSummary`. */
  txtType: string;
  /** "DRAFT" or "RELEASE". */
  status: string;
  files: { fileName: string; filePath: string }[];
  isShare?: boolean;
  orgId?: string;
  orgName?: string;
}

export async function getLearningSummary(id: string): Promise<LearningSummaryRecord> {
  const { data } = await request<LearningSummaryRecord>(`/api/summary/${segment(id)}`, { method: 'GET' });
  if (!data) throw new Error('学习总结不存在或已删除');
  return data;
}

/** Tells the server that the user studies an e-book or a series; nobody waits for it. */
export const markStudied = (id: string): void =>
  void request(`/api/cms/content1/${segment(id)}/study`, { method: 'POST' }).catch(() => {});
