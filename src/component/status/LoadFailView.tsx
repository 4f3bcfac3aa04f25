import { ActivityIndicator, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { themeVars } from '~/theme/theme';
import { Touch } from '../buttons/Touch';
import { failText } from './failText';

interface LoadFailViewProps {
  isLoading?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A failure, or the spinner of the next try, in a part of a page. */
export const LoadFailView = ({ isLoading, onPress, style }: LoadFailViewProps) => (
  <View style={[styles.frame, style]}>
    {isLoading ? (
      <ActivityIndicator size="large" color={themeVars.color_text_light_grey} accessibilityLabel="加载中" />
    ) : (
      <>
        <Text style={failText.title}>加载失败</Text>
        <Touch style={styles.touch} onPress={() => onPress?.()}>
          <Text style={failText.retry}>点击重试</Text>
        </Touch>
      </>
    )}
  </View>
);

const styles = StyleSheet.create({
  frame: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  touch: { padding: 16 },
});
