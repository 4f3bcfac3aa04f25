import { StyleSheet } from 'react-native';
import { themeVars } from '~/theme/theme';
import { IconFont } from '../pictures/IconFont';
import { Touch, type TouchProps } from './Touch';

interface IconButtonProps extends Omit<TouchProps, 'children'> {
  /** Of the icon font; all of them stand in /dev/components?section=Widgets. */
  icon: string;
  /** What it does, for those who hear the page. */
  label: string;
  size?: number;
  color?: string;
}

/** A sign that does something, in bars and beside titles. */
export const IconButton = ({
  icon,
  label,
  size = 24,
  color = themeVars.color_fill,
  style,
  ...touch
}: IconButtonProps) => (
  <Touch accessibilityLabel={label} {...touch} style={[styles.button, style]}>
    <IconFont name={icon} size={size} color={color} />
  </Touch>
);

const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
