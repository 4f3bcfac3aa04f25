import { useMemo } from 'react';
import type { PageProps } from '../../../../navigation/navigation.types';
import { onePost } from '../api';
import { NewDiscussBanner } from '../components/NewDiscussBanner';
import { PostList } from '../components/PostList';

/** One post, as the lists of new comments and likes open it. */
export default function OneCircle({ params: { id } }: PageProps<'OneCircle'>) {
  const source = useMemo(() => onePost(id), [id]);
  return <PostList source={source} header={<NewDiscussBanner />} />;
}
