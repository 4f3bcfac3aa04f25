import { useCallback, useEffect, useState } from 'react';
import { originOf } from '~/component/web/originOf';
import { readMessage } from '~/component/web/readMessage';
import { getTicket } from '../api';
import { ReaderFrame } from './ReaderFrame';

interface WebReaderProps {
  url: string;
  /** The page signs the user in by tickets for this domain, which it may ask for again. */
  domainId?: string;
}

const withTicket = (url: string, ticket: string) =>
  `${url}${url.includes('?') ? '&' : '?'}ticket=${encodeURIComponent(ticket)}`;

/** A page of the web. */
export function WebReader({ url, domainId }: WebReaderProps) {
  const [webUrl, setWebUrl] = useState(domainId ? '' : url);

  const renew = useCallback(async () => {
    if (!domainId) return;
    const ticket = await getTicket(domainId).catch(() => '');
    setWebUrl((shown) => (ticket ? withTicket(url, ticket) : shown || url));
  }, [url, domainId]);
  useEffect(() => void renew(), [renew]);

  const hear = (text: string, address: string) => {
    // what the page leads to has no say
    if (originOf(address) === originOf(url) && readMessage(text).type === 'getTicket') void renew();
  };
  return <ReaderFrame webUrl={webUrl} onMessage={domainId ? hear : undefined} loading />;
}
