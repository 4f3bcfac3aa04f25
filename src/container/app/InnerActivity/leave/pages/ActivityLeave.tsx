/*
 * Takes a reason for leave and sends it from a button in the header. After the server accepts it,
 * the user's state in the store is set at once and the activity is fetched again, and then the
 * page closes.
 */
import { useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { useHeaderButton } from '~/component/bars/useHeaderButton';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { Toast } from '~/component/LGWidget/Toast';
import { sent } from '~/component/sent';
import type { PageProps } from '~/navigation/navigation.types';
import { loadData } from '~/store/actions';
import { store } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { activityTypes } from '../../types';
import { refreshActivity } from '../../useActivity';
import { askForLeave } from '../api';

/** Asks for leave from an activity. */
export default function ActivityLeave({ params: { id } }: PageProps<'ActivityLeave'>) {
  const [reason, setReason] = useState('');
  // Blank space alone doesn't count as something typed, the same test that send applies before it
  // submits.
  const leave = useLeaveQuestion(() => !!reason.trim());
  const send = async () => {
    // Stops here with a message, before any request is made. The trimmed text is only tested; the
    // reason goes out as it was typed.
    if (!reason.trim()) return Toast.fail('请填写请假理由！', 1);
    const send = async () => {
      // A rejection here skips the two steps below, so the store never shows a leave that the
      // server refused.
      await askForLeave(id, reason);
      // known, whether or not it can be read again
      void store.dispatch(loadData(activityTypes.GET_ACTIVITY_USER_SUCCESS, { status: '1', remark: reason }, { id }));
      // Not awaited, so closing the page doesn't wait for the fresh copy.
      void refreshActivity(id, true);
    };
    // Leaves only after a truthy result, so a failed attempt keeps the page and its text.
    return (await sent('发布中……', send, '请假成功！', { seconds: 1 })) && leave();
  };
  useHeaderButton('请假', send);
  return (
    <TextInput
      multiline
      autoFocus
      style={styles.input}
      maxLength={500}
      placeholder="请假理由，最多可输入500个字符"
      placeholderTextColor={themeVars.color_text_light_grey}
      accessibilityLabel="请假理由"
      underlineColorAndroid="transparent"
      value={reason}
      onChangeText={setReason}
    />
  );
}

const styles = StyleSheet.create({
  input: {
    flex: 1,
    padding: themeVars.space_xl,
    ...themeText.title,
    lineHeight: 24,
    textAlignVertical: 'top',
    backgroundColor: themeVars.color_fill,
  },
});
