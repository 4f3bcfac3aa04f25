/*
 * Asks for an SMS code and signs in with it. The server's answer to the request is a key, kept in
 * uuid, which has to go along with the typed code. The countdown lives in SmsCodeRow and is
 * steered from here through a ref: started after a code was sent, cleared on signing in.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { BigButton } from '~/component/buttons/BigButton';
import { useSingleRun } from '~/component/buttons/useSingleRun';
import type { CountDownHandle } from '~/component/fields/CountDownButton';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { SmsCodeRow, useDigits } from '~/component/fields/SmsCodeRow';
import { Toast } from '~/component/LGWidget/Toast';
import { sent } from '~/component/sent';
import { mineTypes } from '~/container/mine/types';
import { mobileNumber } from '~/core/mobileNumber';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { requestLoginCode } from '../api';
import { LoginPageFrame } from '../components/LoginPageFrame';

/** Signing in with a code by SMS. */
export default function PhoneCodeLoginPage() {
  // reached tells whether the wanted number of digits is there: 11 for the phone, 6 for the code.
  const phone = useDigits(11);
  const code = useDigits(6);
  const [uuid, setUuid] = useState('');
  const countDown = useRef<CountDownHandle>(null);

  const requestCode = useSingleRun(async () => {
    if (!phone.reached) return Toast.fail('请输入手机号');
    const send = async () => {
      // If this throws, neither the key nor the countdown is touched, so the user can ask again at
      // once.
      const { data } = await requestLoginCode(phone.text);
      // An empty answer keeps the earlier key, which then goes with the code; the countdown starts
      // all the same.
      if (data) setUuid(data);
      countDown.current?.startCountDown();
    };
    return (await sent('正在发送验证码...', send)) && Toast.info('发送成功');
  });

  const signIn = () => {
    // The result is not awaited: the countdown is cleared straight away, whether or not the
    // sign-in succeeds.
    void store.dispatch(loadAsync(mineTypes.GET_CODELOGIN, { code: code.text, uuid }));
    countDown.current?.clearTime();
  };

  return (
    <LoginPageFrame title="验证码登录">
      <LabeledTextInput
        placeholder="请输入手机号"
        keyboardType="numeric"
        autoComplete="tel"
        value={phone.text}
        onChangeText={(text) => phone.type(mobileNumber(text, phone.text))}
        containerStyle={styles.inline}
      />
      <SmsCodeRow code={code} onRequest={requestCode} countDown={countDown} style={styles.inline} />
      <BigButton title="登录Pavona" disabled={!code.reached} onPress={signIn} style={styles.inline} />
    </LoginPageFrame>
  );
}

/** The page has its own margins. */
const styles = StyleSheet.create({ inline: { paddingHorizontal: 0 } });
