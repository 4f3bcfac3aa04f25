import { StyleSheet, View } from 'react-native';
import { themeVars } from '~/theme/theme';
import { PrimaryButton } from './PrimaryButton';
import { useSingleRun } from './useSingleRun';

interface Action {
  title: string;
  hollow?: boolean;
  disabled?: boolean;
  onPress: () => unknown;
}

/** What can be done with the record of a page, at its foot. */
export function ActionBar({ actions }: { actions: Action[] }) {
  /** One for all buttons: pressed together they would write two records, or pass and reject one. */
  const run = useSingleRun((act: Action['onPress']) => act());
  return (
    <View style={styles.bar}>
      {actions.map((action) => (
        <PrimaryButton key={action.title} {...action} style={styles.button} onPress={() => run(action.onPress)} />
      ))}
    </View>
  );
}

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
