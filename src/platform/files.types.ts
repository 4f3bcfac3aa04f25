export interface FileEntry {
  name: string;
  path: string;
  isDirectory: boolean;
  size: number;
}

export interface DownloadRequest {
  from: string;
  to: string;
  headers?: Record<string, string>;
  onProgress?: (bytesWritten: number, contentLength: number) => void;
}

export interface Downloaded {
  /** The HTTP status, whatever it is. */
  statusCode: number;
  /** As the server names it, if it does. */
  contentType?: string;
}

export interface Download {
  jobId: number;
  /** A stopped one fails with "Download has been aborted". */
  done: Promise<Downloaded>;
}

export interface Files {
  cachesDirectory: string;
  documentsDirectory: string;
  exists(path: string): Promise<boolean>;
  /** Makes the folder and the folders above it; one that exists stays. */
  makeDirectory(path: string): Promise<void>;
  list(path: string): Promise<FileEntry[]>;
  readText(path: string): Promise<string>;
  /** A file that is already there gives way. */
  writeText(path: string, text: string): Promise<void>;
  /** A file that is already there gives way. */
  move(from: string, to: string): Promise<void>;
  /** Deletes a file or a folder with all it holds; fails when there is none. */
  remove(path: string): Promise<void>;
  download(request: DownloadRequest): Download;
  stopDownload(jobId: number): void;
  /** An address under which a picture element shows the file. Valid once `exists` answered true or a download ended. */
  uriOf(path: string): string;
}
