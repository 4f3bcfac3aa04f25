import { useState, type Ref } from 'react';
import { StyleSheet, TextInput, View, type TextInputProps } from 'react-native';
import { themeVars } from '~/theme/theme';
import { IconButton } from '../buttons/IconButton';

/** In milliseconds. */
const doubleTap = 500;

/** A single line of input over a thin rule, with a button that empties it while it is typed into. */
export function UnderlinedTextInput(props: TextInputProps & { ref?: Ref<TextInput> }) {
  const [focusedAt, setFocusedAt] = useState<number>();
  return (
    <View style={styles.line}>
      <TextInput
        placeholderTextColor={themeVars.color_text_light_grey}
        underlineColorAndroid="transparent"
        accessibilityLabel={props.placeholder}
        {...props}
        onFocus={(event) => {
          setFocusedAt(Date.now());
          props.onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocusedAt(undefined);
          props.onBlur?.(event);
        }}
        style={[styles.input, props.style]}
      />
      {focusedAt !== undefined && !!props.value && (
        <IconButton
          icon="searchClose"
          size={16}
          label="清空"
          color={themeVars.color_text_light_grey}
          style={styles.clear}
          tabIndex={-1} // the next field comes next
          onPress={() => {
            // The second half of a double tap that was meant for the field meets what the first has brought here.
            if (Math.abs(Date.now() - focusedAt) > doubleTap) props.onChangeText?.('');
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', borderBottomWidth: 1, borderBottomColor: '#EDEFF4' },
  // a browser's input would keep its own width
  input: { flex: 1, minWidth: 0, height: 44, padding: 0, fontSize: 17, color: themeVars.color_text_base },
  clear: { width: 32, alignItems: 'flex-end' },
});
