import type { GridPicture } from '../../../../component/pictures/PictureGrid';
import { request, segment } from '../../../../core/request/request';
import type { UploadedFile } from '../../../../service/files/uploadFile';

export interface SummaryFile {
  filePath: string;
  fileName: string;
  thumbnails?: null;
}

interface SummaryBody {
  activityId: string;
  summary: string;
  labelList: string[];
  fileList: SummaryFile[];
}

export const publishSummary = (body: SummaryBody) => request('/api/amActivity/addSummary', { method: 'POST', body });

/** Shares the summary that the server holds to the news. */
export const shareSummary = (id: string) => request(`/api/amActivity/pushSummary/${segment(id)}`, { method: 'POST' });

/** Declares the summaries by category complete. */
export const submitSummaries = (activityId: string) =>
  request('/api/amActivity/addSummary', { method: 'GET', query: { activityId } });

export type SummaryPicture = GridPicture;

interface CategorySummary {
  activityId?: string;
  summary: string;
  summaryFiles: SummaryPicture[];
  tagId?: string;
}

export const saveCategorySummary = (body: CategorySummary) =>
  request('/api/amActivity/saveSummary/', { method: 'POST', body });

interface StoredPicture extends UploadedFile {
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
  if (data?.length !== files.length || data.some(({ url }) => !url)) throw new Error('上传失败，请重试');
  return data;
}

export const addPhotos = (activityId: string, photos: { thumbnail?: string; origin: string }[]) =>
  request('/api/amPhoto/add', { method: 'POST', query: { activityId }, body: photos });

export const deletePhoto = (activityId: string, id: string) =>
  request('/api/amPhoto/delete', { method: 'POST', body: { activityId, photoIds: [id] } });
