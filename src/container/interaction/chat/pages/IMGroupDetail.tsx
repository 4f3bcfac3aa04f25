/*
 * Lists the people of one group, a row for each. `useGroupUsers` reads them by the id in the
 * page's params, and its `view` fills the list's place while there are no rows.
 */
import { StyleSheet, type ListRenderItemInfo } from 'react-native';
import { SimpleFlatList } from '~/component/lists/SimpleFlatList';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import type { ImUser } from '~/messaging/api';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';
import { PersonCell } from '../components/PersonCell';
import { useGroupUsers } from '../useGroupUsers';

/**
 * Kept outside the component, so the list gets the same function on each render.
 */
const renderItem = ({ item }: ListRenderItemInfo<ImUser>) => <PersonCell name={item.userName} avatar={item.avatar} />;

/** Who is in a group's chat. */
export default function IMGroupDetail({ params }: PageProps<'IMGroupDetail'>) {
  // `refreshing` belongs to a pull alone; the first load shows through `view` instead.
  const { users, view, refreshing, refresh } = useGroupUsers(params.id);
  return (
    <SimpleFlatList
      data={users}
      renderItem={renderItem}
      keyExtractor={({ id }) => id}
      initialNumToRender={20}
      refreshing={refreshing}
      onRefresh={refresh}
      ListEmptyComponent={<RequestStatusView {...view} />}
      ListFooterComponent={null}
      style={styles.list}
    />
  );
}

const styles = StyleSheet.create({ list: { backgroundColor: themeVars.color_fill } });
