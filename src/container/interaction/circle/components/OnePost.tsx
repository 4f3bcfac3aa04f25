import { useMemo, type ReactElement } from 'react';
import type { PageRequest } from '~/core/request/paged';
import { onePost, toPost, type ShareMessageRecord } from '../api';
import { askingFor } from '../usePostActions';
import { PostList } from './PostList';

/** The post as a list of its own, which tells the timelines below what it has read. */
function sourceOf(id: string) {
  const source = onePost(id);
  let show = askingFor(id);
  return {
    ...source,
    getRequestParam(page: PageRequest) {
      show = askingFor(id);
      return source.getRequestParam(page);
    },
    getStandardData(post: ShareMessageRecord) {
      show(toPost(post));
      return source.getStandardData(post);
    },
  };
}

/** A post alone, with all that can be done with it in a timeline. */
export function OnePost({ id, header }: { id: string; header?: ReactElement }) {
  const source = useMemo(() => sourceOf(id), [id]);
  return <PostList source={source} ListHeaderComponent={header} ListFooterComponent={null} />;
}
