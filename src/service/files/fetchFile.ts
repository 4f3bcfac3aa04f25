import { isServerAddress } from '~/core/request/request';
import { files } from '~/platform/files';
import { storage } from '~/platform/storage';

interface FetchFile {
  address: string;
  path: string;
  /** Where the file grows until it is whole; a transfer whose elder still holds this name takes one beside it. */
  tempPath: string;
  onStart?: (jobId: number) => void;
  onProgress?: (bytesWritten: number, contentLength: number) => void;
  /** What to say when the server refuses. */
  refusal?: (statusCode: number) => string;
}

const taken = new Set<string>();

function take(tempPath: string): string {
  let own = tempPath;
  for (let elder = 1; taken.has(own); elder++) own = `${tempPath}.${elder}`;
  taken.add(own);
  return own;
}

const folderOf = (path: string) => path.slice(0, path.lastIndexOf('/'));

/** Fetches an address into a file, with the login when it lies on the customer's server. `path` never holds half a file. */
export async function fetchFile(wanted: FetchFile): Promise<string> {
  const { address, path, onStart, onProgress, refusal = () => '下载图片失败' } = wanted;
  const tempPath = take(wanted.tempPath);
  try {
    for (const folder of new Set([tempPath, path].map(folderOf))) await files.makeDirectory(folder);
    const token = await storage.getItem('token');
    const authorization = token && isServerAddress(address) ? token : 'token';
    const { jobId, done } = files.download({ from: address, to: tempPath, headers: { authorization }, onProgress });
    onStart?.(jobId);
    const { statusCode } = await done;
    if (statusCode >= 400) throw new Error(refusal(statusCode));
    await files.move(tempPath, path);
    return path;
  } catch (error) {
    await files.remove(tempPath).catch(() => {});
    throw error;
  } finally {
    taken.delete(tempPath);
  }
}
