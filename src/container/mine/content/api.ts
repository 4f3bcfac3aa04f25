import { fields, flag } from '~/core/request/fields';
import { paged } from '~/core/request/paged';

declare module '~/core/changes' {
  interface Subjects {
    /** What the organisation announces. */
    announcement: true;
  }
}

/** A comment that the user has written, with what it was written on. */
export interface MyCommentRecord {
  userAvatar?: string;
  userName?: string;
  discussedAt: number;
  content?: string;
  /** What was commented on: "COURSE", "ZX", "VR", "BWCX", "SWGK", "SP" and others. */
  type: string;
  /** Empty or missing when the content is gone. */
  contentId?: string;
  /** false: the content has been withdrawn. */
  publishing?: boolean;
  /** Of a lesson: the series that it belongs to. */
  parentId?: string;
  /** Of a VR item: its page. */
  contentUrl?: string;
  sourceTitle?: string;
  sourcePicture?: string;
  typeName?: string;
}

export interface NoticeListRecord {
  id: string;
  title?: string;
  publishedAt: number;
}

export const myComments = paged<MyCommentRecord>(
  ({ current, size }) => ({ url: '/api/cms/content1/discuss/my', query: { current, size } }),
  'comment',
  fields<MyCommentRecord>({ publishing: flag }),
);

export const noticeList = paged<NoticeListRecord>(
  ({ current, size }) => ({
    url: '/api/cms/content/tzgg',
    query: { current, size, channelCode: 'tzgg' },
  }),
  'announcement',
);
