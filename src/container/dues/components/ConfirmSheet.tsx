import { StyleSheet, Text } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { Popup } from '~/component/popups/Popup';
import { themeText, themeVars } from '~/theme/theme';

interface ConfirmSheetProps {
  visible: boolean;
  /** Also when the sheet is put aside: whether money has moved, the server must say. */
  onAnswer: () => unknown;
}

/** Asked when the user comes back from the payment app. */
export const ConfirmSheet = ({ visible, onAnswer }: ConfirmSheetProps) => (
  <Popup visible={visible} onClose={() => void onAnswer()}>
    <Text style={styles.title}>请确认支付是否完成</Text>
    <Touch style={styles.choice} onPress={onAnswer}>
      <Text style={[themeText.title, styles.paid]}>已完成支付</Text>
    </Touch>
    <Touch style={styles.choice} onPress={onAnswer}>
      <Text style={[themeText.title, styles.trouble]}>支付遇到问题</Text>
    </Touch>
  </Popup>
);

const styles = StyleSheet.create({
  title: { ...themeText.secondary, padding: themeVars.space_xl, textAlign: 'center' },
  choice: {
    minHeight: 54,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 1,
    borderTopColor: themeVars.color_line,
  },
  paid: { color: themeVars.color_brand },
  trouble: { color: themeVars.color_text_grey },
});
