import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps, type TextStyle } from 'react-native';
import { themeVars } from '~/theme/theme';

// On the phone such a field grows by itself; a browser wants to be told.
const growing = { fieldSizing: 'content' } as TextStyle;

/** A field that is as high as its text, up to a limit; from there on it scrolls. */
export const GrowingTextInput = ({ style, ...props }: TextInputProps & { ref?: Ref<TextInput> }) => (
  <TextInput
    multiline
    placeholderTextColor={themeVars.color_text_light_grey}
    underlineColorAndroid="transparent"
    accessibilityLabel={props.placeholder}
    {...props}
    style={[styles.field, growing, style]}
  />
);

const styles = StyleSheet.create({
  field: {
    flex: 1,
    minHeight: 36,
    maxHeight: 120,
    paddingHorizontal: themeVars.space_lg,
    paddingVertical: themeVars.space_md,
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_fill_base,
    fontSize: themeVars.font_size_base,
    lineHeight: 20,
    color: themeVars.color_text_base,
    textAlignVertical: 'center',
  },
});
