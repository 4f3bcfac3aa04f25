import type { Ref } from 'react';
import { StyleSheet, TextInput, View, type TextInputProps } from 'react-native';
import { themeVars } from '~/theme/theme';

/** A single line of input over a thin rule. */
export const UnderlinedTextInput = (props: TextInputProps & { ref?: Ref<TextInput> }) => (
  <View style={styles.line}>
    <TextInput
      placeholderTextColor={themeVars.color_text_light_grey}
      underlineColorAndroid="transparent"
      accessibilityLabel={props.placeholder}
      {...props}
      style={[styles.input, props.style]}
    />
  </View>
);

const styles = StyleSheet.create({
  line: { borderBottomWidth: 1, borderBottomColor: '#EDEFF4' },
  input: { width: '100%', height: 44, padding: 0, fontSize: 17, color: themeVars.color_text_base },
});
