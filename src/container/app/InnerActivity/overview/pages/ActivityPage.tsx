import { useCallback, useEffect, useState } from 'react';
import { IconButton } from '~/component/buttons/IconButton';
import { SimpleFlatList } from '~/component/lists/SimpleFlatList';
import { EmptyListView } from '~/component/status/EmptyListView';
import { LoadFailedView } from '~/component/status/LoadFailedView';
import type { ActivityRecord } from '~/container/app/InnerActivity/api';
import { activityTypes as types } from '~/container/app/InnerActivity/types';
import type { PageProps } from '~/navigation/navigation.types';
import { loadAsync, loadData } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { ActivityListItem } from '../components/ActivityListItem';

const renderItem = ({ item, index }: { item: ActivityRecord; index: number }) => (
  <ActivityListItem item={item} index={index} />
);

/** The activities of one category. */
export default function ActivityPage({ navigation, params: { type } }: PageProps<'ActivityPage'>) {
  const { records, pages = 0, current = 0 } = useStoreState(({ activityList }) => activityList);
  const mayCall = useStoreState(({ myMes }) => myMes.paths?.includes('am.activity') ?? false);
  const [loading, setLoading] = useState(true);
  const [failed, setFailed] = useState(false);
  const load = useCallback(
    async (action: string) => {
      setLoading(true);
      setFailed(false);
      await store.dispatch(loadAsync(action, { type })).catch(() => setFailed(true));
      setLoading(false);
    },
    [type],
  );
  useEffect(() => {
    void load(types.GET_ACTIVITY_LIST);
    return () => void store.dispatch(loadData(types.CHANGE_ACTIVITY_INDEX, -1));
  }, [load]);

  useEffect(() => {
    const call = () => navigation.navigate('PublishActivityPage', { type });
    const plus = <IconButton icon="plus" label="新建活动" onPress={call} />;
    navigation.setOptions({ headerRight: mayCall ? plus : undefined });
  }, [mayCall, navigation, type]);

  const more = pages > current;
  const refresh = () => void load(types.REFRESH_ACTIVITY_LIST);
  return (
    <SimpleFlatList
      data={records}
      keyExtractor={({ id }) => id}
      renderItem={renderItem}
      loading={more}
      refreshing={loading}
      onRefresh={refresh}
      onEndReachedThreshold={0.02}
      onEndReached={() => {
        if (more) void store.dispatch(loadAsync(types.GET_ACTIVITY_LIST_MORE, { type }));
      }}
      ListEmptyComponent={
        loading ? null : failed ? <LoadFailedView onErrorLoad={refresh} /> : <EmptyListView title="暂无活动" />
      }
    />
  );
}
