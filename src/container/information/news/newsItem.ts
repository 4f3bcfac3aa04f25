import { text } from '~/core/request/fields';
import type { NewsFile, NewsRecord } from './api';

/** What an article's row shows. */
export interface NewsItemModel {
  key: string;
  id: string;
  title: string;
  /** Paths on the server, separated by commas. */
  picture: string;
  pictureType?: string;
  files: NewsFile[];
  link: 'News';
  source?: string;
  author?: string;
  /** How often it was opened. */
  discussNum?: number;
  discussCount?: number;
  contentType?: string;
  releaseDate?: number;
  read?: boolean;
}

export const toNewsItem = (record: NewsRecord): NewsItemModel => ({
  key: String(record.id),
  id: String(record.id),
  title: record.title,
  picture: text(record.coverPicture) ?? '',
  pictureType: record.pictureType,
  files: record.files ?? [],
  link: 'News',
  source: record.origin,
  author: record.author,
  discussNum: record.views,
  discussCount: record.discussCount,
  contentType: record.contentType,
  releaseDate: record.releaseDate,
});

const two = (value: number) => String(value).padStart(2, '0');

/** Minutes within the hour and seconds. */
export const durationText = (seconds?: number): string =>
  seconds ? `${two(Math.floor(seconds / 60) % 60)}:${two(Math.floor(seconds) % 60)}` : '--:--';
