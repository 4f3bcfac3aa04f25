import { StyleSheet } from 'react-native';

/** Colours and sizes of texts for interaction pages; those of today go by the theme. */
export const interactionTextStyles = StyleSheet.create({
  colorfff: { color: '#fff' },
  color333: { color: '#333' },
  colorE4322B: { color: '#e4322b' },
  color010101: { color: '#010101' },
  color979797: { color: '#979797' },
  color9e9e9e: { color: '#9e9e9e' },
  fontSize12: { fontSize: 12 },
  fontSize13: { fontSize: 13 },
  fontSize15: { fontSize: 15 },
  fontSize16: { fontSize: 16 },
  fontSize30: { fontSize: 30 },
  fontSize16WithBold: { fontSize: 16, color: '#000', fontWeight: 'normal' },
});
