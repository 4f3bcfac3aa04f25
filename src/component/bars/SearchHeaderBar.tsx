/*
 * Lays out a search header in one row: a way back, the input and a finishing button. Going back is
 * done here through the page's navigation, while typing, submitting, losing focus and finishing
 * are passed to the caller. The typed text isn't kept here; the caller gets it trimmed with each
 * change.
 */
import { StyleSheet, View, type TextInputProps } from 'react-native';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeVars } from '~/theme/theme';
import { TextButton } from '../buttons/TextButton';
import { Touch } from '../buttons/Touch';
import { LabeledTextInput } from '../fields/LabeledTextInput';
import { AppText } from '../text/AppText';
import { BackButton } from './BackButton';

/**
 * `onSubmitEditing` reaches the input unchanged through the rest props. `onChangeText` is wrapped:
 * typing " ab " reports "ab", and blanks alone report an empty text.
 */
interface SearchHeaderBarProps extends Pick<TextInputProps, 'onChangeText' | 'onSubmitEditing' | 'autoFocus'> {
  placeholderTitle?: string;
  /** A text in place of the back arrow. */
  leftTitle?: string;
  /**
   * Called by the button only; the keyboard's search key goes to `onSubmitEditing`.
   */
  onFinish?: () => void;
  /** Called when the field loses the focus. */
  keyboardWillHide?: () => void;
}

/** The bar of pickers that search: back, the text, "完成". */
export function SearchHeaderBar({
  placeholderTitle = '请输入...',
  leftTitle,
  onFinish,
  keyboardWillHide,
  autoFocus = false,
  onChangeText,
  ...field
}: SearchHeaderBarProps) {
  const navigation = usePageNavigation();
  return (
    <View style={styles.bar}>
      {leftTitle ? (
        <TextButton title={leftTitle} onPress={() => navigation.goBack()} />
      ) : (
        <BackButton onPress={() => navigation.goBack()} />
      )}
      <LabeledTextInput
        {...field}
        onChangeText={(text) => onChangeText?.(text.trim())}
        placeholder={placeholderTitle}
        autoFocus={autoFocus}
        returnKeyType="search"
        onBlur={() => keyboardWillHide?.()}
        containerStyle={styles.field}
        style={styles.input}
      />
      <Touch style={styles.finish} onPress={() => onFinish?.()}>
        <AppText allowFontScaling style={styles.text}>
          完成
        </AppText>
      </Touch>
    </View>
  );
}

/**
 * The input's own minimum height and bottom border are switched off so that it fits the bar, and
 * `flex: 1` gives it the width the two sides leave.
 */
const styles = StyleSheet.create({
  bar: {
    zIndex: 111,
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: themeVars.color_brand,
  },
  field: { flex: 1, minHeight: 0, marginLeft: 12, borderBottomWidth: 0, borderRadius: themeVars.radius_xs },
  input: { height: 35 },
  finish: { height: 44, paddingLeft: 28, paddingRight: themeVars.space_xl, justifyContent: 'center' },
  text: { fontSize: themeVars.font_size_base, color: themeVars.color_fill },
});
