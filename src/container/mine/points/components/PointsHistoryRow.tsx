import { StyleSheet } from 'react-native';
import { formatTime } from '../../../../core/timeUtils';
import { ListCell } from '../../../../component/rows/ListCell';
import { themeText, themeVars } from '../../../../theme/theme';
import { formatPoints } from '../points';
import type { PointsEntry } from '../api';

export const pointsTime = (createdAt: number) => formatTime(createdAt)('YYYY/MM/DD HH:mm');

/** For what points were given or taken. */
export const PointsHistoryRow = ({ typeName, createdAt, operator, score }: PointsEntry) => (
  <ListCell
    title={typeName}
    titleStyle={styles.plain}
    subTitle={pointsTime(createdAt)}
    subTitleStyle={themeText.fact}
    rightTitle={`${operator}${formatPoints(score)}`}
    rightTitleStyle={[styles.plain, styles.points]}
  />
);

const styles = StyleSheet.create({
  plain: { fontWeight: 'normal' },
  points: { fontSize: themeVars.font_size_heading },
});
