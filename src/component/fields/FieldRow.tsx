import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { themeVars } from '~/theme/theme';
import { TouchRow } from '../rows/TouchRow';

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
export const FieldRow = ({ label, labelStyle, onPress, style, children }: FieldRowProps) => (
  <TouchRow onPress={onPress} style={[styles.row, style]}>
    {!!label && <Text style={[styles.label, labelStyle]}>{label}</Text>}
    <View style={styles.value}>{children}</View>
  </TouchRow>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 55,
    alignItems: 'flex-start',
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
  },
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
