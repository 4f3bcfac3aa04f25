import { StyleSheet } from 'react-native';
import { themeVars } from '~/theme/theme';
import { ListItemRow, type ListItemRowProps } from './ListItemRow';

interface SelectCellProps extends ListItemRowProps {
  /** A single space shows nothing. */
  value?: string;
  /** Stands for an empty value. */
  placeholder?: string;
}

/** A form row whose value is chosen on another page or sheet. */
export const SelectCell = ({
  value = '',
  placeholder = '请选择',
  titleStyle,
  rightTitleStyle,
  ...row
}: SelectCellProps) => (
  <ListItemRow
    rightTitle={value || placeholder}
    rightTitleNumberOfLines={2}
    showRightArrow
    splitHeight={1}
    style={styles.row}
    {...row}
    titleStyle={titleStyle ?? styles.title}
    rightTitleStyle={rightTitleStyle ?? [styles.value, !value && styles.empty]}
  />
);

const styles = StyleSheet.create({
  row: { minHeight: 48, paddingVertical: themeVars.space_md },
  title: { fontWeight: 'normal' },
  value: { fontSize: themeVars.font_size_heading, fontWeight: 'normal' },
  empty: { color: themeVars.color_text_light_grey },
});
