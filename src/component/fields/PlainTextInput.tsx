import type { Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';

/** A text input without Android's line under it. */
export const PlainTextInput = (props: TextInputProps & { ref?: Ref<TextInput> }) => (
  <TextInput underlineColorAndroid="transparent" {...props} />
);
