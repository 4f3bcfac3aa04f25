import { useMemo, type ReactElement } from 'react';
import { onePost } from '../api';
import { PostList } from './PostList';

/** A post alone, with all that can be done with it in a timeline. */
export function OnePost({ id, header }: { id: string; header?: ReactElement }) {
  const source = useMemo(() => onePost(id), [id]);
  return <PostList source={source} ListHeaderComponent={header} ListFooterComponent={null} />;
}
