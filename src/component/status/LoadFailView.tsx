/*
 * Swaps a large spinner and a failure in one centred frame, by `isLoading` alone; nothing here
 * keeps state, so the owner of the load has to set it before and after each try.
 */
import { ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { themeVars } from '~/theme/theme';
import { Failure } from './Failure';

interface LoadFailViewProps {
  isLoading?: boolean;
  /**
   * Called only if given: without it a retry has no effect.
   */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A failure, or the spinner of the next try, in a part of a page. */
export const LoadFailView = ({ isLoading, onPress, style }: LoadFailViewProps) => (
  <View style={[styles.frame, style]}>
    {isLoading ? (
      <ActivityIndicator size="large" color={themeVars.color_text_light_grey} accessibilityLabel="加载中" />
    ) : (
      <Failure isPart onRetry={() => onPress?.()} />
    )}
  </View>
);

const styles = StyleSheet.create({
  frame: { flex: 1, paddingVertical: themeVars.space_md, alignItems: 'center', justifyContent: 'center' },
});
