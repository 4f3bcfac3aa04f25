import { View } from 'react-native';
import { themeVars } from '~/theme/theme';

/** A gap between two sections, across the window. */
export const DrawSepLine = (height?: number, color?: string) => (
  <View style={{ width: '100%', height: height || 8, backgroundColor: color || themeVars.color_fill_base }} />
);
