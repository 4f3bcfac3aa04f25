/*
 * Takes the six-character code, has the server check it for the account, and hands the security
 * code it gets in return to the page for the new password. A countdown of 60 seconds starts with
 * the page and again after each successful resend; the resend link works only once it has run out.
 */
import { useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { BigButton } from '~/component/buttons/BigButton';
import { Touch } from '~/component/buttons/Touch';
import { UnderlinedTextInput } from '~/component/fields/UnderlinedTextInput';
import { useCountDown } from '~/component/fields/useCountDown';
import { Toast } from '~/component/LGWidget/Toast';
import { sent } from '~/component/sent';
import type { PageProps } from '~/navigation/navigation.types';
import { linkColor } from '~/theme/linkColor';
import { themeText, themeVars } from '~/theme/theme';
import { checkPasswordCode, requestPasswordCode } from '../api';
import { LoginPageFrame } from '../components/LoginPageFrame';

export interface VerificationParams {
  /** The page that the way to a new password began with. */
  loginPageKey: string;
  account: string;
  /**
   * Only shown to the user; both requests go by `account`. Without it the line about where the
   * code was sent is left out.
   */
  phone?: string;
}

/** A forgotten password, second step: the code that the server sent. */
export default function VerificationCode({ navigation, params }: PageProps<'VerificationCode'>) {
  const { loginPageKey, account, phone } = params;
  const [code, setCode] = useState('');
  const { left, startCountDown } = useCountDown(60);
  // The page before has just had a code sent.
  useLayoutEffect(startCountDown, [startCountDown]);
  // `Toast.hide` is returned as the cleanup, not called here: a message still on the screen goes
  // away when the page does.
  useEffect(() => Toast.hide, []);

  // Navigation sits inside the task, so a failed check never reaches it. `loginPageKey` is passed
  // on because the last page needs it to close the whole flow.
  const next = () =>
    sent(undefined, async () => {
      // Trimmed just as in the button's condition: five digits and a space fill the field, but
      // count as five and leave the button disabled.
      const securityCode = await checkPasswordCode(account, code.trim());
      navigation.navigate('SetNewPassword', { loginPageKey, securityCode });
    });

  const resend = async () => {
    // After a failure the countdown stays at zero, so the user can ask again at once.
    if (await sent('正在发送验证码...', () => requestPasswordCode(account), '发送成功')) startCountDown();
  };

  return (
    <LoginPageFrame title="验证码验证">
      {!!phone && <Text style={styles.sent}>验证码已发送至：{phone}</Text>}
      <UnderlinedTextInput
        placeholder="请输入验证码"
        autoComplete="one-time-code"
        autoCapitalize="none"
        autoCorrect={false}
        maxLength={6}
        value={code}
        onChangeText={setCode}
      />
      <BigButton title="下一步" disabled={code.trim().length !== 6} onPress={next} style={styles.button} />
      <Touch disabled={left > 0} onPress={resend} style={styles.resend}>
        <Text style={left > 0 ? styles.waiting : styles.link}>
          {left > 0 ? `${left}秒后可重新获取` : '重新发送短信验证码'}
        </Text>
      </Touch>
    </LoginPageFrame>
  );
}

const styles = StyleSheet.create({
  sent: { ...themeText.secondary, marginBottom: themeVars.space_lg },
  button: { paddingHorizontal: 0 },
  resend: { alignSelf: 'center' },
  waiting: { color: themeVars.color_text_light_grey, fontSize: themeVars.font_size_base },
  link: { color: linkColor, fontSize: themeVars.font_size_base },
});
