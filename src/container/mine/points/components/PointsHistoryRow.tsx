/*
 * Draws one entry of the points history as a list cell, with the signed amount on the right, and
 * gives out the time format it uses.
 */
import { StyleSheet } from 'react-native';
import { ListCell } from '~/component/rows/ListCell';
import { timeText } from '~/core/timeUtils';
import { themeText, themeVars } from '~/theme/theme';
import type { PointsEntry } from '../api';
import { formatChange } from '../points';

/**
 * Exported so that rows drawn elsewhere write their times in the same form.
 */
export const pointsTime = (createdAt?: number) => timeText(createdAt, 'YYYY/MM/DD HH:mm');

/** For what points were given or taken. */
export const PointsHistoryRow = ({ typeName, createdAt, ...change }: PointsEntry) => (
  <ListCell
    title={typeName}
    titleStyle={styles.plain}
    subTitle={pointsTime(createdAt)}
    subTitleStyle={themeText.fact}
    rightTitle={formatChange(change)}
    rightTitleStyle={[styles.plain, styles.points]}
  />
);

const styles = StyleSheet.create({
  plain: { fontWeight: 'normal' },
  points: { fontSize: themeVars.font_size_heading },
});
