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

const isPageType = /^(text\/html|application\/json)\b/i;
const isPageName = /\.(html?|json)\b/i;
/** More than any such page has. A film under a wrong type must not be read as a text. */
const longestPage = 1_000_000;

/** Whether a Wi-Fi's sign-in page or a server's excuse has come in place of the file, as a success. */
async function isPage(path: string, address: string, contentType = ''): Promise<boolean> {
  if (!isPageType.test(contentType) || isPageName.test(address)) return false;
  const file = (await files.list(folderOf(path))).find(({ name }) => path.endsWith(`/${name}`));
  return !!file && file.size <= longestPage && /^\s*[<{]/.test(await files.readText(path));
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
    const { statusCode, contentType } = await done;
    if (statusCode >= 400 || (await isPage(tempPath, address, contentType))) throw new Error(refusal(statusCode));
    await files.move(tempPath, path);
    return path;
  } catch (error) {
    await files.remove(tempPath).catch(() => {});
    throw error;
  } finally {
    taken.delete(tempPath);
  }
}
