/*
 * Shows any value as text, with or without an icon. Without an icon, a press handler or a positive
 * corner radius a bare Text carries all styles and properties; otherwise both are sorted by name
 * between an inner Text and a box around it. The box answers to presses only when a handler was
 * given.
 */
import { StyleSheet, Text, View, type ImageSourcePropType, type StyleProp, type TextProps } from 'react-native';
import type { TextStyle, ViewStyle } from 'react-native';
import { XImage } from '../pictures/XImage';
import { XView, type PressHandlers } from './XView';

export interface XTextProps extends PressHandlers, Omit<TextProps, 'onPress' | 'onLongPress' | 'style'> {
  text?: unknown;
  icon?: ImageSourcePropType;
  iconSize?: number;
  /** Between icon and text. */
  iconMargin?: number;
  iconPosition?: 'left' | 'top' | 'right' | 'bottom';
  /** The text takes all the room beside the icon. */
  textExtend?: boolean;
  raw?: boolean;
  style?: StyleProp<TextStyle>;
}

/**
 * Tested from the start of a style's name: color and fontSize go to the letters, while
 * backgroundColor and padding stay with the box.
 */
const ofText = /^(color|font|lineHeight|letterSpacing|text|includeFontPadding|writingDirection|userSelect)/;
/**
 * Prefixes again: maxFont catches maxFontSizeMultiplier, but testID doesn't match and ends up on
 * the box.
 */
const ofTextElement =
  /^(numberOfLines|ellipsizeMode|selectable|selectionColor|allowFontScaling|maxFont|minimumFont|adjustsFont|onTextLayout|text|lineBreak)/;

/** The entries that a test picks, and the others. */
function split<T extends object>(record: T, test: RegExp): [Partial<T>, Partial<T>] {
  const entries = Object.entries(record);
  // Neither pattern has the g flag, so test() keeps no position from one key to the next.
  const part = (wanted: boolean) =>
    Object.fromEntries(entries.filter(([key]) => test.test(key) === wanted)) as Partial<T>;
  return [part(true), part(false)];
}

/** A text with an icon at any of its sides, which answers to presses if it is told to. No page uses it today. */
export function XText({
  text,
  icon,
  iconSize,
  iconMargin = 2,
  iconPosition = 'left',
  textExtend = false,
  onPress,
  onLongPress,
  raw,
  style,
  ...rest
}: XTextProps) {
  // Only null and undefined become empty: 0 is shown as "0" and false as "false".
  const shown = text === undefined || text === null ? '' : String(text);
  const [textStyle, boxStyle] = split(StyleSheet.flatten(style) ?? {}, ofText);
  const [textProps, boxProps] = split({ allowFontScaling: false, ...rest }, ofTextElement);
  const pressable = !!(onPress || onLongPress);

  // A missing radius gives NaN, which is not above 0, so it asks for no box.
  if (!icon && !pressable && !(Number(boxStyle.borderRadius) > 0)) {
    return (
      <Text allowFontScaling={false} {...rest} style={style}>
        {shown}
      </Text>
    );
  }

  const parts = [
    <Text key="text" {...textProps} style={[!!icon && styles.text, textStyle, !!icon && textExtend && styles.extended]}>
      {shown}
    </Text>,
  ];
  // The gap is as wide as it is high, so the same element parts icon and text in a row and in a
  // column.
  if (icon) {
    parts.unshift(
      <XImage key="icon" icon={icon} iconSize={iconSize} raw={raw} />,
      <View key="gap" style={{ width: iconMargin, height: iconMargin }} />,
    );
  }
  const isRow = iconPosition === 'left' || iconPosition === 'right';
  // Icon, gap, text turns into text, gap, icon: the gap stays in the middle.
  if (iconPosition === 'right' || iconPosition === 'bottom') parts.reverse();
  const box = [!!icon && styles.box, !!icon && isRow && styles.row, boxStyle as ViewStyle];
  const Box = pressable ? XView : View;
  const handlers = pressable ? { onPress, onLongPress, raw } : {};
  return (
    <Box {...boxProps} {...handlers} style={box}>
      {parts}
    </Box>
  );
}

const styles = StyleSheet.create({
  box: { flexShrink: 1, alignItems: 'center' },
  text: { flexShrink: 1 },
  row: { flexDirection: 'row' },
  extended: { flex: 1 },
});
