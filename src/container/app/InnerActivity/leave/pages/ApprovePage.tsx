/*
 * Collects a text for another page and hands it over without judging or sending it. The opener
 * supplies the wording, the longest length and an onPress in the route's params; that callback
 * receives the text together with a navigation through which it closes this page. The page
 * therefore stays open until the callback decides otherwise.
 */
import { useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { SectionTitle } from '~/component/rows/SectionTitle';
import type { PageNavigation, PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';

/**
 * Everything is optional: without its own wording the page falls back to '请输入' and '确定', and
 * without maxLength the input sets no limit.
 */
export interface ApproveParams {
  title?: string;
  contentTitle?: string;
  placeHolder?: string;
  maxLength?: number;
  buttonTitle?: string;
  /** Judges and sends the text, and closes the page by the navigation that it gets. */
  onPress?: (page: PageNavigation, text: string) => unknown;
}

/** Takes an opinion or a reason for whoever opened it. */
export default function ApprovePage({ navigation, params }: PageProps<'ApprovePage'>) {
  const { contentTitle, placeHolder = '请输入', maxLength, buttonTitle = '确定', onPress } = params;
  const [text, setText] = useState('');
  // Untrimmed, unlike the test in ActivityLeave, so even a single space counts as typed text here.
  const close = useLeaveQuestion(() => !!text);
  return (
    <ScrollView keyboardShouldPersistTaps="handled" style={styles.page} contentContainerStyle={styles.whole}>
      {!!contentTitle && <SectionTitle title={contentTitle} hiddenSpace />}
      <TextInput
        multiline
        style={styles.input}
        placeholder={placeHolder}
        placeholderTextColor={themeVars.color_text_light_grey}
        accessibilityLabel={contentTitle || placeHolder}
        underlineColorAndroid="transparent"
        maxLength={maxLength}
        value={text}
        onChangeText={setText}
      />
      <View style={styles.bar}>
        <PrimaryButton
          title={buttonTitle}
          onPress={() => {
            // Puts the keyboard away before the callback starts its work.
            Keyboard.dismiss();
            // Both goBack and pop are replaced by close from useLeaveQuestion, so whichever the
            // opener calls takes the same way out. The spread must come first, or the original
            // functions would win. An empty text is passed on as it is, so refusing it is up to
            // the callback.
            return onPress?.({ ...navigation, goBack: close, pop: close }, text);
          }}
        />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  whole: { flexGrow: 1 },
  input: {
    flex: 1,
    minHeight: 120,
    padding: themeVars.space_xl,
    ...themeText.title,
    lineHeight: 24,
    textAlignVertical: 'top',
  },
  bar: {
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_md,
    borderTopWidth: 1,
    borderTopColor: themeVars.color_border,
  },
});
