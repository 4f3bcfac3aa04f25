import { useEffect } from 'react';
import { usePageNavigation } from '~/navigation/PageContext';
import type { Twin } from './twins';

/** Where in the stack the details lie that are open now. */
const places = new Map<string, number>();
const keyOf = ({ typeID }: Twin, id: unknown) => `${typeID} ${String(id)}`;

/** Lets the result of a scan find the way back to this page. */
export function useAsDetail(twin: Twin, id: unknown): void {
  const { index } = usePageNavigation().state;
  const key = keyOf(twin, id);
  useEffect(() => {
    places.set(key, index);
    return () => void places.delete(key);
  }, [key, index]);
}

/** Whether the page right below the one with this place is the detail of just that. */
export const isRightBelow = (index: number, twin: Twin, id: unknown): boolean =>
  places.get(keyOf(twin, id)) === index - 1;
