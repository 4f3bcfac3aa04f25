import type { ViewStyle } from 'react-native';

/**
 * For a page that waits under another one: out of sight and reach, but laid out still, so that its lists keep their place.
 * It stands beside the window, so that nothing on it is taken for something that lay under a finger.
 */
export const hiddenPage: ViewStyle = {
  opacity: 0,
  pointerEvents: 'none',
  zIndex: -1,
  transform: [{ translateX: '-100%' }],
};
