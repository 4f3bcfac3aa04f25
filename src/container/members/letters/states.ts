import type { State } from '~/component/status/State';
import { Label } from '~/component/text/Label';

/** How far a letter is; any other value counts as a draft. */
export const STATUS: Record<string, string | undefined> = {
  draft: '草稿',
  release: '未回复',
  answer: '已回复',
  forwarded: '已转发',
  pending: '待处理',
};
export const letterState = (status = ''): State => ({ text: STATUS[status] ?? '草稿', color: Label.status.EMPTY });
