import { StyleSheet } from 'react-native';
import { NoContentView, type NoContentViewProps } from './NoContentView';

/** Fills a list that has no rows. */
export const EmptyListView = ({ style, ...content }: NoContentViewProps) => (
  <NoContentView {...content} style={[styles.full, style]} />
);

const styles = StyleSheet.create({ full: { width: '100%', flexGrow: 1 } });
