import { getBaseConfig } from '~/core/environment';
import { gone } from '~/core/request/failure';
import { fields, flag, text } from '~/core/request/fields';
import { getData } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { request } from '~/core/request/request';
import { FileCache } from '~/service/files/FileCache';

declare module '~/core/changes' {
  interface Subjects {
    /** One that has to be signed or approved. */
    document: true;
  }
}

export interface RedFileRow {
  id: string;
  name: string;
  postType?: string;
  applyDate?: number;
  /** Of received ones: the user has opened it. */
  isRead?: boolean;
  /** The user's own step, in words; one that is still open has "待" in it. */
  userStatus?: string;
  /** "sign", "approve" or "reject". */
  status?: string;
}

export interface RedFileDetail {
  /** Path of one picture that shows the whole document. */
  image?: string;
  userStatus?: string;
  status?: string;
  userOpinion?: string;
}

const toFile = fields<RedFileDetail>({ image: text, userStatus: text });

/** Those that one received, and those that one has a hand in. */
export const redFiles = paged<RedFileRow, { flag: 'receive' | 'approve' }>(
  ({ pageNum, pageSize }, { flag }) => ({ url: '/api/postManageRedFile/list', query: { pageNum, pageSize, flag } }),
  'document',
  fields<RedFileRow>({ userStatus: text, isRead: flag }),
);

/** The document with its picture on the phone. */
export async function redFile(id: string): Promise<RedFileDetail & { path: string }> {
  const data = await getData<RedFileDetail>('/api/postManageRedFile/getById', { id });
  if (!data?.image) throw gone('文件不存在或已删除');
  return { ...toFile(data), path: await FileCache.downloadFile(getBaseConfig() + data.image) };
}

interface Decision {
  id: string;
  opinion: string;
  result: 'pass' | 'reject';
}
export const decideOn = (step: 'sign' | 'approve', decision: Decision) =>
  request(`/api/postManageRedFile/${step}`, { method: 'PUT', body: decision, changes: 'document' });
