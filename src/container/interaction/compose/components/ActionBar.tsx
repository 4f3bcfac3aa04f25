/*
 * Lays the given actions out as icon buttons of equal width in one bordered row; icon, label and
 * press handler go to each button just as the action holds them.
 */
import { StyleSheet, View } from 'react-native';
import { IconButton } from '~/component/buttons/IconButton';
import { themeVars } from '~/theme/theme';

interface BarAction {
  /**
   * Doubles as the React key, so it has to differ within one row.
   */
  icon: string;
  label: string;
  onPress: () => unknown;
}

/** What can be added to a post, as a row of signs. */
export const ActionBar = ({ actions }: { actions: BarAction[] }) => (
  <View style={styles.bar}>
    {actions.map((action) => (
      <IconButton key={action.icon} {...action} color={themeVars.color_text_dark_gray} style={styles.button} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    borderTopWidth: 1,
    borderBottomWidth: themeVars.space_md,
    borderColor: themeVars.color_fill_base,
  },
  button: { flex: 1, height: 48 },
});
