import { StyleSheet, View } from 'react-native';
import { Touch } from '../../../../component/buttons/Touch';
import { IconFont } from '../../../../component/pictures/IconFont';
import { themeVars } from '../../../../theme/theme';

interface BarAction {
  icon: string;
  /** For those who hear the page. */
  label: string;
  onPress: () => unknown;
}

/** What can be added to a post, as a row of symbols. */
export const ActionBar = ({ actions }: { actions: BarAction[] }) => (
  <View style={styles.bar}>
    {actions.map(({ icon, label, onPress }) => (
      <Touch key={icon} style={styles.button} accessibilityLabel={label} onPress={onPress}>
        <IconFont name={icon} color={themeVars.color_text_dark_gray} />
      </Touch>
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
  button: { flex: 1, height: 48, alignItems: 'center', justifyContent: 'center' },
});
