/*
 * Lists the issues page by page, narrowed by a status chosen from an action sheet. The chosen
 * status is held in state and goes through issues() into the query of the list; a press on a row
 * opens that issue with its id and title.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import { Action } from '~/component/popups/Action';
import { ListItem } from '~/component/rows/ListItem';
import { Label } from '~/component/text/Label';
import { millToString } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { issues, type IssueRow } from '../api';
import { filters, issueState } from '../states';

/** Subjects for meetings, and how far their approval is. */
export default function ManageIssues({ navigation, params }: PageProps<'ManageIssues'>) {
  // A handle on the list, so that choosing a filter can ask it to refresh.
  const list = useRef<RefreshListHandle<IssueRow>>(null);
  const [status, setStatus] = useState('');
  // The sheet is given only the names and answers with a position, so its options must keep the
  // order of filters.
  const choose = () =>
    Action.showActionSheetWithOptions({ options: filters.map(([name]) => name) }, (place) => {
      // Position 1, for example, gives APPROVAL; a position outside filters gives the value the
      // page started with.
      setStatus(filters[place]?.[1] ?? '');
      list.current?.refresh();
    });
  // The page is registered without a header, so the bar and its title are made here. The title
  // passed on to IssuesDetail serves as that page's heading.
  return (
    <View style={styles.page}>
      <NavBar title={params.title || '议题管理'} rightTitle="筛选" rightOnPress={choose} />
      <RefreshList
        {...issues({ status })}
        ref={list}
        renewsOnReturn
        renderItem={({ item }) => (
          <ListItem
            title={item.title}
            titleNumberOfLines={5}
            centerComponent={!!item.categoryName && <Text style={styles.category}>#{item.categoryName}#</Text>}
            subTitle={millToString(item.createdAt) ?? ''}
            subTitleStyle={themeText.fact}
            rightComponent={<Label state={issueState(item.status)} />}
            onPress={() => navigation.navigate('IssuesDetail', { id: item.id, title: item.title })}
          />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  category: { ...themeText.fact, fontWeight: 'bold', color: themeVars.color_tag_waiting },
});
