import { StyleSheet, Text, View } from 'react-native';
import { TextButton } from '~/component/buttons/TextButton';
import { themeText, themeVars } from '~/theme/theme';

/** Above the months that are chosen from, with the way back to the form. */
export const MonthHead = ({ onDone }: { onDone: () => void }) => (
  <View style={styles.head}>
    <Text style={styles.title}>选择交费月份</Text>
    <TextButton title="完成" color={themeVars.color_brand} style={styles.done} onPress={onDone} />
  </View>
);

const styles = StyleSheet.create({
  head: { minHeight: 44, justifyContent: 'center' },
  title: { ...themeText.title, paddingHorizontal: 64, textAlign: 'center' },
  done: { position: 'absolute', right: 0 },
});
