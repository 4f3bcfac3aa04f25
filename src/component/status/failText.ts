import { StyleSheet } from 'react-native';

/** How a failed load and the way out of it read. */
export const failText = StyleSheet.create({
  title: { color: '#cdcdcd', fontSize: 20, textAlign: 'center' },
  retry: { color: '#E4322B', fontSize: 15, textAlign: 'center' },
});
