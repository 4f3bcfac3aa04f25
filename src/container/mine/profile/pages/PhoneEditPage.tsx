/*
 * Binds or unbinds a phone number in one page with two views. The first shows the bound number and
 * a button that switches to the form; with `showType` "1" the form is there from the start. In the
 * form the user requests a code and types its six digits, and submitting sends them with the
 * `uuid` that came with the request. `isActiveTelephone` decides the direction for both calls and
 * for the texts.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { BigButton } from '~/component/buttons/BigButton';
import { useSingleRun } from '~/component/buttons/useSingleRun';
import type { CountDownHandle } from '~/component/fields/CountDownButton';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { SmsCodeRow, useDigits } from '~/component/fields/SmsCodeRow';
import { Toast } from '~/component/LGWidget/Toast';
import { sent } from '~/component/sent';
import { confirmPhone, requestPhoneCode } from '~/container/mine/settings/api';
import { wait } from '~/core/wait';
import type { PageProps } from '~/navigation/navigation.types';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';

export interface PhoneParams {
  title?: string;
  /** "0" shows the bound number, "1" the form. */
  showType?: '0' | '1';
  phone?: string;
  /** The number is bound: the form unbinds it. */
  isActiveTelephone?: boolean;
  /** Called once the server has bound or unbound the number, to load the profile again. */
  refreshBlock?: () => void;
}

/** Binds the user's phone number to the account or takes it away, each by a code that the number gets. */
export default function PhoneEditPage({ params }: PageProps<'PhoneEditPage'>) {
  // `String` lets a number 1 open the form just as "1" does. The param is read once, and after
  // that only `openForm` changes the view.
  const [form, setForm] = useState(String(params.showType ?? '0') === '1');
  // Held as state because the title changes when the form opens in place, with no navigation
  // involved.
  const [title, setTitle] = useState(params.title);
  // Returns `Toast.hide` as the cleanup, so a toast still showing goes away when the page does.
  useEffect(() => Toast.hide, []);
  const openForm = () => {
    setForm(true);
    setTitle('解绑手机号');
  };
  return (
    <>
      <NavBar title={title} />
      <ScrollView style={styles.page} keyboardShouldPersistTaps="handled">
        {form ? (
          <PhoneForm {...params} />
        ) : (
          <>
            <Text style={styles.bound}>已绑定手机号:{params.phone ?? ''}</Text>
            <BigButton title="解绑手机号" onPress={openForm} />
          </>
        )}
      </ScrollView>
    </>
  );
}
// The page draws its own `NavBar`, since its title changes with the view, and would show two bars
// with the navigator's header on.
PhoneEditPage.navigationOptions = { header: null };

function PhoneForm({ phone = '', isActiveTelephone = false, refreshBlock }: PhoneParams) {
  const code = useDigits(6);
  // Ties the typed code to its request. A new request replaces it, so the form sends the `uuid` of
  // the latest one.
  const [uuid, setUuid] = useState('');
  const countDown = useRef<CountDownHandle>(null);
  const navigation = usePageNavigation();

  // A second press while a request is running must not send another code.
  const requestCode = useSingleRun(() => {
    const send = async () => {
      const { data } = await requestPhoneCode(isActiveTelephone);
      // An answer without data counts as a failure. The throw comes before the next two steps, so
      // the old `uuid` stays and no countdown starts for a code that wasn't sent.
      if (!data) throw new Error('验证码发送失败，请稍后重试');
      setUuid(data.uuid);
      countDown.current?.startCountDown();
    };
    return sent('正在发送验证码...', send, '发送成功');
  });

  const submit = async () => {
    const send = () => confirmPhone(isActiveTelephone, { cellphone: phone, code: code.text, uuid });
    // After a failure the form stays as it is, with the digits in place for another try.
    if (!(await sent(undefined, send))) return;
    Toast.info(isActiveTelephone ? '解绑成功' : '绑定成功');
    // Runs before the pause, so the profile can load while the success message is read. Going back
    // at once would unmount the page and hide that message.
    refreshBlock?.();
    await wait(1000);
    navigation.goBack();
  };

  return (
    <>
      <Text style={styles.text}>
        {phone ? `当前手机号:${phone}` : '为了保证你能接收到平台发送的短信，请输入你的手机号码'}
      </Text>
      <LabeledTextInput
        placeholder="请输入手机号"
        keyboardType="numeric"
        maxLength={11}
        editable={false}
        value={phone}
      />
      <SmsCodeRow code={code} onRequest={requestCode} countDown={countDown} />
      <BigButton title={isActiveTelephone ? '解绑手机号' : '绑定手机号'} disabled={!code.reached} onPress={submit} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  bound: {
    ...themeText.title,
    marginTop: 48,
    paddingHorizontal: themeVars.space_xl,
    textAlign: 'center',
    fontWeight: 'bold',
  },
  text: { ...themeText.secondary, padding: themeVars.space_xl, lineHeight: 20 },
});
