/** How far a letter is; any other value counts as a draft. */
export const STATUS: Record<string, string | undefined> = {
  draft: '草稿',
  release: '未回复',
  answer: '已回复',
  forwarded: '已转发',
  pending: '待处理',
};
export const statusText = (status = ''): string => STATUS[status] ?? '草稿';
