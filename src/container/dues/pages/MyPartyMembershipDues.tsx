/*
 * Asks for the payment mode and renders the matching way to pay below a bar that leads to the
 * payment records. Two choices are combined: the server version decides between the older and the
 * V20 pair of components, and the mode picks the bank or the online one from that pair.
 */
import { StyleSheet, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { ServerVersion } from '~/core/serverVersion';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';
import { paymentMode } from '../api';
import { CiticDuesPayment } from '../components/CiticDuesPayment';
import { CiticDuesPaymentV20 } from '../components/CiticDuesPaymentV20';
import { DuesPayment } from '../components/DuesPayment';
import { DuesPaymentV20 } from '../components/DuesPaymentV20';

/**
 * Handed to navigateByConfig, which gets a route name for each server version listed here.
 */
const records = { '1.8.0': { routeName: 'PaymentRecords' }, '1.9.0': { routeName: 'V19PaymentRecords' } } as const;

/** The way to pay that the organisation and its server have. */
export default function MyPartyMembershipDues({ params }: PageProps<'MyPartyMembershipDues'>) {
  const { record: mode, view } = useRecord(paymentMode, { onFailure() {} });
  const isNew = ServerVersion.compatible_2_0_0();
  // Capitalised because JSX takes a lower-case name for a built-in element. A mode other than
  // 'CITICBANK', also one still undefined, means Online.
  const [Bank, Online] = isNew ? [CiticDuesPaymentV20, DuesPaymentV20] : [CiticDuesPayment, DuesPayment];
  return (
    <View style={styles.page}>
      <NavBar
        title={params.title || '党费交纳'}
        rightTitle="交费记录"
        rightOnPress={() => ServerVersion.navigateByConfig(records)}
      />
      <RequestStatusView {...view}>{mode === 'CITICBANK' ? <Bank /> : <Online />}</RequestStatusView>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill_base } });
