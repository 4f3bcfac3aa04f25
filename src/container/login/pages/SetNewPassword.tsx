/*
 * Takes a new password typed twice, checks it on the phone and sends it encrypted, together with
 * the security code that came in the page's params. The two inputs stay in local state until
 * `save` reads them. `sent` wraps the request with its messages, and its result decides whether
 * the pages of this flow close or this one stays open.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { BigButton } from '~/component/buttons/BigButton';
import { useSingleRun } from '~/component/buttons/useSingleRun';
import { checkPassword, passwordHint, tellPasswordFailure } from '~/component/fields/checkPassword';
import { UnderlinedTextInput } from '~/component/fields/UnderlinedTextInput';
import { sent } from '~/component/sent';
import { Crypto } from '~/core/crypto';
import { wait } from '~/core/wait';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText } from '~/theme/theme';
import { setNewPassword } from '../api';
import { LoginPageFrame } from '../components/LoginPageFrame';

export interface NewPasswordParams {
  /** The page that the way to a new password began with; it is closed with all above it. */
  loginPageKey: string;
  securityCode: string;
}

const hidden = {
  secureTextEntry: true,
  autoComplete: 'new-password',
} as const;

/** A forgotten password, last step: the new one. */
export default function SetNewPassword({ navigation, params }: PageProps<'SetNewPassword'>) {
  const [password, setPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');

  const save = useSingleRun(async () => {
    if (!checkPassword(password, confirmation)) return;
    // The key comes first: if getting it fails, `send` ends there and no password goes out. The
    // password is trimmed before it is encrypted, so spaces around it don't become part of it.
    const send = async () => {
      await Crypto.requirePublicKey();
      await setNewPassword(params.securityCode, Crypto.getEncryptedString(password.trim()));
    };
    const options = { seconds: 1, onFailure: tellPasswordFailure };
    // After a failure the page stays open with both inputs, so the user can correct them and send
    // again with the same security code.
    if (!(await sent('正在设置新密码...', send, '设置密码成功', options))) return;
    // As long as `seconds: 1` above, so that the success message can be read before the pages
    // close.
    await wait(1000);
    navigation.closeFrom(params.loginPageKey);
  });

  return (
    <LoginPageFrame title="设置新密码">
      <UnderlinedTextInput {...hidden} placeholder="输入密码" value={password} onChangeText={setPassword} />
      <UnderlinedTextInput {...hidden} placeholder="再次输入密码" value={confirmation} onChangeText={setConfirmation} />
      <BigButton title="确定修改" disabled={!password || !confirmation} onPress={save} style={styles.button} />
      <Text style={styles.hint}>{passwordHint}</Text>
    </LoginPageFrame>
  );
}

const styles = StyleSheet.create({
  button: { paddingHorizontal: 0 },
  hint: { ...themeText.fact, lineHeight: 18 },
});
