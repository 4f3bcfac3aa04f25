/*
 * Ranks the branches by their progress and lets the user search them by name. The search hook
 * supplies three things: the text that goes into the query, the props of the field and those of
 * the list. A tap on a branch opens one of two statistics pages, depending on the server's
 * version.
 */
import { useCallback } from 'react';
import { Image, StyleSheet, View, type ListRenderItemInfo } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { RefreshList } from '~/component/lists/RefreshList';
import { SearchField } from '~/component/pickers/SearchField';
import { useListSearch } from '~/component/pickers/useListSearch';
import { IconFont } from '~/component/pictures/IconFont';
import { ListItem } from '~/component/rows/ListItem';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { AppText } from '~/component/text/AppText';
import { ServerVersion } from '~/core/serverVersion';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { branches, type BranchProgress } from '../api';
import { percent } from '../percent';

/**
 * In the order of the places: index 0 is the winner's medal.
 */
const medals = [
  require('~/images/mine/medal1.png'),
  require('~/images/mine/medal2.png'),
  require('~/images/mine/medal3.png'),
];

/**
 * `at` counts from 0, the label and the number from 1. Index 2 still finds a medal; index 3 finds
 * none and shows "4".
 */
const Place = ({ at }: { at: number }) => (
  <View style={styles.place} accessibilityLabel={`第${at + 1}名`}>
    {medals[at] ? (
      <Image source={medals[at]} style={styles.medal} />
    ) : (
      <AppText style={styles.number}>{at + 1}</AppText>
    )}
  </View>
);

/** How far each branch is with the compulsory courses. */
export default function LearningStatisticsList({ navigation }: PageProps<'LearningStatisticsList'>) {
  // `name` is part of the query, so a new value here makes `branches` describe another request.
  const { text: name, field, list } = useListSearch<BranchProgress>();
  // The place is the row's index in the list, so the ranking relies on the server's order. The
  // version is asked on the tap, not while rendering, and both pages take the same params.
  const renderItem = useCallback(
    ({ item, index }: ListRenderItemInfo<BranchProgress>) => (
      <ListItem
        title={item.name}
        leftComponent={<Place at={index} />}
        rightTitle={percent(item.number)}
        rightTitleStyle={styles.percent}
        style={styles.row}
        onPress={() =>
          navigation.navigate(ServerVersion.compatible_2_0_0() ? 'V20LearningStatistics' : 'LearningStatistics', {
            title: item.name,
            id: item.id,
          })
        }
      />
    ),
    [navigation],
  );
  // The search field has to come after the bar: its negative top margin pulls it up over what
  // precedes it, and a later sibling is painted on top.
  return (
    <>
      <NavBar />
      <View style={styles.search}>
        <SearchField placeholder="请输入支部名称..." height={34} {...field} />
      </View>
      <SectionTitle
        title="各支部必学课完成情况"
        leftComponent={<IconFont name="clock" size={20} color={themeVars.color_brand} />}
      />
      <RefreshList {...branches({ name })} {...list} renderItem={renderItem} />
    </>
  );
}

const styles = StyleSheet.create({
  // over the bar, beside its arrow
  search: { height: 44, marginTop: -44, marginLeft: 48, marginRight: themeVars.space_md, justifyContent: 'center' },
  row: { minHeight: 59 },
  place: { width: 32, marginRight: themeVars.space_md, alignItems: 'center' },
  medal: { width: 24, height: 24 },
  number: themeText.title,
  percent: themeText.title,
});
