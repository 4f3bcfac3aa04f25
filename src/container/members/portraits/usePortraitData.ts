import { useEffect, useState } from 'react';

/**
 * Loads what a block of a portrait shows: undefined until it has come, null when it can't be had. `atLeast` so many ms pass
 * before it shows, so that the spinner doesn't flash.
 */
export function usePortraitData<T>(read: (query: { userId?: string }) => Promise<T>, userId?: string, atLeast = 0) {
  const [data, setData] = useState<T | null>();
  useEffect(() => {
    let isCurrent = true;
    const began = Date.now();
    setData(undefined);
    const show = (value: T | null) => isCurrent && setData(() => value);
    read({ userId }).then(
      (value) => setTimeout(show, Math.max(0, atLeast - (Date.now() - began)), value),
      () => show(null),
    );
    return () => {
      isCurrent = false;
    };
  }, [read, userId, atLeast]);
  return data;
}
