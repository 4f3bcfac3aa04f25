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

/** Whether it was created when the reply got lost: the same may have been written long before. */
export const cameAt = (createdAt: unknown, lostAt: number): boolean =>
  Math.abs(Number(createdAt) - lostAt) < 10 * 60_000;

type Find<Body> = (lost: Body, lostAt: number) => Promise<Saved | undefined>;

/**
 * Saves something that has no id before. When the reply to the first try got lost, it is looked for before it is sent
 * again: it would be there twice. Answers its id.
 */
export function useNewOnce<Body>(
  save: (id: string, body: Body) => Promise<string>,
  find: Find<Body>,
): (id: string, body: Body) => Promise<string> {
  const lost = useRef<{ body: Body; at: number }>(undefined);
  /** The id of what was found: it keeps it, whatever becomes of what it says. */
  const foundId = useRef('');
  return async (id, body) => {
    if (!id && !foundId.current && lost.current) {
      const { body: before, at } = lost.current;
      const found = await find(before, at);
      if (found?.isDone && JSON.stringify(body) === JSON.stringify(before)) return found.id;
      foundId.current = found?.id ?? '';
    }
    const knownId = id || foundId.current;
    try {
      return await save(knownId, body);
    } catch (error) {
      if (!knownId) lost.current = isRefusal(error) ? undefined : { body, at: Date.now() };
      throw error;
    }
  };
}

/** The same for what is out at once, and can't be changed afterwards. */
export function usePublishOnce<Body>(
  publish: (body: Body) => Promise<unknown>,
  find: Find<Body>,
): (body: Body) => Promise<unknown> {
  const save = useNewOnce(async (_id, body: Body) => {
    await publish(body);
    return '';
  }, find);
  return (body) => save('', body);
}
