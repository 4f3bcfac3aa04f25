/*
 * Holds the form for a new problem: a name, a type and a description. Each edit passes through one
 * wrapper that also notes that something was changed, which the question on leaving reads.
 * Submitting checks the fields from top to bottom, sends them, and leaves the page if that
 * succeeded. While the description is being typed, the upper fields make room for it.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { SelectField } from '~/component/fields/SelectField';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { Toast } from '~/component/LGWidget/Toast';
import { sent } from '~/component/sent';
import { themeText, themeVars } from '~/theme/theme';
import { reportProblem, type ProblemType } from '../api';
import { problemTypes } from '../problemTypes';

const options = problemTypes.map(({ type, name }) => ({ label: name, value: type }));

/**
 * Follows the keyboard through its events, starting from false, and removes both listeners when
 * the page goes.
 */
function useKeyboardUp(): boolean {
  const [up, setUp] = useState(false);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => setUp(true)),
      Keyboard.addListener('keyboardDidHide', () => setUp(false)),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, []);
  return up;
}

/** Reports a problem. */
export default function FeedBackAddPage() {
  const [problemName, setName] = useState('');
  const [problemContent, setContent] = useState('');
  const [problemType, setType] = useState<ProblemType>();
  const [submitting, setSubmitting] = useState(false);
  // Stays true once set, so text that was typed and then erased still counts as a change. A ref
  // suffices because nothing drawn depends on it.
  const changed = useRef(false);
  const [writing, setWriting] = useState(false);
  const keyboardUp = useKeyboardUp();
  const leave = useLeaveQuestion(() => changed.current);

  // Wraps a state setter so that no field can be edited without the change being noted. The type
  // parameter lets one wrapper serve the texts and the problem type.
  const change =
    <T,>(set: (value: T) => void) =>
    (value: T) => {
      changed.current = true;
      set(value);
    };

  const submit = async () => {
    Keyboard.dismiss(); // what is missing may stand in a hidden row
    // Trimming serves the check alone: a name of two spaces is refused, but " a " is sent with its
    // spaces.
    if (!problemName.trim()) return Toast.fail('名称不能为空');
    if (!problemType) return Toast.fail('类型不能为空');
    if (!problemContent.trim()) return Toast.fail('问题描述不能为空');
    const send = () => {
      setSubmitting(true);
      return reportProblem({ problemContent, problemName, problemType });
    };
    // After success the button stays disabled while the page is left, so a second tap can't report
    // the problem twice. After a failure it is enabled again for another try.
    if (await sent(undefined, send, '提交成功', { isNew: true })) return leave();
    return setSubmitting(false);
  };

  // The upper fields are hidden by style and not removed, since SelectField gets no value from
  // here and would lose a choice it holds itself if it were unmounted. They vanish only while the
  // keyboard is up and the description has the focus. Handled taps reach the button at once,
  // without a first tap spent on closing the keyboard.
  return (
    <ScrollView keyboardShouldPersistTaps="handled" style={styles.page} contentContainerStyle={styles.whole}>
      <View style={keyboardUp && writing && styles.hidden}>
        <LabeledTextInput label="问题名称" placeholder="请输入" value={problemName} onChangeText={change(setName)} />
        <SelectField
          label="问题类型"
          placeholder="请选择"
          isShowSelectIcon
          options={options}
          onChange={({ value }) => change(setType)(value)}
        />
      </View>
      <Text style={styles.heading}>问题描述</Text>
      <TextInput
        multiline
        style={styles.content}
        placeholder="请输入"
        placeholderTextColor={themeVars.color_text_light_grey}
        accessibilityLabel="问题描述"
        underlineColorAndroid="transparent"
        value={problemContent}
        onChangeText={change(setContent)}
        onFocus={() => setWriting(true)}
        onBlur={() => setWriting(false)}
      />
      <View style={styles.bar}>
        <PrimaryButton title={submitting ? '正在提交...' : '提交'} disabled={submitting} onPress={submit} />
      </View>
    </ScrollView>
  );
}

/**
 * The growing content container gives the description a height to fill through flex, and minHeight
 * keeps it usable when little is left.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  whole: { flexGrow: 1 },
  hidden: { display: 'none' },
  heading: { ...themeText.title, paddingHorizontal: themeVars.space_xl, paddingTop: themeVars.space_xl },
  content: { ...themeText.reading, flex: 1, minHeight: 120, padding: themeVars.space_xl, textAlignVertical: 'top' },
  bar: {
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_md,
    borderTopWidth: 1,
    borderTopColor: themeVars.color_border,
  },
});
