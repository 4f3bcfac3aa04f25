import { useState, type Ref } from 'react';
import {
  Image,
  StyleSheet,
  TextInput,
  type ImageSourcePropType,
  type StyleProp,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';
import { noteTyped } from '~/core/tapGuard';
import { themeVars } from '~/theme/theme';
import { IconButton } from '../buttons/IconButton';
import { Touch } from '../buttons/Touch';
import { Toast } from '../LGWidget/Toast';
import { FieldRow, type FieldLabelProps } from './FieldRow';

interface LabeledTextInputProps extends TextInputProps, FieldLabelProps {
  containerStyle?: StyleProp<ViewStyle>;
  /** With a button that empties the field. */
  clearable?: boolean;
  /** A button at the end of the row. */
  rightIcon?: ImageSourcePropType;
  rightPress?: () => void;
  /** Receives the input, so that its owner can focus it or put the keyboard away. */
  withRef?: Ref<TextInput>;
}

/** A longer hint doesn't fit beside its label on a narrow phone with large letters, and a field cuts what doesn't fit. */
const longHint = 10;
/** A longer one doesn't fit with ordinary letters either. */
const longestHint = 15;

/** A line of input with its label. What isn't named here goes to the input itself. */
export const LabeledTextInput = ({
  label,
  labelStyle,
  containerStyle,
  style,
  clearable,
  rightIcon,
  rightPress,
  withRef,
  ...input
}: LabeledTextInputProps) => {
  /** What a record brings may be longer than what can be typed: the phone would cut it off unseen. */
  const [held] = useState(input.value?.length ?? 0);
  const longest = input.maxLength && Math.max(input.maxLength, held);
  const hint = input.value ? 0 : (input.placeholder?.length ?? 0);
  const isLong = !input.multiline && hint > longestHint;
  return (
    <FieldRow label={label} labelStyle={labelStyle} style={containerStyle}>
      <TextInput
        ref={withRef}
        accessibilityLabel={label ?? input.placeholder}
        placeholderTextColor={themeVars.color_text_light_grey}
        underlineColorAndroid="transparent"
        autoCorrect={false}
        autoCapitalize="none"
        maxFontSizeMultiplier={isLong ? 1 : hint > longHint ? 1.3 : undefined}
        {...input}
        maxLength={longest}
        onChangeText={(text) => {
          noteTyped();
          // The end of what is pasted may be cut off, out of sight. Keys that find the field full change nothing.
          if (input.multiline && text.length === longest) Toast.info(`最多${text.length}字`);
          input.onChangeText?.(text);
        }}
        style={[styles.input, input.multiline && styles.lines, isLong && styles.hint, style]}
      />
      {clearable && !!input.value && (
        <IconButton
          icon="searchClose"
          size={16}
          label="清空"
          color={themeVars.color_text_light_grey}
          onPress={() => input.onChangeText?.('')}
        />
      )}
      {!!rightIcon && (
        <Touch accessibilityLabel="更多" onPress={rightPress}>
          <Image source={rightIcon} style={styles.icon} />
        </Touch>
      )}
    </FieldRow>
  );
};

const styles = StyleSheet.create({
  // a browser's input would keep its own width
  input: { flex: 1, minWidth: 0, height: 55, padding: 0, fontSize: 16, color: themeVars.color_text_base },
  hint: { fontSize: themeVars.font_size_caption },
  lines: { paddingVertical: 16, lineHeight: 22, textAlignVertical: 'top' },
  icon: { width: 22, height: 22, marginLeft: themeVars.space_md },
});
