import { fields, flag } from '~/core/request/fields';
import { getList } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { request, segment } from '~/core/request/request';

export interface CmsLabel {
  id: string;
  labelName: string;
}

export interface CmsChannel {
  id: string;
  name: string;
  /** Shown in place of the name. */
  alias?: string;
  /** The channel's code. */
  path: string;
  labels?: CmsLabel[];
  /** It holds articles itself; else it holds channels. */
  canAddContent?: boolean;
}

export const toChannel = fields<CmsChannel>({ canAddContent: flag });

export interface NewsFile {
  /** Path on the server. */
  origin: string;
  /** Of a video, in seconds. */
  duration?: number;
  /** Path of the picture that stands for it. */
  filePicture?: string;
}

/** An article as lists show it. */
export interface NewsRecord {
  id: string;
  title: string;
  /** Paths on the server, separated by commas. */
  coverPicture?: string;
  /** "BIG_1", "SINGLE", "NORMAL_3" and "VIDEO_THUMBNAIL" show pictures. */
  pictureType?: string;
  files?: NewsFile[];
  /** Where it comes from. */
  origin?: string;
  author?: string;
  views?: number;
  discussCount?: number;
  contentType?: string;
  releaseDate?: number;
}

export const standardChannel = 'zx';

export const getChannels = (channel = standardChannel) => getList<CmsChannel>(`/api/cms/channel/${segment(channel)}`);

interface ArticleFilter {
  /** The channel whose tabs they are in; the standard one unless said. */
  parent?: string;
  channelCode: string;
  labelId?: string;
}
export const articles = paged<NewsRecord, ArticleFilter>(
  (page, { parent, channelCode, labelId }) => ({
    url: parent ? `/api/cms/content/${segment(parent)}` : '/api/cms/content1',
    query: { ...page, showFilePath: 'true', channelCode, labelId },
  }),
  'comment',
);

/** Asking for an article counts as a view of it. */
export const countView = (id: string) => request(`/api/cms/content1/${segment(id)}`, { method: 'GET' });
