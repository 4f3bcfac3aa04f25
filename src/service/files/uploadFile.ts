import { request } from '~/core/request/request';

export interface UploadedFile {
  /** Path on the server. */
  url: string;
  thumbnail?: string;
  /** Of a film, where it has no thumbnail. */
  picture?: string;
  size?: number;
}

/** Sends a file of the phone to the server and answers its path there. */
export async function uploadFile({ path, name }: { path: string; name: string }): Promise<string> {
  const type = 'multipart/form-data';
  const { data } = await request<Partial<UploadedFile>>('/api/storage/record', {
    method: 'POST',
    headers: { 'Content-Type': type },
    form: [{ name: 'file', path, type, fileName: name }],
    timeout: 600_000,
  });
  if (!data?.url) throw new Error('上传失败，请重试');
  return data.url;
}
