import { StyleSheet, View } from 'react-native';
import { themeVars } from '~/theme/theme';
import { PrimaryButton } from './PrimaryButton';

interface Action {
  title: string;
  hollow?: boolean;
  disabled?: boolean;
  onPress: () => unknown;
}

/** What can be done with the record of a page, at its foot. */
export const ActionBar = ({ actions }: { actions: Action[] }) => (
  <View style={styles.bar}>
    {actions.map((action) => (
      <PrimaryButton key={action.title} {...action} style={styles.button} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: themeVars.space_lg,
    padding: themeVars.space_lg,
    borderTopWidth: 1,
    borderTopColor: themeVars.color_line,
    backgroundColor: themeVars.color_fill,
  },
  button: { flex: 1 },
});
