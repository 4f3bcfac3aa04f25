/*
 * Wraps its children in a coloured box inside a touchable area. `disabled` reaches both the touch
 * and the look, while `grayClick` changes the look alone.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { themeVars } from '~/theme/theme';
import { Touch, type TouchProps } from './Touch';

interface PressableBoxProps extends Omit<TouchProps, 'style' | 'children' | 'disabled'> {
  /**
   * Applied to the box last, so it overrides the padding and colours, even the pale ones.
   */
  style?: StyleProp<ViewStyle>;
  /** For the touchable area around the box. */
  containerStyle?: StyleProp<ViewStyle>;
  size?: 'small';
  /**
   * Taken out of the touch properties and declared here because the box needs it too, to turn
   * pale.
   */
  disabled?: boolean;
  /** Looks disabled and still answers to taps. */
  grayClick?: boolean;
  children?: ReactNode;
}

/** A red box that answers to taps, whatever it holds. */
export const PressableBox = ({
  style,
  containerStyle,
  size,
  disabled = false,
  grayClick = false,
  children,
  ...touch
}: PressableBoxProps) => (
  <Touch {...touch} disabled={disabled} style={containerStyle}>
    <View style={[styles.box, size === 'small' && styles.small, (disabled || grayClick) && styles.pale, style]}>
      {children}
    </View>
  </Touch>
);

/**
 * Border and fill share a colour, so `pale` has to replace both, or a red rim would remain.
 */
const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: 10,
    borderWidth: 1,
    borderRadius: themeVars.radius_xs,
    borderColor: 'rgb(228,50,43)',
    backgroundColor: 'rgb(228,50,43)',
  },
  small: { padding: themeVars.space_xs },
  pale: { borderColor: 'rgb(228,166,165)', backgroundColor: 'rgb(228,166,165)' },
});
