import { useCallback, useEffect, useRef, useState } from 'react';
import type { LoadStatus } from '~/component/status/StatusView';
import { getContents, pageSize, type CmsContentItem } from './api';

interface Contents {
  rows: CmsContentItem[];
  /** How many there are on the server. */
  total: number;
  status: LoadStatus;
  refreshing: boolean;
  /** The last page asked for; after a failure the one before it. */
  page: number;
  busy: boolean;
}

const nothing: Contents = { rows: [], total: 0, status: 'init', refreshing: false, page: 1, busy: false };
const nextPage = ({ rows }: Contents) => Math.floor(rows.length / pageSize) + 1;
/** A page that brought fewer rows than it could was the last one, whatever the total says. */
const hasMore = (contents: Contents) => contents.rows.length !== contents.total && nextPage(contents) !== contents.page;

/** What a channel makes public for an area, page by page. */
export function useContents(channelId: string, gisId: string) {
  const [shown, show] = useState(nothing);
  const held = useRef(nothing);
  const run = useRef(0);
  const load = useCallback(
    async (page: number, refreshing = false) => {
      const own = ++run.current;
      const change = (changes: Partial<Contents>) => {
        held.current = { ...held.current, ...changes };
        show(held.current);
      };
      const before = held.current.page;
      change({ page, refreshing, busy: true });
      try {
        const { body, totalCount: total } = await getContents(channelId, gisId, page);
        if (own !== run.current) return;
        const rows = page === 1 ? body : [...held.current.rows, ...body];
        change({ rows, total, status: 'success', refreshing: false, busy: false });
      } catch {
        if (own === run.current) change({ page: before, status: 'fail', refreshing: false, busy: false });
      }
    },
    [channelId, gisId],
  );
  useEffect(() => void load(1), [load]);
  return {
    ...shown,
    hasMore: shown.busy || hasMore(shown),
    retry() {
      held.current = nothing;
      show(nothing);
      void load(1);
    },
    refresh: () => void load(1, true),
    loadMore() {
      if (!held.current.busy && hasMore(held.current)) void load(nextPage(held.current));
    },
  };
}
