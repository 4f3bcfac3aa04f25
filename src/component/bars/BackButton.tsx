/*
 * Draws a pressable arrow with an optional title beside it and leaves the navigating to `onPress`.
 */
import { StyleSheet, Text } from 'react-native';
import { themeVars } from '~/theme/theme';
import { Touch } from '../buttons/Touch';
import { IconFont } from '../pictures/IconFont';

interface BackButtonProps {
  /** Beside the arrow. */
  title?: string;
  /**
   * Colours the arrow and the title alike.
   */
  tintColor?: string;
  onPress: () => void;
}

/** The arrow that leads back. */
export const BackButton = ({ title, tintColor = themeVars.color_fill, onPress }: BackButtonProps) => (
  <Touch accessibilityLabel={title || '返回'} onPress={onPress} style={styles.button}>
    <IconFont name="back" color={tintColor} />
    {!!title && <Text style={[styles.title, { color: tintColor }]}>{title}</Text>}
  </Touch>
);

/**
 * `minWidth` and `height` keep the target large enough to hit when there is no title, while a
 * title can widen it.
 */
const styles = StyleSheet.create({
  button: { minWidth: 48, height: 44, marginHorizontal: 4, flexDirection: 'row', alignItems: 'center', paddingLeft: 8 },
  title: { marginLeft: themeVars.space_xs, fontSize: themeVars.font_size_heading },
});
