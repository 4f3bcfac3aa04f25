import type { PageRequest } from '../../../component/lists/RefreshList';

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

export const myComments = ({ method, query: { current, size } }: PageRequest) => ({
  url: '/api/cms/content1/discuss/my',
  method,
  query: { current, size },
});

export const noticeList = ({ method, query: { current, size } }: PageRequest) => ({
  url: '/api/cms/content/tzgg',
  method,
  query: { current, size, channelCode: 'tzgg' },
});
