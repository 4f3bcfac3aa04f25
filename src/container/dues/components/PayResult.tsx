/*
 * Shows how a payment ended: a picture, a title, the sum if there is one, and a button whose press
 * is left to the caller. The status alone picks picture and title; nothing is asked or kept here.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { themeText, themeVars } from '~/theme/theme';
import type { PayStatus } from '../usePayment';

interface PayResultProps {
  /** Yuan; empty shows no sum. */
  money?: string;
  /**
   * Left out, it counts as 'wait', so an unknown outcome is never shown as success or failure.
   */
  status?: PayStatus;
  onPress: () => void;
}

/**
 * Needs an entry for each status that can be passed, since the lookup below has no fallback.
 */
const looks = {
  success: { title: '支付成功', picture: require('~/images/common/resultSuccess.png') },
  fail: { title: '支付失败', picture: require('~/images/common/resultFail.png') },
  wait: { title: '正在处理', picture: require('~/images/dues/waiting.png') },
};

/** What has become of a payment, in place of the form. */
export function PayResult({ money, status = 'wait', onPress }: PayResultProps) {
  const { title, picture } = looks[status];
  // The bands share the height equally and stay even when empty, so the picture and title stand at
  // the same place with or without a sum. A sum of "0.00" is shown, as only an empty text counts
  // as none.
  return (
    <View style={styles.page}>
      <View style={styles.band}>
        <Image source={picture} style={styles.picture} />
        <Text style={styles.title}>{title}</Text>
        {status === 'wait' && <Text style={themeText.secondary}>请稍后在交费记录中查询</Text>}
      </View>
      <View style={styles.band}>{!!money && <Text style={styles.money}>¥{money}</Text>}</View>
      <View style={styles.band} />
      <PrimaryButton style={styles.button} onPress={onPress} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  band: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: themeVars.space_md },
  picture: { width: 70, height: 70 },
  title: { ...themeText.title, fontWeight: 'bold' },
  money: { fontSize: themeVars.font_size_total, color: themeVars.color_text_base },
  button: { margin: themeVars.space_xl },
});
