import { gone } from '~/core/request/failure';
import { fields, flag, number, text } from '~/core/request/fields';
import { getData } from '~/core/request/getList';
import { request, segment } from '~/core/request/request';
import { getServerSetting } from '~/core/request/serverSetting';
import type { NewsFile } from '../news/api';

/** A content item as the reader shows it. */
export interface ContentRecord {
  id: string;
  title: string;
  /** The article's HTML; of a table, its JSON text. */
  txt?: string;
  /** Attachments; of a video, the video itself. */
  files?: NewsFile[];
  publishedAt?: number;
  /** Where it comes from. */
  origin?: string;
  author?: string;
  contentType?: string;
  /** Of an item that is a web page elsewhere. */
  externalUrl?: string;
  /** Paths on the server, separated by commas. */
  coverPicture?: string;
  /** Of an e-book: its cover. */
  typeImg?: string;
  canDiscuss?: boolean;
  /** Goes with likes. */
  praiseType?: string;
  /** Reading the item may earn points. */
  pollCreditUuid?: string;
  /** Whether it may be shared; since server 2.0.0. */
  share?: boolean;
  alreadyLike?: boolean;
  likeCount?: number;
}

const contentPath = (id: string) => `/api/cms/content1/${segment(id)}`;

/** Like a refusal of the server: there is nothing to try again. */
export const contentGone = () => gone('内容不存在或已删除');

const toContent = fields<ContentRecord>({ coverPicture: text, typeImg: text, canDiscuss: flag, share: flag });

async function getRecord(path: string): Promise<ContentRecord> {
  const data = await getData<ContentRecord>(path);
  if (!data) throw contentGone();
  return toContent(data);
}
export const getContent = (id: string) => getRecord(contentPath(id));
export const getNotice = (id: string) => getRecord(`/api/cms/content/tzgg/${segment(id)}`);

/** Whether the customer wants readers' names across what they read. */
export async function getWatermark(): Promise<boolean> {
  return (await getServerSetting<{ watermark?: unknown }>('cms.setting'))?.watermark === true;
}

export async function getTicket(domainId: string): Promise<string> {
  const { data } = await request<string>('/oapi/v1/auth/ticket', { method: 'POST', query: { domainId } });
  return data ?? '';
}

/** -1: not known yet; above 0: what the reading has earned. */
export async function pollCredit(uuid: string): Promise<number> {
  const data = await getData<number>(`/api/credit/poll/${segment(uuid)}`);
  return number(data) ?? 0;
}

export const countShare = (id: string) => request(`${contentPath(id)}/share`, { method: 'POST' });
