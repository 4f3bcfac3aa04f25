import { useRef, useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { useHeaderButton } from '~/component/bars/useHeaderButton';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { Toast } from '~/component/LGWidget/Toast';
import { activityTypes } from '~/container/app/InnerActivity/types';
import { failureText } from '~/core/request/failure';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { askForLeave } from '../api';

/** Asks for leave from the open activity. */
export default function ActivityLeave() {
  const [reason, setReason] = useState('');
  const leave = useLeaveQuestion(() => !!reason.trim());
  const sending = useRef(false);
  const send = async () => {
    if (sending.current) return;
    if (!reason.trim()) return Toast.fail('请填写请假理由！', 1);
    sending.current = true;
    Toast.loading('发布中……');
    try {
      await askForLeave(store.getState().activityDetail.id ?? '', reason);
    } catch (error) {
      sending.current = false;
      return Toast.fail(failureText(error));
    }
    // The leave is asked for, whatever becomes of the reload.
    void store.dispatch(loadAsync(activityTypes.REFRESH_ACTIVITY_DETAIL));
    Toast.success('请假成功！', 1);
    leave();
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
