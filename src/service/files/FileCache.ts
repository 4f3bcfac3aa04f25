import { sha1 } from '~/core/ciphers';
import { files } from '~/platform/files';
import { fetchFile } from './fetchFile';
import { picturesAtHand } from './picturesAtHand';

const CachesDirectoryPath = files.cachesDirectory;
const CachesImageDirectoryPath = `${CachesDirectoryPath}/imagesCache`;
const CachesFileDirectoryPath = `${CachesDirectoryPath}/fileCache`;

const pictures = ['png', 'jpeg', 'jpg', 'gif', 'bmp', 'tiff', 'tif'];
const folderFor = (type: string) => {
  if (pictures.includes(type)) return CachesImageDirectoryPath;
  return type === 'epub' ? `${CachesDirectoryPath}/bookCache` : CachesFileDirectoryPath;
};

const status = { fail: 0, success: 1, loading: 2, created: 3 } as const;

interface Waiter {
  resolve(path: string): void;
  reject(error: unknown): void;
}

interface DownloadTask {
  /** Who waits for the running transfer. */
  promises: Waiter[];
  status: (typeof status)[keyof typeof status];
  /** Of the last transfer, once it has begun. */
  jobId?: number;
}

export interface DownloadProgress {
  bytesWritten: number;
  contentLength: number;
}

const downloadTaskMap = new Map<string, DownloadTask>();

/** Where the file of an address lies, or nothing for a text that is no address. */
function placeOf(address: string) {
  const [, urlPath] = /^[a-z][a-z\d+.-]*:\/\/[^/?#]+([^?#]*)/i.exec(address) ?? [];
  if (urlPath === undefined) return undefined;
  const type = /\.([^./]+)$/.exec(urlPath)?.[1]?.toLowerCase() ?? 'file';
  const name = sha1(address);
  const folder = folderFor(type);
  return { type, name, path: `${folder}/${name}.${type}`, tempPath: `${folder}/tmp_${name}.${type}` };
}

/** The same for whoever means to write there: the folder is made. */
function getPathWidthUrl(address: string) {
  const place = placeOf(address);
  if (place) files.makeDirectory(place.path.replace(/\/[^/]*$/, '')).catch(() => {}); // told by the writing
  return place;
}

/**
 * The local file of an address, fetched if it isn't there yet. Whoever asks while a transfer runs shares it; only the
 * first one hears of its progress. `onName` gets at once the name under which `stopDownload` stops it.
 */
function downloadFile(
  address: string,
  onProgress?: ((progress: DownloadProgress) => void) | null,
  onName?: ((name: string) => void) | null,
): Promise<string> {
  const place = placeOf(address);
  if (!place) return Promise.reject(new Error('文件地址无效'));
  const { name, path, tempPath } = place;
  const task = downloadTaskMap.get(name) ?? { promises: [], status: status.created };
  downloadTaskMap.set(name, task);
  onName?.(name);

  const transfer = async (waiters: Waiter[]) => {
    let outcome: DownloadTask['status'] = status.success;
    let settle = ({ resolve }: Waiter) => resolve(path);
    try {
      await fetchFile({
        address,
        path,
        tempPath,
        onStart: (jobId) => {
          task.jobId = jobId;
        },
        onProgress: onProgress
          ? (bytesWritten, contentLength) => onProgress({ bytesWritten, contentLength })
          : undefined,
      });
    } catch (error) {
      outcome = status.fail;
      settle = ({ reject }) => reject(error);
    }
    // After a stop the task may already belong to a younger transfer.
    if (task.promises === waiters) Object.assign(task, { promises: [], status: outcome });
    waiters.forEach(settle);
  };

  return new Promise((resolve, reject) => {
    const startOrJoin = () => {
      if (task.status === status.loading) {
        task.promises.push({ resolve, reject });
        return;
      }
      Object.assign(task, { promises: [{ resolve, reject }], status: status.loading, jobId: undefined });
      void transfer(task.promises);
    };
    files.exists(path).then((exists) => (exists ? resolve(path) : startOrJoin()), startOrJoin);
  });
}

/** Whoever waits for the file hears "Download has been aborted". */
function stopDownload(name: string): void {
  const task = downloadTaskMap.get(name);
  if (task?.status !== status.loading || task.jobId === undefined) return;
  task.status = status.fail;
  files.stopDownload(task.jobId);
}

/** Bytes of the files in a folder and in the folders right below it. */
async function getDirectorySize(folder: string): Promise<number> {
  try {
    if (!(await files.exists(folder))) return 0;
    const entries = await files.list(folder);
    const below = await Promise.all(entries.filter((entry) => entry.isDirectory).map(({ path }) => files.list(path)));
    return [entries, ...below].flat().reduce((sum, entry) => sum + (entry.isDirectory ? 0 : entry.size), 0);
  } catch {
    return 0;
  }
}

/** Files and pictures that are fetched once and answered from disk from then on. */
export const FileCache = {
  CachesDirectoryPath,
  CachesImageDirectoryPath,
  CachesFileDirectoryPath,
  downloadTaskMap,
  getPathWidthUrl,
  downloadFile,
  stopDownload,
  getDirectorySize,
  unlink(path: string): Promise<void> {
    picturesAtHand.clear();
    return files.remove(path);
  },
  /** Would put a file that was just uploaded under its new address; this phone can't. */
  downloadFileFromPath: (_address: string, _path: string): Promise<never> =>
    Promise.reject(new Error('android 暂时不支持该方法')),
};
