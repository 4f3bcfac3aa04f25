import { getBaseConfig } from '~/core/environment';
import { getData } from '~/core/request/getList';
import { request } from '~/core/request/request';

const type = 'multipart/form-data';
const picture = (path: string, fileName: string) => ({
  method: 'POST',
  headers: { 'Content-Type': type },
  form: [{ name: 'file', path, type, fileName }],
});

/** The address of the user's face, as the face service knows it. */
export async function ownFace(): Promise<string> {
  const data = await getData<{ file?: string }>('/api/ruvoSmUserFace/get');
  return data?.file ? `${getBaseConfig()}/${data.file}` : '';
}

export async function storeFace(path: string): Promise<string> {
  const { data } = await request<{ url?: string }>('/api/storage/avatar', picture(path, '67.jpg'));
  if (!data?.url) throw new Error('上传失败，请重试');
  return data.url;
}

export const registerFace = (fileUrl: string) =>
  request('/api/ruvoSmUserFace/add', { method: 'POST', body: { fileUrl } });

/** Where the face lies in a picture, in whole pixels. */
export interface FaceBox {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

/** Whose face it is; nothing when nobody is recognised. */
export const recognise = async (path: string, box: FaceBox, from?: string): Promise<string | undefined> =>
  (
    await request<{ uuid?: string }>('/api/ruvoSmUserFace/recognise', {
      ...picture(path, '10001.jpg'),
      query: from ? { ...box, from } : { ...box },
    })
  ).data?.uuid;

/** The server reads the person's id from both fields. */
export const signInWithFace = (activityId: string, uuid: string) =>
  request('/api/amUser2activity/signin', {
    method: 'POST',
    body: { activityId, uuid, feeling: uuid },
    changes: 'activity',
  });
