/*
 * Makes the page that follows a scan: it reads the id from the scanned text, signs the current
 * user in with it, and shows a spinner, a success or a failure. The single button then leads to
 * the detail page or back to the scanner.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, Image, StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { failureText } from '~/core/request/failure';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { isRightBelow } from '../openDetails';
import type { Twin } from '../twins';

const unreadable = '扫码无效，请重新扫码';

/** What a code names, as it stands there; nothing for any other text. */
export function uuidOf(text?: string): string | undefined {
  // Missing text becomes an empty string, which does not parse and ends in the catch; the text
  // "null" does parse, and the empty object keeps the destructuring from throwing. An id of 0 is
  // kept, while an empty string, null or false counts as none.
  try {
    const { uuid } = JSON.parse(text ?? '') ?? {};
    return uuid === 0 || uuid ? uuid : undefined;
  } catch {
    return undefined;
  }
}

/** Signs the user in by the code that was scanned. */
export const scanResultPage = (twin: Twin) =>
  function ScanResult({ navigation, params: { qrData } }: PageProps<'VolunteerServiceQResult'>) {
    const uuid = uuidOf(qrData);
    const [isSigned, setIsSigned] = useState(false);
    // Empty means no failure so far. An unreadable text fails from the first render, so no spinner
    // appears and no request is sent.
    const [failure, setFailure] = useState(uuid === undefined ? unreadable : '');
    useEffect(() => {
      if (uuid === undefined) return;
      // Called without a user id, which signs in the current user and not somebody else.
      twin.signIn(uuid).then(
        () => setIsSigned(true),
        (error) => setFailure(failureText(error, '二维码不存在或已经失效')),
      );
    }, [uuid]);

    // With this page at index 3, a matching detail recorded at 2 is returned to. Otherwise the
    // detail takes this page's place, so going back from it does not lead to an old result.
    const show = () => {
      // the scanner may have been opened from anywhere
      if (isRightBelow(navigation.state.index, twin, uuid)) navigation.goBack();
      else navigation.replace(twin.detail, { id: uuid });
    };
    // While the request runs, this is the empty failure string, which is falsy and selects the
    // spinner.
    const picture = isSigned
      ? require('~/images/common/resultSuccess.png')
      : failure && require('~/images/common/resultFail.png');
    return (
      <View style={styles.page}>
        {picture ? (
          <Image source={picture} style={styles.picture} />
        ) : (
          <ActivityIndicator size="large" accessibilityLabel="正在签到" style={styles.picture} />
        )}
        <Text style={styles.text}>{isSigned ? '您已成功扫码参加活动！' : failure}</Text>
        <PrimaryButton
          title={isSigned ? twin.detailLabel : '重新扫码'}
          onPress={isSigned ? show : () => navigation.replace('QRCode')}
        />
      </View>
    );
  };

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 30, padding: themeVars.space_xl },
  picture: { width: 150, height: 150 },
  text: { ...themeText.title, textAlign: 'center' },
});
