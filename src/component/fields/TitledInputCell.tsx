/*
 * Lays out a titled row with its value at the right, either as an input or, when not editable, as
 * plain text of up to two lines. Both forms share the same title, line and row style, so switching
 * between them keeps the look of the row. The text belongs to the owner: typing calls onChange,
 * and the input shows what comes back as value.
 */
import {
  StyleSheet,
  TextInput,
  useWindowDimensions,
  type StyleProp,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';
import { themeVars } from '~/theme/theme';
import { ListItemRow } from '../rows/ListItemRow';

/**
 * The input's own onChange, which hands over an event, is left out so that the name can stand for
 * one that receives the text.
 */
interface TitledInputCellProps extends Omit<TextInputProps, 'onChange' | 'style'> {
  title?: string;
  value?: string;
  onChange?: (text: string) => void;
  /** Height of the line under the row. */
  splitHeight?: number;
  style?: StyleProp<ViewStyle>;
}

/** A form row whose text is typed at its right end. What isn't named here goes to the input. */
export function TitledInputCell({
  title,
  value = '',
  onChange,
  placeholder = '请输入',
  editable = true,
  splitHeight = 1,
  style,
  ...input
}: TitledInputCellProps) {
  const { width } = useWindowDimensions();
  // Room for the value follows the window: at a width of 375 it is 219. An input doesn't get
  // narrower than its minWidth of 100.
  const room = width - 156;
  const row = { title, titleStyle: styles.title, splitHeight, style: [styles.row, style] };
  // Neither the placeholder nor the remaining input props are used here, so an empty value shows
  // no hint.
  if (!editable) {
    // a text can break where an input would hide its end
    return (
      <ListItemRow
        {...row}
        rightTitle={value}
        rightTitleNumberOfLines={2}
        rightTitleStyle={[styles.locked, { maxWidth: room }]}
      />
    );
  }
  // Props spread from the owner may replace the accessibility label and hint colour above them,
  // but not the value, handler or style below.
  return (
    <ListItemRow
      {...row}
      rightComponent={
        <TextInput
          accessibilityLabel={title}
          placeholderTextColor={themeVars.color_text_light_grey}
          underlineColorAndroid="transparent"
          {...input}
          placeholder={placeholder}
          value={value}
          onChangeText={onChange}
          style={[styles.input, { width: room }]}
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 64, paddingVertical: 2 },
  title: { fontWeight: 'normal' },
  input: {
    minWidth: 100,
    minHeight: 44,
    padding: 0,
    textAlign: 'right',
    fontSize: themeVars.font_size_heading,
    color: themeVars.color_text_base,
  },
  locked: {
    fontSize: themeVars.font_size_heading,
    fontWeight: 'normal',
    color: themeVars.color_text_light_grey,
  },
});
