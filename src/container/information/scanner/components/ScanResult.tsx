/*
 * Lays out a result picture, a line of text and one button, in a scroll view so that long text
 * stays within reach. It holds no state: `success` chooses nothing but the picture, so text and
 * button must be given to match it.
 */
import { Image, ScrollView, StyleSheet, Text } from 'react-native';
import { BigButton } from '~/component/buttons/BigButton';
import { themeText, themeVars } from '~/theme/theme';

interface ScanResultProps {
  success: boolean;
  text: string;
  button: string;
  /**
   * The caller decides where the button leads: `QRResult` goes back or opens the scanner again.
   */
  onPress: () => void;
}

/** What came of a scanned code, and the way on. */
export const ScanResult = ({ success, text, button, onPress }: ScanResultProps) => (
  <ScrollView style={styles.page} contentContainerStyle={styles.content}>
    <Image
      source={success ? require('~/images/common/resultSuccess.png') : require('~/images/common/resultFail.png')}
    />
    <Text style={styles.text}>{text}</Text>
    <BigButton title={button} onPress={onPress} />
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  content: { alignItems: 'center', paddingTop: 72 },
  text: {
    ...themeText.title,
    marginTop: themeVars.space_xl,
    paddingHorizontal: themeVars.space_xl,
    textAlign: 'center',
    lineHeight: 26,
  },
});
