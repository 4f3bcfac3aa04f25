import { useRef, useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { getContent } from '~/container/information/reader/api';
import { failureText } from '~/core/request/failure';
import { usePageNavigation } from '~/navigation/PageContext';
import { bookDownloadService } from './bookDownloadService';

/** 0 as long as the server has not said how large the book is. */
export const percentOf = ({ bytesWritten, contentLength }: { bytesWritten: number; contentLength: number }) =>
  contentLength > 0 ? Math.floor((bytesWritten * 100) / contentLength) : 0;

/** Opens an e-book in the reader, after it was fetched if it is not on the phone; `percent` tells how far that is. */
export function useBookOpening() {
  const navigation = usePageNavigation();
  const [percent, setPercent] = useState<number>();
  const running = useRef(false);

  const open = async (id: string, data: { title?: string; author?: string; typeImg?: string }) => {
    if (running.current) return;
    running.current = true;
    try {
      const isHere = await bookDownloadService.exists(id).then(
        () => true,
        () => false,
      );
      if (!isHere) {
        setPercent(0);
        await bookDownloadService.download({
          item: await getContent(id),
          progress: (report) => setPercent(percentOf(report)),
        });
      }
      // Whoever went on to another page meanwhile is not taken away from it.
      if (navigation.isFocused()) navigation.navigate('BOOK', { id, data });
    } catch (error) {
      Toast.info(failureText(error, '下载失败，请稍后重试'));
    }
    running.current = false;
    setPercent(undefined);
  };
  return { open, percent };
}
