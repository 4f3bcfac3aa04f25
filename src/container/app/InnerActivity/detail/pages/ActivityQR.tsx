/*
 * Shows the code of an activity in the middle of a page; the component of the same name is
 * imported as Code to avoid a clash.
 */
import { StyleSheet, View } from 'react-native';
import type { PageProps } from '~/navigation/navigation.types';
import { ActivityQR as Code } from '../components/ActivityQR';

/** The sign-in code of an activity as a page. */
export default function ActivityQR({ params: { id = '', subject } }: PageProps<'ActivityQR'>) {
  return (
    <View style={styles.page}>
      <Code params={{ id, subject }} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
