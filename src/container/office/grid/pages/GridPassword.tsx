/*
 * Shows the user's code and changes it in a popup. Saving runs in a fixed order: the server first,
 * then this page, then the stored profile, and last a reload of the profile from the server. The
 * popup closes only if that went well.
 */
import { useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { TextButton } from '~/component/buttons/TextButton';
import { PlainTextInput } from '~/component/fields/PlainTextInput';
import { Toast } from '~/component/LGWidget/Toast';
import { Popup } from '~/component/popups/Popup';
import { sent } from '~/component/sent';
import { look } from '~/container/office/look';
import { changeStoredProfile, GET_MY_MESSAGE } from '~/core/profile';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { setPassCode } from '../api';

/** The code by which households know their grid man. */
export default function GridPassword() {
  // The code set on this page. It takes precedence over the one in the profile, because the store
  // is only read here, not subscribed to.
  const [changed, setChanged] = useState<string>();
  const [typed, type] = useState('');
  const [open, setOpen] = useState(false);
  const { id, gridMan } = store.getState().myMes;
  // Empties the field as well, so the popup opens blank the next time.
  const close = () => {
    Keyboard.dismiss();
    type('');
    setOpen(false);
  };
  const save = async () => {
    const change = async () => {
      // Must come first: if it throws, neither the page nor the stored profile takes on a code
      // that the server refused.
      await setPassCode(id ?? '', typed);
      setChanged(typed);
      // The other fields of gridMan are copied along, since the new object would otherwise hold
      // nothing but the password.
      await changeStoredProfile({ gridMan: { ...gridMan, password: typed } });
      // Not awaited, so the message of success doesn't depend on this reload.
      void store.dispatch(loadAsync(GET_MY_MESSAGE));
    };
    // After a failure the popup stays open with what was typed, ready for another try.
    if (await sent('正在修改', change, '修改成功')) close();
  };
  // The popup ignores a wish to close while Toast.isWaiting() is true, so it can't vanish in the
  // middle of a save.
  return (
    <View style={styles.page}>
      <Text style={styles.title}>您当前口令码</Text>
      <Text style={styles.code}>{changed ?? gridMan?.password}</Text>
      <TextButton title="点击修改" color={look.link} onPress={() => setOpen(true)} />
      <Popup kind="box" visible={open} onClose={() => Toast.isWaiting() || close()}>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.box}>
          <Text style={styles.question}>请输入您的新口令</Text>
          <PlainTextInput
            autoFocus
            accessibilityLabel="请输入您的新口令"
            keyboardType="numeric"
            value={typed}
            onChangeText={type}
            style={styles.input}
          />
          <PrimaryButton title="确定" onPress={save} />
        </ScrollView>
      </Popup>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: themeVars.space_lg },
  title: { fontSize: themeVars.font_size_display, fontWeight: 'bold', color: themeVars.color_text_base },
  code: { fontSize: themeVars.font_size_figure, fontWeight: 'bold', color: themeVars.color_text_base },
  box: { padding: themeVars.space_xl, gap: themeVars.space_xl },
  question: { ...themeText.title, fontWeight: 'bold', textAlign: 'center' },
  input: {
    ...themeText.title,
    height: 48,
    padding: 0,
    textAlign: 'center',
    backgroundColor: themeVars.color_fill_base,
  },
});
