/*
 * Sends several local pictures as one multipart form and answers the server's record of each.
 */
import { request } from '~/core/request/request';
import type { UploadedFile } from './uploadFile';

export interface StoredPicture extends UploadedFile {
  originalName?: string;
}

const type = 'multipart/form-data';

/** Sends pictures of the phone in one piece. */
export async function uploadPictures(
  files: { path: string; fileName: string }[],
  timeout: number,
): Promise<StoredPicture[]> {
  const { data } = await request<StoredPicture[]>('/api/storage/activity', {
    method: 'POST',
    headers: { 'Content-Type': type },
    form: files.map((file) => ({ name: 'file', type, ...file })),
    timeout,
  });
  // Three pictures with two records, or one record without a url, fail as a whole, so the caller
  // gets a full list or an error.
  if (data?.length !== files.length || data.some(({ url }) => !url)) throw new Error('上传失败，请重试');
  return data;
}
