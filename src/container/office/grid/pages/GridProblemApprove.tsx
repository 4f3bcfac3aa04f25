/*
 * Collects a text and the choice to report, and leaves judging and sending to the onPress that the
 * opening page passed in. That callback gets a navigation whose goBack is replaced by the close of
 * useLeaveQuestion, so the caller decides when the page goes. The switch for reporting can be
 * turned on only if the parameters name a receiver with an id.
 */
import { useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { ActionBar } from '~/component/buttons/ActionBar';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { Toast } from '~/component/LGWidget/Toast';
import { ListItemRow } from '~/component/rows/ListItemRow';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { SwitchListItem } from '~/component/rows/SwitchListItem';
import type { PageNavigation, PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';

export interface HandlingParams {
  title?: string;
  buttonTitle?: string;
  /**
   * Without it the page starts with the text field, with no heading above.
   */
  contentTitle?: string;
  placeHolder?: string;
  /** To whom the problem can be reported. */
  parentGridMan?: { id?: string; userName?: string };
  /** Judges and sends, and closes the page by the navigation that it gets. */
  onPress?: (page: PageNavigation, text: string, report: boolean) => unknown;
}

/** What was done about a problem, or to whom it goes on. */
export default function GridProblemApprove({ navigation, params }: PageProps<'GridProblemApprove'>) {
  const { buttonTitle = '确定', contentTitle, placeHolder = '请输入', parentGridMan, onPress } = params;
  const [text, setText] = useState('');
  const [report, setReport] = useState(false);
  // There is something to lose as soon as the field isn't empty; the switch alone doesn't count.
  const close = useLeaveQuestion(() => !!text);
  // Without a receiver's id the switch stays off and a hint says why. So report is true only where
  // parentGridMan has an id, which the caller can build on.
  const turn = (on: boolean) => (parentGridMan?.id ? setReport(on) : Toast.info('上级网格员不可用或不存在'));
  return (
    <ScrollView keyboardShouldPersistTaps="handled" style={styles.page} contentContainerStyle={styles.whole}>
      {!!contentTitle && <SectionTitle title={contentTitle} hiddenSpace />}
      <TextInput
        multiline
        placeholder={placeHolder}
        accessibilityLabel={placeHolder}
        placeholderTextColor={themeVars.color_text_light_grey}
        underlineColorAndroid="transparent"
        value={text}
        onChangeText={setText}
        style={styles.input}
      />
      <View style={styles.place}>
        <SwitchListItem title="是否上报" value={report} onChange={turn} />
        {report && <ListItemRow title="上报给" titleStyle={themeText.title} rightTitle={parentGridMan?.userName} />}
      </View>
      <ActionBar
        actions={[
          {
            title: buttonTitle,
            onPress() {
              // Put away first, so the keyboard doesn't cover the messages that sending may show.
              Keyboard.dismiss();
              // The caller's page.goBack() thus runs close instead of the plain way back. The
              // result is returned, so that a promise from the caller reaches the ActionBar.
              return onPress?.({ ...navigation, goBack: close }, text, report);
            },
          },
        ]}
      />
    </ScrollView>
  );
}

/**
 * flexGrow makes the content at least as high as the page, and the input's flex then takes what
 * the rest leaves free, but never less than 120.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  whole: { flexGrow: 1 },
  input: { ...themeText.title, flex: 1, minHeight: 120, padding: themeVars.space_xl, textAlignVertical: 'top' },
  place: { minHeight: 120, backgroundColor: themeVars.color_fill_base },
});
