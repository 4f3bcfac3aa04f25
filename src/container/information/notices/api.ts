import { fields, flag } from '~/core/request/fields';
import { paged } from '~/core/request/paged';

/** Something that the server told the user. */
export interface NoticeRecord {
  id: string;
  topicName: string;
  content: string;
  createdAt: number;
  /** JSON text of what the page of the notice is opened with, at least `id`. */
  intro?: string;
  /** Says which page it opens. */
  topicId: string;
  status: 'NO_READ' | 'YES_READ';
  source: string;
}

/** How the notices of one source stand. */
export interface NoticeSourceSummary {
  source: string;
  topicName: string;
  content: string;
  createdAt: number;
  unRead: boolean;
}

/** A page of the notices; from server 1.9.0 those of one source. */
export const noticeList = paged<NoticeRecord, string | undefined>(
  (page, source) => ({
    url: '/api/push/pushNotice/getList',
    query: source === undefined ? page : { ...page, source },
  }),
  'notice',
);

/** All sources in one reply. */
export const noticeSources = paged<NoticeSourceSummary>(
  () => ({
    url: '/api/push/pushNotice/getListForType',
    method: 'POST',
    query: undefined,
  }),
  'notice',
  fields<NoticeSourceSummary>({ unRead: flag }),
);
