import { useRef, useState } from 'react';
import { useRecord } from '~/component/status/useRecord';
import { getLetter, getLetterTypes, type LetterType, type SecretaryLetter } from './api';

export const isDraft = ({ status }: SecretaryLetter): boolean => (status || 'draft') === 'draft';

const nothing: SecretaryLetter = {};

/** A letter with the categories that it can be given while it is a draft; without an id a new one. */
export function useLetter(firstId = '') {
  const [id, setId] = useState(firstId);
  const latest = useRef<{ id: string; types?: LetterType[] }>({ id });
  const read = async () => {
    const { current } = latest;
    const types = current.types ? Promise.resolve(current.types) : getLetterTypes();
    types.catch(() => {}); // a letter that was sent needs none
    const letter: SecretaryLetter = current.id ? await getLetter(current.id) : {};
    if (isDraft(letter)) current.types = await types;
    return { letter, types: current.types ?? [] };
  };
  const { record, view, renew, load } = useRecord(read, { onFailure() {} });
  return {
    id,
    setId(saved: string) {
      latest.current.id = saved;
      setId(saved);
    },
    letter: record?.letter ?? nothing,
    types: record?.types ?? [],
    view,
    renew,
    /** Looks how it stands, and leaves what is being written where that can't be told. */
    look: () => load(true),
  };
}
export type LetterHandle = ReturnType<typeof useLetter>;
