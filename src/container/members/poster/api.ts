import { fields, flag, number } from '~/core/request/fields';
import { getData } from '~/core/request/getList';
import { request } from '~/core/request/request';
import type { UploadedFile } from '~/service/files/uploadFile';
import type { CultivationScores, KteFactors } from '../portraits/api';

/** What the poster of a user says. */
export interface SoPictureRecord extends CultivationScores {
  /** One of eight types, or "noData". */
  type: string;
  gender?: '男' | '女';
  /** Days since the user joined the party. */
  day?: number;
  /** 0 a party member, 1 a probationary one, 2 an activist. */
  member?: number;
  kte?: KteFactors;
}

/** Whether all of the user's tasks are done: before that there is no poster. */
export const hasFinishedTasks = async (): Promise<boolean> =>
  flag((await getData<{ finish?: boolean }>('/api/remind/task/check'))?.finish);

export async function getPoster(userId?: string): Promise<SoPictureRecord | null> {
  const data = await getData<SoPictureRecord>('/api/ai/user/71', { userId });
  return data && fields<SoPictureRecord>({ member: number, day: number })(data);
}

/** Answers the server path of the picture. */
export async function uploadImageData(path: string): Promise<string> {
  const type = 'multipart/form-data';
  const { data } = await request<UploadedFile[]>('/api/storage/redShare', {
    method: 'POST',
    headers: { 'Content-Type': type },
    form: [{ name: 'file', path, type, fileName: '4567.png' }],
    timeout: 600_000,
  });
  const url = data?.at(-1)?.url;
  if (!url) throw new Error('上传失败，请重试');
  return url;
}
