import { useRef } from 'react';
import { isRefusal } from './failure';

interface Saved {
  id: string;
  /** Nothing is left to send. */
  isDone?: boolean;
}

/**
 * Saves something that has no id before. When the reply to the first try got lost, it is looked for before it is sent
 * again: it would be there twice. Answers its id.
 */
export function useNewOnce<Body>(
  save: (id: string, body: Body) => Promise<string>,
  find: (lost: Body) => Promise<Saved | undefined>,
): (id: string, body: Body) => Promise<string> {
  const lost = useRef<Body>(undefined);
  return async (id, body) => {
    const known = !id && lost.current ? await find(lost.current) : undefined;
    if (known?.isDone) return known.id;
    try {
      const saved = await save(known?.id ?? id, body);
      lost.current = undefined;
      return saved;
    } catch (error) {
      if (isRefusal(error)) lost.current = undefined;
      else if (!known) lost.current = body;
      throw error;
    }
  };
}
