import { StyleSheet } from 'react-native';
import { Touch } from '../buttons/Touch';
import { Failure } from './Failure';

/** A failure in place of a whole page; a tap anywhere tries again. */
export const LoadFailedView = ({ onErrorLoad }: { onErrorLoad?: () => void }) => (
  <Touch style={styles.frame} onPress={() => onErrorLoad?.()}>
    <Failure />
  </Touch>
);

const styles = StyleSheet.create({ frame: { flex: 1, minHeight: 400, alignItems: 'center' } });
