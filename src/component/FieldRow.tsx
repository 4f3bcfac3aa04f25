/*
 * Draws one form row by building label and value once and placing them in a plain view, or in a
 * pressable one when there is a press handler.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { themeVars } from './theme';

export interface FieldLabelProps {
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
}

interface FieldRowProps extends FieldLabelProps {
  /** Opens the choice of a field that isn't typed into. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The look that the fields of a form share: the label at the left, the value beside it, a line below. */
export function FieldRow({ label, labelStyle, onPress, style, children }: FieldRowProps) {
  // An empty label draws no text element, so the value then begins at the left padding.
  const parts = (
    <>
      {!!label && <Text style={[styles.label, labelStyle]}>{label}</Text>}
      <View style={styles.value}>{children}</View>
    </>
  );
  // Without a handler the row isn't announced as a button and has no pressed look.
  if (!onPress) return <View style={[styles.row, style]}>{parts}</View>;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, style, pressed && styles.pressed]}
    >
      {parts}
    </Pressable>
  );
}

/**
 * A label of one line gives 15 + 24 + 15 = 54, and the border makes it 55, the minimum height.
 * When the value grows taller, `flex-start` keeps the label at the top.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 55,
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingHorizontal: themeVars.space_xl,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
    backgroundColor: themeVars.color_fill,
  },
  pressed: { backgroundColor: '#ebebeb' },
  label: {
    minWidth: 120,
    maxWidth: '50%',
    paddingVertical: 15,
    lineHeight: 24,
    paddingRight: themeVars.space_md,
    fontSize: themeVars.font_size_heading,
    color: themeVars.color_text_base,
  },
  value: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center' },
});
