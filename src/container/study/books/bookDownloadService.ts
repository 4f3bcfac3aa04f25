import type { ContentRecord } from '../../information/reader/api';

interface BookDownload {
  item: ContentRecord;
  progress?: (report: { bytesWritten: number; contentLength: number }) => void;
}

/** The e-books on the phone. */
export const bookDownloadService = {
  /** Rejects when the book is not there. */
  exists: (_id: string): Promise<void> => Promise.reject(3),
  download: (_download: BookDownload): Promise<void> => Promise.reject(new Error('下载失败，请稍后重试')),
};
