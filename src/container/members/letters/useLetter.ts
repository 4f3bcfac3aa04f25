import { useCallback, useEffect, useRef, useState } from 'react';
import type { RequestStatus } from '~/component/status/RequestStatusView';
import { getLetter, getLetterTypes, type LetterType, type SecretaryLetter } from './api';

/** A letter with the categories there are; without an id a new one. */
export function useLetter(firstId = '') {
  const [id, setId] = useState(firstId);
  const [letter, setLetter] = useState<SecretaryLetter>({});
  const [types, setTypes] = useState<LetterType[]>([]);
  const [status, setStatus] = useState<RequestStatus>('loading');
  const known = useRef<LetterType[] | undefined>(undefined);
  const load = useCallback(async (of: string, quiet = false) => {
    if (!quiet) setStatus('loading');
    try {
      const [all, found] = await Promise.all([known.current ?? getLetterTypes(), of ? getLetter(of) : {}]);
      known.current = all;
      setTypes(all);
      setLetter(found);
      setStatus('success');
    } catch {
      setStatus('fail');
    }
  }, []);
  useEffect(() => void load(firstId), [firstId, load]);
  return { id, setId, letter, types, status, load };
}
export type LetterHandle = ReturnType<typeof useLetter>;
