import { useMemo } from 'react';
import type { PageProps } from '../../../../navigation/navigation.types';
import { onePost } from '../api';
import { PostList } from '../components/PostList';

/** One post and nothing else. */
export default function RedMessageDetail({ params: { id } }: PageProps<'RedMessageDetail'>) {
  const source = useMemo(() => onePost(id), [id]);
  return <PostList source={source} />;
}
