/*
 * Draws an organisation as a row that can be opened. It holds no state: the caller passes
 * `expanded` and changes it in `onPress`.
 */
import { StyleSheet, View } from 'react-native';
import { ArrowIcon } from '~/component/rows/ArrowIcon';
import { ListCell } from '~/component/rows/ListCell';
import { themeVars } from '~/theme/theme';

interface OrganisationCellProps {
  name: string;
  /** 1 at the top, 2 below. */
  level: number;
  expanded: boolean;
  onPress: () => void;
}

/** An organisation of the address book; its arrow turns when what is below it is shown. */
export function OrganisationCell({ name, level, expanded, onPress }: OrganisationCellProps) {
  const arrow = <ArrowIcon direction={expanded ? 'down' : 'right'} />;
  // The level only moves the arrow and tints the row: at the top the arrow stands at the right,
  // below it stands before the name on a darker ground.
  const isTop = level === 1;
  return (
    <ListCell
      title={name}
      titleStyle={styles.title}
      onPress={onPress}
      style={[styles.row, !isTop && styles.below]}
      leftComponent={!isTop && <View style={styles.left}>{arrow}</View>}
      rightComponent={isTop && arrow}
    />
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 48, paddingVertical: themeVars.space_md },
  below: { backgroundColor: themeVars.color_place },
  title: { fontWeight: 'normal' },
  left: { marginRight: themeVars.space_md },
});
