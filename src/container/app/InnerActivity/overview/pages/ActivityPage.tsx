import { useEffect, useRef } from 'react';
import { IconButton } from '~/component/buttons/IconButton';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import { activities, type ActivityRecord } from '~/container/app/InnerActivity/api';
import { isAfterSending } from '~/core/tapGuard';
import type { PageProps } from '~/navigation/navigation.types';
import { useStoreState } from '~/store/store';
import { ActivityListItem } from '../components/ActivityListItem';

/** By the key the list knows rows that come again with the next page, also when one of them was renewed here. */
const withKey = (row: ActivityRecord) => ({ ...row, key: row.id });

/** The activities of one category. */
export default function ActivityPage({ navigation, params: { type } }: PageProps<'ActivityPage'>) {
  const list = useRef<RefreshListHandle<ActivityRecord>>(null);
  const mayCall = useStoreState(({ myMes }) => myMes.paths?.includes('am.activity') ?? false);
  useEffect(() => {
    const call = () => isAfterSending() || navigation.navigate('PublishActivityPage', { type });
    const plus = <IconButton icon="plus" label="新建活动" onPress={call} />;
    navigation.setOptions({ headerRight: mayCall ? plus : undefined });
  }, [mayCall, navigation, type]);

  /** Whichever activity is loaded above this page, its row shows how it is now. */
  const loaded = useStoreState(({ activityDetailById }) => activityDetailById);
  const known = useRef(loaded);
  useEffect(() => {
    const before = known.current;
    known.current = loaded;
    const isNews = ({ id }: ActivityRecord) => loaded[id] !== before[id];
    const rows = list.current!.getDataSource();
    if (!rows.some(isNews)) return;
    list.current!.setDataSource(rows.map((row) => (isNews(row) ? { ...row, ...loaded[row.id] } : row)));
  }, [loaded]);

  return (
    <RefreshList
      {...activities({ category: type })}
      ref={list}
      size={10}
      dataToModel={withKey}
      nodataTitle="暂无活动"
      renderItem={({ item }) => <ActivityListItem item={item} />}
    />
  );
}
