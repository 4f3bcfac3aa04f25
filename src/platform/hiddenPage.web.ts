/*
 * Hides a waiting page but keeps its layout, and shifts it aside by its own width.
 */
import type { ViewStyle } from 'react-native';

export const hiddenPage = {
  visibility: 'hidden',
  pointerEvents: 'none',
  zIndex: -1,
  transform: [{ translateX: '-100%' }],
} as ViewStyle;
