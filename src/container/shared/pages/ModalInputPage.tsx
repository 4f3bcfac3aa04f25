/*
 * Edits a text in local state and hands it out through `saveFunc` when the button at the right is
 * tapped. Until then the opener's text stays as it was. A leave that doesn't come from this page's
 * own key is put to `useLeaveQuestion` if the text differs from the one at the start.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import type { PageNavigation, PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';

export interface LongTextParams {
  title?: string;
  text?: string;
  /** Closes the page itself, with the handle that it gets. */
  saveFunc?: (navigation: PageNavigation, text: string) => void;
}

/** One long text on a whole page. */
export default function ModalInputPage({ navigation, params }: PageProps<'ModalInputPage'>) {
  // A missing text counts as '', so a page that was opened empty and left empty has no change to
  // ask about.
  const { title = '', text: before = '', saveFunc } = params;
  const [text, setText] = useState(before);
  // The button at the left is there to leave everything as it was.
  useLeaveQuestion(({ source }) => source !== navigation.state.key && text !== before);
  return (
    <View style={styles.page}>
      <NavBar title={title} leftTitle="取消" rightTitle="保存" rightOnPress={() => saveFunc?.(navigation, text)} />
      <ScrollView
        contentContainerStyle={styles.content}
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
      >
        <TextInput
          multiline
          style={styles.text}
          placeholder="请输入..."
          placeholderTextColor={themeVars.color_text_light_grey}
          accessibilityLabel={title || '内容'}
          underlineColorAndroid="transparent"
          value={text}
          onChangeText={setText}
        />
      </ScrollView>
    </View>
  );
}

/**
 * Content and field both grow, so the field fills the page even when the text is short;
 * `textAlignVertical` keeps the text at the top on Android.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  content: { flexGrow: 1 },
  text: { ...themeText.reading, flexGrow: 1, padding: themeVars.space_xl, textAlignVertical: 'top' },
});
