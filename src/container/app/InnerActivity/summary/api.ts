/*
 * Requests that write the summaries and photos of an activity. Each is marked as a change of
 * 'activity', and none of them touches the store itself.
 */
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

/**
 * It shares its address with submitSummaries; the method alone tells them apart, POST with a body
 * here and GET with a query there.
 */
export const publishSummary = (body: SummaryBody) =>
  request('/api/amActivity/addSummary', { method: 'POST', body, changes: 'activity' });

/** Shares the summary that the server holds to the news. */
export const shareSummary = (id: string) =>
  request(`/api/amActivity/pushSummary/${segment(id)}`, { method: 'POST', changes: 'activity' });

/** Declares the summaries by category complete. */
export const submitSummaries = (activityId: string) =>
  request('/api/amActivity/addSummary', { method: 'GET', query: { activityId }, changes: 'activity' });

export type SummaryPicture = GridPicture;

/**
 * Here pictures go along as they are held, so they must have been uploaded before.
 */
interface CategorySummary {
  activityId?: string;
  summary: string;
  summaryFiles: SummaryPicture[];
  tagId?: string;
}

export const saveCategorySummary = (body: CategorySummary) =>
  request('/api/amActivity/saveSummary/', { method: 'POST', body, changes: 'activity' });

/**
 * The body is the bare list of photos, which leaves the query as the place for the activity's id.
 */
export const addPhotos = (activityId: string, photos: { thumbnail?: string; origin: string }[]) =>
  request('/api/amPhoto/add', { method: 'POST', query: { activityId }, body: photos, changes: 'activity' });

/**
 * The server takes a list of ids; this sends a list of one.
 */
export const deletePhoto = (activityId: string, id: string) =>
  request('/api/amPhoto/delete', { method: 'POST', body: { activityId, photoIds: [id] }, changes: 'activity' });
