/*
 * Puts the bank's overview in a scrolling area and keeps the pay button below it in view. The
 * button needs the identity number, the same condition under which BankOverview shows its rows, so
 * one cannot pay for a payer whose data is not on the screen.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BigButton } from '~/component/buttons/BigButton';
import { callOnceInInterval } from '~/core/tapGuard';
import { themeVars } from '~/theme/theme';
import type { BankDuesOverview } from '../api';
import { openBankPayment } from '../useBankPayer';
import { BankOverview } from './BankOverview';

/** The overview of the payer over the button that opens the bank's screens. */
export const BankPage = ({ payer, children }: { payer?: BankDuesOverview; children?: ReactNode }) => (
  <View style={styles.page}>
    <ScrollView style={styles.page}>
      {children}
      <BankOverview payer={payer} />
    </ScrollView>
    <BigButton
      title="立即交费"
      disabled={!payer?.identity}
      onPress={() => payer && callOnceInInterval(() => openBankPayment(payer))}
    />
  </View>
);

/**
 * Used for the outer view and for the ScrollView: both stretch, and the button takes its height
 * from the end.
 */
const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill_base } });
