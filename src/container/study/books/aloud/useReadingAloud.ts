import { useEffect, useRef, useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { getTTSToken, speechFailed } from '~/container/study/speechToken';
import { settings } from '~/core/settings';

/** What the reader's page is told: `btts` of `assets/reader/tts.js` needs the service's address and the token. */
export type ReadingOrder = { method: 'token'; args: string; url: string } | { method: 'read' } | { method: 'unread' };

interface ReadingAloudOptions {
  /** Hands a message to the reader's page. */
  send: (order: ReadingOrder) => void;
  /** The menus make way for the text that is read. */
  hideMenus: () => void;
}

/** Has the reader's page read its book aloud. The page does the speaking; here is what the reader's button knows of it. */
export function useReadingAloud({ send, hideMenus }: ReadingAloudOptions) {
  const [reading, setReading] = useState(false);
  /** From a start until its first sound. */
  const isPreparing = useRef(false);
  useEffect(() => {
    getTTSToken().catch(() => {}); // so that it is at hand; a start tries again
    return () => {
      isPreparing.current = false;
    };
  }, []);

  const end = () => {
    isPreparing.current = false;
    setReading(false);
  };
  const fail = () => {
    end();
    Toast.info('网络异常，请稍后使用语音阅读!');
  };

  const start = async () => {
    isPreparing.current = true;
    setReading(true);
    hideMenus();
    try {
      const token = await getTTSToken();
      if (!isPreparing.current) return; // closed meanwhile
      send({ method: 'token', args: token, url: settings.speech.textToAudioUrl });
      send({ method: 'read' });
    } catch {
      if (isPreparing.current) fail();
    }
  };

  const stop = () => {
    if (!reading) return;
    end();
    send({ method: 'unread' });
  };

  return {
    reading,
    toggle() {
      if (isPreparing.current) Toast.info('语音加载中，请稍后!');
      else if (reading) stop();
      else void start();
    },
    stop,
    /** The page has come up, for the first time or anew: whatever it was reading is over. */
    pageLoaded: end,
    /** What becomes of the page's own messages about reading, by their `method`; each gets its `args`. */
    reactions: {
      preparedReading() {
        isPreparing.current = false;
      },
      noToken: fail,
      /** The page has stopped by itself: at the book's end, or with what `btts` says of a failure. */
      unread(failure?: string) {
        if (!failure) return end();
        speechFailed(failure);
        fail();
      },
    },
  };
}
