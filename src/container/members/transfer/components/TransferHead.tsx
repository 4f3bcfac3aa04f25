/*
 * Shows the two branches of an application, the range of the move, the time of applying and the
 * state. The same component is a row to tap or the plain head of a page, depending on whether it
 * is given an onPress.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { Label } from '~/component/text/Label';
import { timeText } from '~/core/timeUtils';
import { themeText, themeVars } from '~/theme/theme';
import type { TransferApplication } from '../api';
import { rangeText, transferState } from '../states';

interface TransferHeadProps {
  transfer: TransferApplication;
  /**
   * Without it the Touch is disabled, as on UserTransferDetail.
   */
  onPress?: () => void;
}

/** From where to where, and how far it is. */
export function TransferHead({ transfer, onPress }: TransferHeadProps) {
  // A state without a text gets no Label. The `!!` below matters, because React Native wants
  // strings inside a Text and an empty one would otherwise land directly in the View.
  const state = transferState(transfer.status);
  return (
    <Touch quiet disabled={!onPress} style={styles.row} onPress={onPress}>
      <Text style={styles.title}>
        {transfer.sourceOrgName}
        <Text style={styles.range}> 转{rangeText(transfer.flowRange)} </Text>
        {transfer.targetOrgName}
      </Text>
      <View style={styles.facts}>
        <Text style={styles.time}>申请时间：{timeText(transfer.approvedAt, 'YYYY-MM-DD HH:mm:ss')}</Text>
        {!!state.text && <Label state={state} />}
      </View>
    </Touch>
  );
}

const styles = StyleSheet.create({
  row: {
    gap: themeVars.space_md,
    padding: themeVars.space_xl,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
    backgroundColor: themeVars.color_fill,
  },
  title: themeText.title,
  range: { fontSize: themeVars.font_size_base, color: themeVars.color_brand },
  facts: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_md },
  time: { ...themeText.fact, flex: 1 },
});
