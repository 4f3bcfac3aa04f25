import type { ViewStyle } from 'react-native';

export const hiddenPage = { visibility: 'hidden', pointerEvents: 'none', zIndex: -1 } as ViewStyle;
