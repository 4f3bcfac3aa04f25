import { useRecord } from '~/component/status/useRecord';

/** What a page is about, which loads as it opens; a failure is told. Made for a `RequestStatusView`. */
export function useLoaded<T>(read: () => Promise<T>) {
  const { record: data, view } = useRecord(read);
  return { data, ...view };
}
