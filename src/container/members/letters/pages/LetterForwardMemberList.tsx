/*
 * Lists the members to whom a letter can be forwarded and hands the chosen one back through
 * `onChanged`. The typed text and the letter's id together make up the query, so the list follows
 * the search.
 */
import { StyleSheet, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { RefreshList } from '~/component/lists/RefreshList';
import { SearchField } from '~/component/pickers/SearchField';
import { useListSearch } from '~/component/pickers/useListSearch';
import { Head } from '~/component/pictures/Head';
import { ListItem } from '~/component/rows/ListItem';
import type { PageProps } from '~/navigation/navigation.types';
import { useHandBack } from '~/navigation/useHandBack';
import { themeText, themeVars } from '~/theme/theme';
import { forwardCandidates, type ForwardCandidate } from '../api';

/** To whom a letter goes next. */
export default function LetterForwardMemberList({ params: { id, onChanged } }: PageProps<'LetterForwardMemberList'>) {
  // The callback runs by way of `handBack` when a row is tapped. A candidate without an id gets no
  // `onPress` at all, in keeping with LetterView, which refuses to forward to a member without
  // one.
  const handBack = useHandBack();
  const { text: searchValue, field, list } = useListSearch<ForwardCandidate>();
  return (
    <View style={styles.page}>
      <NavBar />
      <View style={styles.search}>
        <SearchField height={32} placeholder="请输入党员姓名" {...field} />
      </View>
      <RefreshList
        {...forwardCandidates({ searchValue, id })}
        {...list}
        renderItem={({ item }) => (
          <ListItem
            title={item.userName}
            titleNumberOfLines={1}
            subTitle={item.orgName}
            subTitleStyle={themeText.secondary}
            leftComponent={<Head avatar={item.avatar ?? ''} />}
            style={styles.row}
            onPress={item.id ? () => handBack(() => onChanged?.(item)) : undefined}
          />
        )}
      />
    </View>
  );
}

/**
 * `search` is taken out of the flow and laid over the top of the page, level with the navigation
 * bar, so the list below loses no height to it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  search: { position: 'absolute', top: 0, left: 44, right: themeVars.space_md },
  row: { minHeight: 70 },
});
