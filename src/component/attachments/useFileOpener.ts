import { useRef, useState } from 'react';
import { failureText } from '~/core/request/failure';
import { usePageNavigation } from '~/navigation/PageContext';
import { files } from '~/platform/files';
import { host } from '~/platform/host';
import { playFilm } from '~/platform/player';
import { FileCache } from '~/service/files/FileCache';
import { Toast } from '../LGWidget/Toast';
import { copyText } from '../text/copyText';
import { fileType, type AttachmentFile } from './attachments';

interface Opening {
  /** Milliseconds between two drawings of a download's progress. */
  pace?: number;
  /** Without it a toast says why, unless the user has stopped it. */
  onFailure?: (error: Error) => void;
}

function tellFailedDownload(error: Error): void {
  if (error.message !== 'Download has been aborted') Toast.fail(`下载失败：${failureText(error)}`);
}

/** One download of the page; `key` stops it. */
interface Run {
  key?: string;
}

/** Of a download: in percent, once it is known. */
export type FileProgress = number | 'begun';

/**
 * Opens attachments: pictures in the viewer, videos in the phone's player, other files in whatever the phone has for
 * them, once they are here. A second tap on a file that is on its way stops it. The address of a link is copied.
 */
export function useFileOpener({ pace = 0, onFailure = tellFailedDownload }: Opening) {
  const navigation = usePageNavigation();
  const [progress, setProgress] = useState<Record<string, FileProgress | undefined>>({});
  const runs = useRef(new Map<string, Run>());
  const drawnAt = useRef(0);

  const show = (path: string, state?: FileProgress) => setProgress((known) => ({ ...known, [path]: state }));
  const end = (path: string, run: Run) => {
    if (runs.current.get(path) !== run) return;
    runs.current.delete(path);
    show(path);
  };

  async function fetchAndOpen(path: string) {
    const running = runs.current.get(path);
    if (running) {
      end(path, running);
      if (running.key) FileCache.stopDownload(running.key);
      return;
    }
    const run: Run = {};
    runs.current.set(path, run);
    show(path, 'begun');
    try {
      const file = await FileCache.downloadFile(
        path,
        ({ bytesWritten, contentLength }) => {
          if (runs.current.get(path) !== run || contentLength <= 0 || Math.abs(Date.now() - drawnAt.current) < pace)
            return;
          drawnAt.current = Date.now();
          show(path, (bytesWritten / contentLength) * 100);
        },
        (key) => {
          run.key = key;
        },
      );
      // Over another page nobody waits for it any more; the next tap finds it on the phone.
      if (runs.current.get(path) === run && navigation.isFocused()) host.RTModule.RNOpenFile(files.uriOf(file));
    } catch (error) {
      if (navigation.isOpen()) onFailure(error as Error);
    }
    end(path, run);
  }

  return {
    /** By path, while a download runs. */
    progress,
    /** `files`: all of the page, among whose pictures the viewer swipes. */
    open({ type, path, url }: AttachmentFile, files: AttachmentFile[]): void {
      if (type === fileType.LINK) copyText(url, '链接复制成功');
      else if (type === fileType.IMAGE) {
        const images = files.filter((file) => file.type === fileType.IMAGE).map((file) => ({ url: file.path, type }));
        navigation.navigate('LGImageViewer', { images, index: images.map(({ url }) => url).lastIndexOf(path) });
      } else if (type === fileType.VIDEO) playFilm({ url: path });
      else if (path.startsWith('http')) void fetchAndOpen(path);
      else host.RTModule.RNOpenFile(path);
    },
  };
}
