import type { Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { themeVars } from '~/theme/theme';

/** A text input with a light hint, and without Android's line under it. */
export const PlainTextInput = (props: TextInputProps & { ref?: Ref<TextInput> }) => (
  <TextInput underlineColorAndroid="transparent" placeholderTextColor={themeVars.color_text_light_grey} {...props} />
);
