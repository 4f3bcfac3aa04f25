/*
 * Lists the approved issues of one category and answers with a single record. There is no button
 * to finish: each tap settles the choice and passes it to onSelected through handBack. The issue
 * that the caller sent along is shown as ticked.
 */
import { StyleSheet, Text, View } from 'react-native';
import { RefreshList } from '~/component/lists/RefreshList';
import { CheckPicture } from '~/component/pickers/CheckPicture';
import { ListItem } from '~/component/rows/ListItem';
import { Label } from '~/component/text/Label';
import { millToString } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { useHandBack } from '~/navigation/useHandBack';
import { themeText, themeVars } from '~/theme/theme';
import { approvedIssues, type IssueRecord } from '../api';
import { issueState } from '../states';

/**
 * Handed back when the choice is taken away. It is a record and not undefined, so onSelected gets
 * the same shape in both cases.
 */
const none: IssueRecord = { id: '', title: '' };

/** One approved issue of a category; a tap on the chosen one takes it back. */
export default function SelectIssues({ params }: PageProps<'SelectIssues'>) {
  const { selectedIssues, category, onSelected } = params;
  const handBack = useHandBack();
  // Compared by id, because the listed record need not be the same object as the caller's. Without
  // an earlier choice the right side is undefined, so a tap picks the issue.
  const choose = (issue: IssueRecord) => handBack(() => onSelected?.(issue.id === selectedIssues?.id ? none : issue));
  return (
    <RefreshList
      {...approvedIssues({ category })}
      renderItem={({ item: issue }) => (
        <ListItem
          title={issue.title}
          centerComponent={!!issue.categoryName && <Text style={styles.category}>#{issue.categoryName}#</Text>}
          subTitle={millToString(issue.createdAt) ?? ''}
          subTitleStyle={themeText.fact}
          leftComponent={
            <View style={styles.mark}>
              <CheckPicture state={issue.id === selectedIssues?.id ? 'SELECTED' : 'NOT_SELECTED'} />
            </View>
          }
          rightComponent={<Label state={issueState(issue.status)} />}
          onPress={() => choose(issue)}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  category: {
    marginTop: themeVars.space_xs,
    fontSize: themeVars.font_size_base,
    fontWeight: 'bold',
    color: themeVars.color_status_yellow,
  },
  mark: { marginRight: themeVars.space_lg },
});
