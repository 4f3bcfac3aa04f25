/*
 * Turns the bank's record of a payer into two blocks of rows, and into nothing when it has no
 * identity number, so it can be drawn before the data is there. Zero and missing look alike for
 * the monthly dues ("无") and for the last amount ("0").
 */
import { StyleSheet, Text, View } from 'react-native';
import { ListItemRow } from '~/component/rows/ListItemRow';
import { themeText, themeVars } from '~/theme/theme';
import type { BankDuesOverview } from '../api';

/**
 * Falls back with ?? and not with ||, so a count of 0 is shown as "0" while a missing one leaves
 * the right side empty.
 */
const row = (title: string, value?: string | number) => (
  <ListItemRow
    title={title}
    titleStyle={styles.text}
    rightTitle={String(value ?? '')}
    rightTitleStyle={styles.value}
    rightTitleNumberOfLines={2}
    style={styles.row}
  />
);

/** What the bank knows of the payer; nothing while there is none. */
export const BankOverview = ({ payer }: { payer?: BankDuesOverview }) =>
  payer?.identity ? (
    <>
      <View style={styles.block}>
        {row('姓名', payer.userName)}
        {row('身份证号码', payer.identity)}
        {row('月应缴费', payer.baseAmount || '无')}
      </View>
      <View style={styles.block}>
        <Text style={styles.heading}>最近交费</Text>
        {row('最近一期交费期次', payer.month || '无')}
        {row('最近一期交费金额', payer.amount || '0')}
        {row('已交纳党费次数', payer.count)}
      </View>
    </>
  ) : null;

/**
 * Shared by titles and values. Without `as const` the weight would widen to string, which text
 * styles do not accept.
 */
const text = { ...themeText.secondary, fontWeight: 'normal' } as const;

const styles = StyleSheet.create({
  block: {
    marginBottom: themeVars.space_md,
    paddingVertical: themeVars.space_md,
    backgroundColor: themeVars.color_fill,
  },
  heading: { ...themeText.title, fontWeight: 'bold', padding: themeVars.space_xl, paddingBottom: themeVars.space_sm },
  row: { paddingVertical: themeVars.space_md },
  text,
  // room for the whole number of an identity card, in large letters too
  value: { ...text, maxWidth: 220 },
});
