import { getData } from '~/core/request/getList';
import { request } from '~/core/request/request';
import type { UnreadEntry } from '~/store/state';

/** How many notices the user has not read. */
export const getNoticeCount = () => getData<number>('/api/push/pushNotice');

export const getUnreadCounts = () =>
  request<UnreadEntry[]>('/api/v1.9/notice/count', { method: 'POST', body: { resourceTypes: [] } });

export const clearUnreadCount = (resourceType: string | undefined) =>
  request('/api/v1.9/notice/clear', { method: 'PUT', query: { resourceType } });

/** New comments and likes of the share circle; each text of `result` is the JSON of one. */
export interface ShareNewsGroup {
  key: string;
  result: string[];
}
export const getShareNews = () =>
  request<ShareNewsGroup[]>('/api/push/pushNotice/msgData', {
    method: 'POST',
    body: ['TOPIC_CODE_RS_DISCUSS', 'TOPIC_CODE_RS_PRAISE'],
  });
