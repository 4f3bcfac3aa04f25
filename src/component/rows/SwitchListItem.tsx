/*
 * Draws a form row with a switch at its right end. It holds no state: a flip goes out through
 * onChange, and the switch stays in its new position only if the owner passes the new value back.
 */
import { StyleSheet, Switch } from 'react-native';
import { themeVars } from '~/theme/theme';
import { ListItemRow, type ListItemRowProps } from './ListItemRow';

interface SwitchListItemProps extends Pick<ListItemRowProps, 'title' | 'splitHeight' | 'style'> {
  /**
   * Undefined counts as on, so an owner that is still loading its value shows a switch that is on.
   */
  value?: boolean;
  onChange?: (value: boolean) => void;
  switchDisabled?: boolean;
}

/** A form row with a switch; its owner keeps the value. */
export const SwitchListItem = ({
  title,
  value = true,
  onChange,
  switchDisabled = false,
  splitHeight = 1,
  style,
}: SwitchListItemProps) => (
  <ListItemRow
    title={title}
    titleStyle={styles.title}
    splitHeight={splitHeight}
    style={[styles.row, style]}
    rightComponent={
      <Switch
        value={value}
        onValueChange={onChange}
        disabled={switchDisabled}
        accessibilityLabel={title}
        trackColor={{ true: themeVars.color_brand, false: '#d5d8dd' }}
        thumbColor={themeVars.color_fill}
        {...{ activeThumbColor: themeVars.color_fill }} // the same, where it runs in a browser
      />
    }
  />
);

const styles = StyleSheet.create({
  row: { minHeight: 48, paddingVertical: themeVars.space_md },
  title: { fontWeight: 'normal' },
});
