/*
 * Draws a page with one text field and two buttons, and sends what was written. The text lives in
 * local state; `send` checks its length, passes it trimmed to `onSend` within `sent`, and calls
 * `leave` only if that gives something truthy. The cancel button calls the same `leave`, which was
 * given a test for whether there is any text.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { GrowingTextInput } from '~/component/fields/GrowingTextInput';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { Toast } from '~/component/LGWidget/Toast';
import { sent } from '~/component/sent';
import { themeText, themeVars } from '~/theme/theme';

interface ReasonFormProps {
  title: string;
  /** Sends the trimmed text. The page then closes; a refusal leaves it here. */
  onSend: (reason: string) => Promise<unknown>;
  /** How it is told that the text is too long. */
  tell?: (text: string) => void;
}

const longest = 300;

/** A written reason with "确定" and "取消". */
export function ReasonForm({ title, onSend, tell = Toast.info }: ReasonFormProps) {
  // Input of nothing but blanks is stored as empty by `onChangeText`, so `!reason` is enough to
  // disable sending and to know that there is nothing to lose.
  const [reason, setReason] = useState('');
  const leave = useLeaveQuestion(() => !!reason);
  const send = async () => {
    // 300 characters pass and 301 are refused; blanks at the ends count here, as the trimming
    // comes later.
    if (reason.length > longest) return tell('不能超过300个字！');
    return (await sent('正在提交...', () => onSend(reason.trim()))) && leave();
  };
  return (
    <ScrollView style={styles.page} keyboardShouldPersistTaps="handled">
      <Text style={styles.title}>{title}</Text>
      <GrowingTextInput
        accessibilityLabel={title}
        value={reason}
        onChangeText={(text) => setReason(text.trim() ? text : '')}
        style={styles.input}
      />
      <View style={styles.buttons}>
        <PrimaryButton title="确定" disabled={!reason} style={styles.button} onPress={send} />
        <PrimaryButton hollow title="取消" style={styles.button} onPress={leave} />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  title: { ...themeText.secondary, padding: themeVars.space_xl },
  input: {
    ...themeText.reading,
    minHeight: 6 * themeText.reading.lineHeight + 2 * themeVars.space_xl,
    maxHeight: 400, // as much as may be sent
    padding: themeVars.space_xl,
    textAlignVertical: 'top',
    backgroundColor: themeVars.color_fill,
  },
  buttons: { flexDirection: 'row', gap: themeVars.space_xl, padding: themeVars.space_xl },
  button: { flex: 1 },
});
