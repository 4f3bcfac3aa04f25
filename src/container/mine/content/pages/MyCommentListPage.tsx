/*
 * Feeds the pages of myComments into a refreshable list, with a text and picture of its own for
 * when there are none.
 */
import { useCallback } from 'react';
import type { ListRenderItemInfo } from 'react-native';
import { RefreshList } from '~/component/lists/RefreshList';
import { noData } from '~/component/status/noData';
import type { PageProps } from '~/navigation/navigation.types';
import { myComments, type MyCommentRecord } from '../api';
import { MyCommentListItem } from '../components/MyCommentListItem';

/** Everything that the user has commented on. */
export default function MyCommentListPage({ navigation }: PageProps<'MyCommentListPage'>) {
  // Kept the same between renders while navigation stays the same, so the list gets no new
  // function each time.
  const renderItem = useCallback(
    ({ item }: ListRenderItemInfo<MyCommentRecord>) => <MyCommentListItem comment={item} navigation={navigation} />,
    [navigation],
  );
  return (
    <RefreshList {...myComments()} renderItem={renderItem} nodataTitle="暂无评论" nodataImageSource={noData.comments} />
  );
}
