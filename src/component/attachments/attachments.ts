import { decoded } from '~/core/decoded';
import { getBaseConfig } from '~/core/environment';
import { text } from '~/core/request/fields';
import type { PickedMedia } from '~/platform/mediaPicker.types';
import { FileCache } from '~/service/files/FileCache';
import { uploadFile } from '~/service/files/uploadFile';
import { Toast } from '../LGWidget/Toast';

export const fileType = { IMAGE: 'photo', VIDEO: 'video', FILE: 'file', LINK: 'link' } as const;
type FileType = (typeof fileType)[keyof typeof fileType];

export interface AttachmentFile {
  /** Picked on this phone and not on the server yet. */
  needUpload: boolean;
  /** Path on the server; until it is there, the local address. */
  url: string;
  /** What is shown and opened; empty for a link, whose `url` is its whole address. */
  path: string;
  name: string;
  width?: number;
  height?: number;
  size?: number;
  type: FileType;
  /** Of a download, in percent. */
  progress: number;
  /** Names the running download to the file cache. */
  jobId?: string;
}

const pictures = ['jpg', 'jpeg', 'png', 'gif'];
const videos = ['avi', 'mov', 'rmvb', 'mp4', '3gp'];

export const extensionOf = (url: string): string => url.slice(url.lastIndexOf('.') + 1);
const nameIn = (address: string): string => decoded(address.slice(address.lastIndexOf('/') + 1));

export const kindOf = (extension: string): FileType =>
  pictures.includes(extension) ? fileType.IMAGE : videos.includes(extension) ? fileType.VIDEO : fileType.FILE;

/** A file that lies on the server. */
export const fromServer = ({ url, name }: { url: string; name?: string }): AttachmentFile => ({
  needUpload: false,
  url,
  path: getBaseConfig() + url,
  name: name || nameIn(url),
  type: kindOf(extensionOf(url).toLowerCase()),
  progress: 100,
});

/** What is attached to something: a file on the server, or a link to a page of the web. */
export function fromStored(stored: { url: string; name?: string }): AttachmentFile {
  const { name } = stored;
  const url = text(stored.url) ?? '';
  return /^http/i.test(url)
    ? { needUpload: false, url, path: '', name: name ?? '', type: fileType.LINK, progress: 100 }
    : fromServer({ url, name });
}

export const fromPicked = ({ path, width, height, mime }: PickedMedia): AttachmentFile => ({
  needUpload: true,
  url: path,
  path,
  name: nameIn(path),
  width,
  height,
  type: mime.includes('image') ? fileType.IMAGE : fileType.VIDEO,
  progress: 100,
});

/**
 * Sends what is not on the server yet, one file after the other. `onChange` gets the list after each of them, so that
 * nothing is sent twice when a later one fails; where it answers false, the rest is no longer wanted.
 */
export async function uploadAttachments(
  files: AttachmentFile[],
  onChange: (files: AttachmentFile[]) => unknown,
  onUploaded?: (file: AttachmentFile) => Promise<unknown>,
): Promise<AttachmentFile[]> {
  let list = files;
  for (const [place, file] of files.entries()) {
    Toast.loading(`正在上传${place + 1}/${files.length}`);
    if (!file.needUpload) continue;
    const url = await uploadFile({ path: file.url, name: file.name });
    const uploaded = { ...file, url, needUpload: false };
    await onUploaded?.(uploaded);
    FileCache.downloadFileFromPath(getBaseConfig() + url, file.path).catch(() => {});
    list = list.map((other) => (other === file ? uploaded : other));
    if (onChange(list) === false) break;
  }
  return list;
}
