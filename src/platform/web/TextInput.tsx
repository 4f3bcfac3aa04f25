import type { ComponentType } from 'react';
import { StyleSheet, type TextInputProps } from 'react-native';
// @ts-expect-error react-native-web ships no types
import Original from 'react-native-web/dist/exports/TextInput/index.js';

const Field = Original as ComponentType<TextInputProps> & { State: unknown };

/** A browser lets Chinese letters sink in a field of one line, unless that line is as high as the field. */
function TextInput({ style, ...input }: TextInputProps) {
  const { height, minHeight } = StyleSheet.flatten(style) ?? {};
  const lineHeight = input.multiline ? undefined : (height ?? minHeight);
  return <Field {...input} style={typeof lineHeight === 'number' ? [style, { lineHeight }] : style} />;
}

export default Object.assign(TextInput, { State: Field.State });
