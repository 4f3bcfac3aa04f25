/*
 * Puts a small label in a window of its own above the pages; a tap on it opens the diagnostics.
 * The frame spans the full width but lets touches through beside the label.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { Window, WindowLevel } from '~/component/LGWidget/Window';
import { store } from '~/store/store';
import { themeVars } from '~/theme/theme';

function open(): void {
  // Read at the moment of the tap, so token and nav are the current ones; without a token nothing
  // opens.
  const { token, nav } = store.getState();
  if (token) nav.navigate?.('AppDebugInfo');
}

const DebugEntry = () => (
  <View style={styles.frame} pointerEvents="box-none">
    <Touch onPress={open}>
      <Text style={styles.text}>点击进入调试</Text>
    </Touch>
  </View>
);

/** Leaves a way back to the diagnostics on top of every page. */
export const showDebugEntry = (): void => Window.addWindow(<DebugEntry />, WindowLevel.DEBUG);
/**
 * Removal goes by level, so it must name the one used for adding.
 */
export const hideDebugEntry = (): void => Window.removeWindow(WindowLevel.DEBUG);

const styles = StyleSheet.create({
  frame: { position: 'absolute', top: 0, left: 0, right: 0, alignItems: 'center' },
  text: {
    paddingHorizontal: themeVars.space_md,
    paddingVertical: 2,
    borderBottomLeftRadius: themeVars.radius_sm,
    borderBottomRightRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_fill,
    fontSize: themeVars.font_size_caption_sm,
    color: themeVars.color_status_green,
  },
});
