/*
 * Collects a grade and a text for a task and sends them as its evaluation. The parent may add
 * fields of its own as children, pass their values in "more" and tell through "changed" that the
 * user has touched them. Submitting checks the grade, then the text, then sends, and closes the
 * form on success.
 */
import { useState, type ReactNode } from 'react';
import { Keyboard, ScrollView, StyleSheet, TextInput } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { Toast } from '~/component/LGWidget/Toast';
import { Action } from '~/component/popups/Action';
import { SelectCell } from '~/component/rows/SelectCell';
import { sent } from '~/component/sent';
import { themeText, themeVars } from '~/theme/theme';
import { evaluate, type TaskAuditBody } from '../api';
import { grades } from '../states';

interface EvaluationFormProps {
  taskId?: string;
  /** What newer servers take besides. */
  more?: Partial<TaskAuditBody>;
  /** The user has chosen something of that. */
  changed?: boolean;
  children?: ReactNode;
}

/** How a finished task was done: a grade and a text. */
export function EvaluationForm({ taskId, more, changed, children }: EvaluationFormProps) {
  // A pair from grades: first the name that is shown, second the code that is sent.
  const [grade, setGrade] = useState<(typeof grades)[number]>();
  const [text, setText] = useState('');
  // Anything chosen or typed counts as unsaved, including what the parent keeps.
  const close = useLeaveQuestion(() => !!grade || !!text || !!changed);
  const choose = () => {
    Keyboard.dismiss();
    Action.showActionSheetWithOptions({ options: grades.map(([name]) => name) }, (place) => {
      // A place outside the list is ignored, and the earlier grade stays.
      if (grades[place]) setGrade(grades[place]);
    });
  };
  const submit = async () => {
    // With both missing, only this first message appears.
    if (!grade) return Toast.fail('请选择评价');
    if (!text) return Toast.fail('请输入评价');
    // The spread of "more" stands last, so a field in it would replace one of the same name.
    const send = () => evaluate({ auditCode: grade[1], auditMark: text, taskId, ...more });
    // If sending does not succeed the form stays open with grade and text kept, ready for another
    // try.
    if (await sent('正在提交评价', send, '评价成功')) close();
    return undefined;
  };
  return (
    <ScrollView keyboardShouldPersistTaps="handled" style={styles.page} contentContainerStyle={styles.whole}>
      <SelectCell title="评价" value={grade?.[0]} onPress={choose} />
      {children}
      <TextInput
        multiline
        placeholder="请输入"
        accessibilityLabel="评价内容"
        placeholderTextColor={themeVars.color_text_light_grey}
        underlineColorAndroid="transparent"
        value={text}
        onChangeText={setText}
        style={styles.input}
      />
      <PrimaryButton style={styles.button} onPress={submit} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  whole: { flexGrow: 1 },
  input: {
    ...themeText.reading,
    flex: 1,
    minHeight: 120,
    marginTop: themeVars.space_md,
    padding: themeVars.space_xl,
    textAlignVertical: 'top',
    backgroundColor: themeVars.color_fill,
  },
  button: { margin: themeVars.space_lg },
});
