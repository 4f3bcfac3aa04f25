import { useRecord } from '~/component/status/useRecord';

/** What a page is about, which loads as it opens; a failure is told. Made for a `RequestStatusView`. */
export function useLoaded<T>(read: () => Promise<T>) {
  const { record: data, view } = useRecord(read);
  return { data, ...view };
}

/** One part of a page that loads by itself: undefined until it has come, and after a failure. */
export const usePart = <T>(read: () => Promise<T>): T | undefined => useLoaded(read).data;
