import { summaryStatus, type LearningSummaryRecord, type SummaryBody, type SummaryStatus } from './api';

/** What can be changed in a summary. */
export interface SummaryForm {
  theme: string;
  content: string;
  /** Id and name of its type. */
  type: string;
  typeName: string;
  /** Attachments by their paths on the server. */
  files: { url: string; name: string }[];
  /** Whether publishing shares it too, and with whom. */
  isShared: boolean;
  scope: { id: string; name: string };
}

const everybody = { id: '', name: '默认范围' };

export const blankForm: SummaryForm = {
  theme: '',
  content: '',
  type: '',
  typeName: '',
  files: [],
  isShared: true,
  scope: everybody,
};

export const formOf = (record: LearningSummaryRecord): SummaryForm => ({
  theme: record.theme ?? '',
  content: record.content ?? '',
  type: record.type ?? '',
  typeName: record.typeName ?? '',
  files: (record.files ?? []).map(({ fileName, filePath }) => ({ name: fileName, url: filePath })),
  isShared: !!record.isShare,
  scope: record.orgId ? { id: record.orgId, name: record.orgName ?? '' } : everybody,
});

/** Why it can't be saved like this; nothing when it can. */
export function complaint({ theme, type, content }: SummaryForm, status: SummaryStatus): string | undefined {
  if (!theme) return '主题不能为空';
  if (!type) return '类型不能为空';
  if (theme.length > 64) return '主题不能超过64个字符';
  if (content.length > 1800) return '总结不能超过1800字';
  if (status === summaryStatus.release && !content) return '发布总结不能为空';
  return undefined;
}

export const bodyOf = (form: SummaryForm): Omit<SummaryBody, 'author' | 'status' | 'isSave'> => ({
  content: form.content,
  fileQOList: form.files.map(({ name, url }) => ({ fileName: name, filePath: url })),
  theme: form.theme,
  type: form.type,
  isShare: form.isShared,
  orgId: form.scope.id,
  txtType: 'TXT',
});
