import type { GridPicture } from '~/component/pictures/PictureGrid';
import { request, segment } from '~/core/request/request';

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

export const addPhotos = (activityId: string, photos: { thumbnail?: string; origin: string }[]) =>
  request('/api/amPhoto/add', { method: 'POST', query: { activityId }, body: photos });

export const deletePhoto = (activityId: string, id: string) =>
  request('/api/amPhoto/delete', { method: 'POST', body: { activityId, photoIds: [id] } });
