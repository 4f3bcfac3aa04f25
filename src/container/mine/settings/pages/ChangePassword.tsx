import { useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, Text, TextInput, View, type TextInputProps } from 'react-native';
import { BigButton } from '~/component/buttons/BigButton';
import { checkPassword, passwordHint } from '~/component/fields/checkPassword';
import { Toast } from '~/component/LGWidget/Toast';
import { mineTypes } from '~/container/mine/types';
import { Crypto } from '~/core/crypto';
import { failureText } from '~/core/request/failure';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import type { PasswordChange } from '../api';

const Field = ({ label, ...input }: TextInputProps & { label: string }) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}:</Text>
    <TextInput
      accessibilityLabel={label}
      placeholderTextColor={themeVars.color_text_light_grey}
      underlineColorAndroid="transparent"
      {...input}
      style={styles.input}
    />
  </View>
);

export default function ChangePassword() {
  const loginName = useStoreState((state) => state.myMes.loginName);
  const [passWord, setPassWord] = useState('');
  const [passWordNew, setPassWordNew] = useState('');
  const [passWordNewConfirm, setPassWordNewConfirm] = useState('');

  const save = async () => {
    if (!passWord) return Toast.fail('原密码不能为空');
    if (!checkPassword(passWordNew, passWordNewConfirm)) return undefined;
    Keyboard.dismiss();
    try {
      await Crypto.requirePublicKey();
      const change: PasswordChange = {
        newPassword: Crypto.getEncryptedString(passWordNewConfirm),
        oldPassword: Crypto.getEncryptedString(passWord),
      };
      return void store.dispatch(loadAsync(mineTypes.CHANGE_PASSWORD, change));
    } catch (error) {
      return Toast.fail(failureText(error));
    }
  };

  const hidden = { secureTextEntry: true, autoComplete: 'new-password' } as const;
  return (
    <ScrollView style={styles.page} keyboardShouldPersistTaps="handled">
      <Field label="用户名" editable={false} placeholder={loginName} />
      <Field
        label="原密码"
        placeholder="填写原密码"
        secureTextEntry
        autoComplete="current-password"
        value={passWord}
        onChangeText={setPassWord}
      />
      <Field {...hidden} label="新密码" placeholder="填写新密码" value={passWordNew} onChangeText={setPassWordNew} />
      <Field
        {...hidden}
        label="确认密码"
        placeholder="再次填写确认"
        value={passWordNewConfirm}
        onChangeText={setPassWordNewConfirm}
      />
      <BigButton title="保存" onPress={save} />
      <Text style={styles.hint}>{passwordHint}</Text>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: themeVars.space_xl, paddingTop: 12 },
  label: { ...themeText.reading, minWidth: 88, paddingRight: themeVars.space_md },
  input: {
    ...themeText.reading,
    flex: 1,
    minWidth: 0,
    height: 44,
    padding: 0,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_brand,
  },
  hint: { ...themeText.fact, paddingHorizontal: themeVars.space_xl, lineHeight: 18 },
});
