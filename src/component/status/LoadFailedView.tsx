import { StyleSheet, Text } from 'react-native';
import { Touch } from '../buttons/Touch';
import { failText } from './failText';

/** A failure in place of a whole page; a tap anywhere tries again. */
export const LoadFailedView = ({ onErrorLoad }: { onErrorLoad?: () => void }) => (
  <Touch style={styles.frame} onPress={() => onErrorLoad?.()}>
    <Text style={failText.title}>加载失败</Text>
    <Text style={[failText.retry, styles.retry]}>点击重试</Text>
  </Touch>
);

const styles = StyleSheet.create({
  frame: { flex: 1, minHeight: 400, alignItems: 'center', justifyContent: 'center' },
  retry: { marginTop: 24 },
});
