import { useRef } from 'react';
import { serverTime } from '../serverTime';
import { isRefusal } from './failure';

interface Saved {
  id: string;
  /** It is out: only what was written anew meanwhile is left to send. Anything else is sent once more, whole. */
  isDone?: boolean;
  /** It can't be changed any more: what was written anew goes out as another one. */
  isFixed?: boolean;
}

/** Whether a record of the server says this: some write numbers as texts, and leave out what is empty. */
export const says = (record: object, said: object): boolean =>
  Object.entries(said).every(([name, value]) => String(record[name as keyof typeof record] ?? '') === String(value));

/** Whether it was created since then, or within the same minute: the same may have been written before. */
export const cameAfter = (createdAt: unknown, sentAt: number): boolean => Number(createdAt) > sentAt - 60_000;

/** `sentAt` is by the server's clock: that of a phone may be hours off. */
type Find<Body> = (lost: Body, sentAt: number) => Promise<Saved | undefined>;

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
      const look = async () => find(before, at + (await serverTime()) - Date.now());
      const found = await look().catch((error) => {
        if (!isRefusal(error)) throw error; // who isn't let look would be stuck with what he has written
      });
      if (found?.isDone && JSON.stringify(body) === JSON.stringify(before)) return found.id;
      foundId.current = found && !found.isFixed ? found.id : '';
    }
    const knownId = id || foundId.current;
    const at = Date.now();
    try {
      return await save(knownId, body);
    } catch (error) {
      if (!knownId) lost.current = isRefusal(error) ? undefined : { body, at };
      throw error;
    }
  };
}

/** The same for what is out at once, and can't be changed afterwards. */
export function usePublishOnce<Body>(
  publish: (body: Body) => Promise<unknown>,
  find: (...lost: Parameters<Find<Body>>) => Promise<unknown>,
): (body: Body) => Promise<unknown> {
  const save = useNewOnce(
    async (_id, body: Body) => {
      await publish(body);
      return '';
    },
    async (lost, sentAt) => ((await find(lost, sentAt)) ? { id: '', isDone: true, isFixed: true } : undefined),
  );
  return (body) => save('', body);
}
