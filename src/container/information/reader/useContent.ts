import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import { failureText, type RequestError } from '~/core/request/failure';
import { usePageNavigation } from '~/navigation/PageContext';
import { contentGone, getContent, getNotice, type ContentRecord } from './api';
import { isOwnKind, kindOf } from './article';

interface Failure {
  message: string;
  /** The server has said no: asking again would change nothing. */
  refused: boolean;
}

/** Loads an item for the reader; a table goes on to its own page. */
export function useContent(id: string, isNotice: boolean) {
  const navigation = usePageNavigation();
  /** The reader's own page takes it from here, and need not wait until the reader is drawn again. */
  const reply = useRef<Promise<ContentRecord>>(undefined);
  /** Known once it is shown: what can be read comes first, all that stands around it follows. */
  const [content, setContent] = useState<ContentRecord>();
  const [failure, setFailure] = useState<Failure>();

  const load = useCallback(() => {
    setFailure(undefined);
    const asked = isNotice ? getNotice(id) : getContent(id);
    reply.current = asked;
    const show = (record: ContentRecord) => {
      const kind = kindOf(record);
      if (kind === 'link' && !record.externalUrl?.trim()) throw contentGone();
      if (kind === 'table') navigation.replace('TableDetail', { title: record.title, item: record });
      else if (!isOwnKind(record)) setContent(record);
    };
    asked.then(show).catch((error: RequestError) => {
      if (reply.current === asked) setFailure({ message: failureText(error), refused: typeof error.res === 'object' });
    });
  }, [id, isNotice, navigation]);

  // Before the page is painted, yet not while it is drawn: a drawing may be begun several times.
  useLayoutEffect(() => {
    load();
    return () => {
      reply.current = undefined;
    };
  }, [load]);

  return { reply, content, setContent, failure, load };
}
