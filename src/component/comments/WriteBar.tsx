/*
 * Draws a bar of fixed height with a pressable box, followed by the controls that the page passes
 * in. Nothing can be typed into the box: its text is only the placeholder, cut to one line.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { themeVars } from '~/theme/theme';
import { Touch } from '../buttons/Touch';

interface WriteBarProps {
  placeholder?: string;
  /**
   * Called without the press event. If it is left out, the box can still be pressed and nothing
   * happens.
   */
  onPress?: () => void;
  /** Controls at its right. */
  children?: ReactNode;
}

/** The bar at the foot of a page whose box looks like a field and opens the comment popup. */
export const WriteBar = ({ placeholder = '写评论', onPress, children }: WriteBarProps) => (
  <View style={styles.bar}>
    <Touch quiet style={styles.box} onPress={() => onPress?.()}>
      <Text style={styles.placeholder} numberOfLines={1}>
        {placeholder}
      </Text>
    </Touch>
    {children}
  </View>
);

/**
 * The box takes the width that the controls beside it leave.
 */
const styles = StyleSheet.create({
  bar: {
    height: 49,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: themeVars.space_lg,
    borderTopWidth: 1,
    borderTopColor: '#e5e5e5',
    backgroundColor: themeVars.color_fill,
  },
  box: {
    flex: 1,
    minHeight: 33,
    justifyContent: 'center',
    paddingHorizontal: themeVars.space_lg,
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_fill_base,
  },
  placeholder: { fontSize: themeVars.font_size_base, color: themeVars.color_text_light_grey },
});
