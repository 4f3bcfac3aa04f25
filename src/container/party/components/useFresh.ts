import { useEffect, useState } from 'react';

/** Loads as the page opens. Before that the store still holds what an earlier page has asked for: false. */
export function useFresh(id: string | undefined, load: (id?: string) => unknown): boolean {
  const [asked, setAsked] = useState(false);
  useEffect(() => {
    load(id);
    setAsked(true);
  }, [id, load]);
  return asked;
}
