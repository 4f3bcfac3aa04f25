/*
 * Shows the people of a discussion group as a grid of pictures with shortened names, and the topic
 * below them. The people come from `useGroupUsers`, the topic straight from the page's params, so
 * the topic stands there even while the people are loading or missing.
 */
import { StyleSheet, Text, View, type ListRenderItemInfo } from 'react-native';
import { SimpleFlatList } from '~/component/lists/SimpleFlatList';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import type { ImUser } from '~/messaging/api';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { HeadPicture } from '../components/HeadPicture';
import { useGroupUsers } from '../useGroupUsers';

/**
 * Sets both the list's columns and the width of a cell, here 100 / 5 = 20%. Seven people make a
 * row of five and a row of two whose cells stay just as wide.
 */
const columns = 5;
/**
 * Counts code points rather than UTF-16 units, so a rare character or emoji made of two units is
 * not cut in half. "ABCD" becomes "ABC...", "ABC" stays whole, and a missing name becomes empty.
 */
const shortName = (name = '') => ([...name].length > 3 ? `${[...name].slice(0, 3).join('')}...` : name);

/**
 * The label carries the full name, because the text below the picture may be cut.
 */
const renderItem = ({ item }: ListRenderItemInfo<ImUser>) => (
  <View style={styles.cell} accessible accessibilityLabel={item.userName}>
    <HeadPicture avatar={item.avatar} size={60} standard={require('~/images/mine/myHead.png')} />
    <Text style={styles.name} numberOfLines={1}>
      {shortName(item.userName)}
    </Text>
  </View>
);

/** The members of a discussion group, and what it discusses. */
export default function UserList({ params }: PageProps<'UserList'>) {
  const { users, view, refreshing, refresh } = useGroupUsers(params.grp_id);
  return (
    <SimpleFlatList
      data={users}
      renderItem={renderItem}
      keyExtractor={({ id }) => id}
      numColumns={columns}
      columnWrapperStyle={styles.line}
      refreshing={refreshing}
      onRefresh={refresh}
      ListEmptyComponent={
        <RequestStatusView {...view}>
          <Text style={styles.empty}>没有数据</Text>
        </RequestStatusView>
      }
      ListFooterComponent={
        <View style={styles.topic}>
          <Text style={styles.label}>讨论主题：</Text>
          <Text style={styles.value} numberOfLines={1}>
            {params.grp_chatTitle}
          </Text>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  line: { backgroundColor: themeVars.color_fill },
  cell: { width: `${100 / columns}%`, alignItems: 'center', paddingVertical: themeVars.space_lg },
  name: { ...themeText.body, marginTop: themeVars.space_sm },
  empty: {
    padding: 40,
    backgroundColor: themeVars.color_fill,
    fontSize: themeVars.font_size_base,
    color: themeVars.color_text_light_grey,
    textAlign: 'center',
  },
  topic: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: themeVars.space_md,
    padding: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  label: themeText.body,
  value: { ...themeText.secondary, flex: 1, textAlign: 'right' },
});
