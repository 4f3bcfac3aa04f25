import type { ActivityRecord } from '../api';
import type { LabelRecord } from '../planning/api';
import type { SummaryFile } from './api';

interface StoredSummary {
  text: string;
  labels: LabelRecord[];
  /** The summary is a page elsewhere instead of files. */
  isLink: boolean;
  link: string;
  files: SummaryFile[];
}

/** What a summary says. Other clients store a record with the text in it. */
export function summaryText(summary = ''): string {
  if (!summary.includes('title') || !summary.includes('content')) return summary;
  try {
    const { content } = JSON.parse(summary);
    return typeof content === 'string' && content ? content : summary;
  } catch {
    return summary;
  }
}

export function storedSummary(activity: Partial<ActivityRecord>): StoredSummary {
  const { summary, summaryFileList, summaryLabelList } = activity;
  const files = summaryFileList ?? [];
  const link = files[0]?.filePath ?? '';
  const isLink = /https?:\/\//i.test(link);
  return {
    text: summaryText(summary),
    labels: (summaryLabelList ?? []).map(({ labelId, labelName }) => ({ id: labelId, name: labelName })),
    isLink,
    link: isLink ? link : '',
    files: isLink ? [] : files,
  };
}
