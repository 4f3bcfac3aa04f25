import { useState, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { CountDownButton, type CountDownHandle } from '~/component/fields/CountDownButton';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { themeVars } from '~/theme/theme';

/** A field for so many digits. Once it was full it counts as filled, also while the user corrects it. */
export function useDigits(length: number) {
  const [text, setText] = useState('');
  const [reached, setReached] = useState(false);
  return {
    text,
    reached,
    type(typed: string) {
      const digits = typed.replace(/\D+/, '');
      setText(digits);
      if (digits.length === length) setReached(true);
    },
  };
}

interface SmsCodeRowProps {
  code: ReturnType<typeof useDigits>;
  /** Asks the server for a code. */
  onRequest: () => void;
  countDown: Ref<CountDownHandle>;
  style?: StyleProp<ViewStyle>;
}

/** Where the code of an SMS is asked for and typed in. */
export const SmsCodeRow = ({ code, onRequest, countDown, style }: SmsCodeRowProps) => (
  <View style={[styles.row, style]}>
    <LabeledTextInput
      placeholder="请输入验证码"
      keyboardType="numeric"
      autoComplete="one-time-code"
      maxLength={6}
      value={code.text}
      onChangeText={code.type}
      containerStyle={styles.field}
    />
    <CountDownButton
      ref={countDown}
      id="register"
      beginText="获取验证码"
      endText="发送验证码"
      count={60}
      changeWithCount={(left) => `${left}秒`}
      pressAction={onRequest}
    />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: themeVars.space_xl,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
    backgroundColor: themeVars.color_fill,
  },
  field: { flex: 1, paddingHorizontal: 0, borderBottomWidth: 0 },
});
