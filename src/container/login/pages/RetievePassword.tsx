/*
 * Takes a login name, has a code sent to that user's phone and opens VerificationCode with what
 * the next step needs. The page moves on after the request has succeeded; if it throws, the
 * navigation is skipped.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { BigButton } from '~/component/buttons/BigButton';
import { useSingleRun } from '~/component/buttons/useSingleRun';
import { UnderlinedTextInput } from '~/component/fields/UnderlinedTextInput';
import { Toast } from '~/component/LGWidget/Toast';
import { sent } from '~/component/sent';
import type { PageProps } from '~/navigation/navigation.types';
import { requestPasswordCode } from '../api';
import { LoginPageFrame } from '../components/LoginPageFrame';

/** A forgotten password, first step: whose it is. */
export default function RetievePassword({ navigation, params }: PageProps<'RetievePassword'>) {
  // Starts with the name already typed on the sign-in page, if there was one; later changes to the
  // params don't alter it.
  const [account, setAccount] = useState(params.account ?? '');

  const next = useSingleRun(async () => {
    // ' Anna ' becomes 'anna', and that form is both sent and passed on. The button looks at the
    // raw text, so a name of mere spaces gets this far and is refused below.
    const loginName = account.trim().toLowerCase();
    if (!loginName) return Toast.fail('请输入登录名');
    return sent('正在发送验证码...', async () => {
      const { data: phone } = await requestPasswordCode(loginName);
      // Hands over this page's own key as text, the form that closeFrom takes. A reply without a
      // number becomes an empty string.
      navigation.navigate('VerificationCode', {
        loginPageKey: navigation.state.key,
        account: loginName,
        phone: phone ?? '',
      });
    });
  });

  return (
    <LoginPageFrame title="找回密码">
      <UnderlinedTextInput
        placeholder="请输入登录名"
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="username"
        value={account}
        onChangeText={setAccount}
        onSubmitEditing={next}
      />
      <BigButton title="下一步" disabled={!account} onPress={next} style={styles.button} />
    </LoginPageFrame>
  );
}

const styles = StyleSheet.create({ button: { paddingHorizontal: 0 } });
