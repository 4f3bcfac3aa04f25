/*
 * Shows a small box with a lock, a reason and a button to dismiss it. The text is also the switch:
 * the box keeps no state of its own, so `onClose` must make the owner empty `text`, or it stays
 * open. The button and the popup's own way of closing share that one callback.
 */
import { StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { IconFont } from '~/component/pictures/IconFont';
import { Popup } from '~/component/popups/Popup';
import { themeText, themeVars } from '~/theme/theme';

/** Says why a lesson is locked; hidden without a text. */
export const LockPopup = ({ text, onClose }: { text: string; onClose: () => void }) => (
  <Popup kind="box" visible={!!text} style={styles.box} onClose={onClose}>
    <View style={styles.content}>
      <Text style={styles.title}>提示</Text>
      <IconFont name="lockIcon" size={60} color={themeVars.color_brand_pale} />
      <Text style={styles.text}>{text}</Text>
      <PrimaryButton title="我知道了" style={styles.button} onPress={onClose} />
    </View>
  </Popup>
);

const styles = StyleSheet.create({
  box: { width: 300, alignSelf: 'center', borderRadius: 12 },
  content: { alignItems: 'center', padding: 20, gap: themeVars.space_xl },
  title: { ...themeText.title, fontWeight: 'bold' },
  text: { ...themeText.secondary, textAlign: 'center' },
  button: { width: '100%' },
});
