import { useRef } from 'react';
import { isRefusal } from './failure';

interface Saved {
  id: string;
  /** Nothing is left to send. */
  isDone?: boolean;
}

/** Whether a record of the server says this: some write numbers as texts, and leave out what is empty. */
export const says = (record: object, said: object): boolean =>
  Object.entries(said).every(([name, value]) => String(record[name as keyof typeof record] ?? '') === String(value));

/**
 * Saves something that has no id before. When the reply to the first try got lost, it is looked for before it is sent
 * again: it would be there twice. Answers its id.
 */
export function useNewOnce<Body>(
  save: (id: string, body: Body) => Promise<string>,
  find: (lost: Body) => Promise<Saved | undefined>,
): (id: string, body: Body) => Promise<string> {
  const lost = useRef<Body>(undefined);
  /** The id of what was found: it keeps it, whatever becomes of what it says. */
  const foundId = useRef('');
  return async (id, body) => {
    if (!id && !foundId.current && lost.current) {
      const found = await find(lost.current);
      if (found?.isDone && JSON.stringify(body) === JSON.stringify(lost.current)) return found.id;
      foundId.current = found?.id ?? '';
    }
    const knownId = id || foundId.current;
    try {
      return await save(knownId, body);
    } catch (error) {
      if (!knownId) lost.current = isRefusal(error) ? undefined : body;
      throw error;
    }
  };
}
