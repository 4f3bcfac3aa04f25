/*
 * Lists branches with their points and narrows them by a name typed into a field in the bar.
 * `useListSearch` ties the two together: its text goes into the `rankedBranches` query, and its
 * other two parts are spread on the search field and on the list. A tap opens the organisation's
 * portrait with the branch id, under this page's own title or a default one. A branch without a
 * score shows 0.00分.
 */
import { StyleSheet, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { RefreshList } from '~/component/lists/RefreshList';
import { SearchField } from '~/component/pickers/SearchField';
import { useListSearch } from '~/component/pickers/useListSearch';
import { ListCell } from '~/component/rows/ListCell';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { rankedBranches, type RankedBranch } from '../api';

/** Branches with their points. */
export default function PartyList({ navigation, params }: PageProps<'partyList'>) {
  // `list` is spread after the query's props, so it wins where both set the same one.
  const { text: searchValue, field, list } = useListSearch<RankedBranch>();
  return (
    <View style={styles.page}>
      <NavBar />
      <View style={styles.search}>
        <SearchField height={32} placeholder="请输入党支部名称" {...field} />
      </View>
      <RefreshList
        {...rankedBranches({ searchValue })}
        {...list}
        renderItem={({ item: { id: orgId, orgName, totalScore } }) => (
          <ListCell
            title={orgName}
            titleStyle={styles.plain}
            titleNumberOfLines={12}
            rightTitle={`${(totalScore ?? 0).toFixed(2)}分`}
            rightTitleStyle={themeText.secondary}
            showRightArrow
            style={styles.row}
            onPress={() => navigation.navigate('OrgPortait', { title: params.title || '组织画像', orgId })}
          />
        )}
      />
    </View>
  );
}

/**
 * `search` is absolute and comes after the bar, so it lies on top of it and takes no height from
 * the list.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  search: { position: 'absolute', top: 0, left: 44, right: themeVars.space_xl },
  plain: { fontWeight: 'normal' },
  row: { minHeight: 48 },
});
