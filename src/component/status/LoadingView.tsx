/*
 * Centres a large spinner, read out as 加载中, in a frame that takes the free space and is at least
 * 100 high.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { themeVars } from '~/theme/theme';

export const LoadingView = () => (
  <View style={styles.frame}>
    <ActivityIndicator
      size="large"
      color={themeVars.color_text_light_grey}
      style={styles.spinner}
      accessibilityLabel="加载中"
    />
  </View>
);

const styles = StyleSheet.create({
  frame: { flex: 1, minHeight: 100, alignItems: 'center', justifyContent: 'center' },
  spinner: { height: 80 },
});
