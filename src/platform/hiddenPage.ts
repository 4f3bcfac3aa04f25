import type { ViewStyle } from 'react-native';

/** For a page that waits under another one: out of sight and reach, but laid out still, so that its lists keep their place. */
export const hiddenPage: ViewStyle = { opacity: 0, pointerEvents: 'none', zIndex: -1 };
