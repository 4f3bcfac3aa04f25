import { StyleSheet } from 'react-native';
import { themeVars } from '~/theme/theme';
import { ListCell, type ListCellProps } from './ListCell';

/**
 * Without showRightArrow, since arrow sets it after the spread. A style or titleStyle from the
 * caller replaces the one here instead of adding to it.
 */
interface TitleArrowRowProps extends Omit<ListCellProps, 'showRightArrow'> {
  arrow?: boolean;
}

/** A plain menu row that leads on to another page. */
export const TitleArrowRow = ({ arrow = true, ...row }: TitleArrowRowProps) => (
  <ListCell titleStyle={styles.title} style={styles.row} {...row} showRightArrow={arrow} />
);

const styles = StyleSheet.create({
  row: { minHeight: 48, paddingVertical: themeVars.space_md },
  title: { fontWeight: 'normal' },
});
