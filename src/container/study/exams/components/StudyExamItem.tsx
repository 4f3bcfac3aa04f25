/*
 * Shows one exam of the user as a row with its name, deadline, state and a short remark, and
 * decides by the exam's status where a tap leads. The row itself travels along as `fromItem`, so
 * the next page has the exam's id and name at hand before it asks the server.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { ListItem } from '~/component/rows/ListItem';
import type { State } from '~/component/status/State';
import { StatusTag } from '~/component/status/StatusTag';
import { millToString2 } from '~/core/timeUtils';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import { type StudyExamRecord } from '../api';
import { StudyExamStatus } from '../states';

/** How many take part while one still can, then one's own score. */
function remarkOf({ paperType, status, completedCount, score }: StudyExamRecord): string {
  // An empty remark makes the row leave out its text, so nobody sees "0分" for an exam without
  // points.
  if (paperType === 'NO_SCORE') return '';
  // NOT_EXAM with no count gives "0人参与"; COMPLETED with a score of 85 gives "85分". A status
  // outside this list falls to the score, MISSED included.
  const isOpen = ['NOT_STARTED', 'UNDER_WAY', 'NOT_EXAM'].includes(status);
  return isOpen ? `${completedCount || 0}人参与` : `${score || 0}分`;
}

export function StudyExamItem({ item }: { item: StudyExamRecord }) {
  const navigation = usePageNavigation();
  const { examName, status, scope, endAt } = item;
  // Typed as possibly undefined, so that a status the table doesn't have only drops the tag and
  // not the row.
  const state: State | undefined = StudyExamStatus[status];
  const remark = remarkOf(item);
  const open = () => {
    // A missed exam opens no page. Of the rest, only COMPLETED leads to the result; all others go
    // to the detail page.
    if (status === 'MISSED') return Toast.fail('未完成本次考试!');
    navigation.navigate(status === 'COMPLETED' ? 'StudyExamEnd' : 'StudyExamDetail', {
      title: examName,
      fromItem: item,
    });
  };
  return (
    <ListItem
      topLeftComponent={scope === 'ANONYMOUS' && <Text style={styles.anonymous}>[匿名]</Text>}
      title={examName}
      titleStyle={styles.name}
      titleNumberOfLines={1}
      subTitle={`截止时间：${millToString2(endAt) ?? '--'}`}
      subTitleStyle={themeText.fact}
      subTitleNumberOfLines={2}
      rightComponent={
        <View style={styles.state}>
          {state && <StatusTag state={state} />}
          {!!remark && <Text style={themeText.fact}>{remark}</Text>}
        </View>
      }
      style={styles.row}
      onPress={open}
    />
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 72 },
  name: { fontWeight: 'bold' },
  anonymous: { ...themeText.title, color: themeVars.color_brand },
  state: { minWidth: 64, alignItems: 'center', gap: themeVars.space_xs },
});
