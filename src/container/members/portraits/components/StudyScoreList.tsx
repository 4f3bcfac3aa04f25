/*
 * Shows courses with the score reached in each, to two decimals; a missing or non-numeric score
 * reads 0.00分.
 */
import { View } from 'react-native';
import { ListItem } from '~/component/rows/ListItem';
import { NoDataView } from '~/component/status/NoDataView';
import { rowsOf } from '~/core/request/getList';
import { themeText } from '~/theme/theme';
import type { StudyScores } from '../api';

/** What was reached in courses. */
export function StudyScoreList({ records }: StudyScores) {
  // Without records nothing is drawn, not even the no-data view, which is kept for a list that
  // came back empty.
  if (!records) return null;
  if (!records.length) return <NoDataView />;
  return (
    <View>
      {rowsOf(records).map(({ name, courseScore }, place) => (
        <ListItem
          key={place}
          title={name}
          titleNumberOfLines={1}
          rightTitle={`${(Number(courseScore) || 0).toFixed(2)}分`}
          rightTitleStyle={themeText.secondary}
        />
      ))}
    </View>
  );
}
