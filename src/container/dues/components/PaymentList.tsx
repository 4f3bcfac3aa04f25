/*
 * Lists the user's payments and opens the details of the one that is tapped. The request settings
 * from duesRecords go straight to the list, which passes each record through withKey before a row
 * draws it. The caller decides which detail page opens and what tag marks a payment made for
 * another.
 */
import { Image, StyleSheet, Text } from 'react-native';
import { RefreshList } from '~/component/lists/RefreshList';
import { ListCell } from '~/component/rows/ListCell';
import { timeText } from '~/core/timeUtils';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import { duesRecords, type DuesPaymentRecord } from '../api';

interface PaymentListProps {
  /** Says of a payment that somebody has paid for another. */
  tagOf: (record: DuesPaymentRecord) => string;
  /**
   * The page that gets the whole record, the added id included, as its parameters.
   */
  detail: 'PaymentDetail' | 'V19PaymentDetail';
}

/** They have no id. By this one the list knows those that come again when another payment was made meanwhile. */
const withKey = (record: DuesPaymentRecord) => ({
  ...record,
  id: [record.billId, record.createdAt, record.month].join(),
});

/** One's payments, page by page. */
export function PaymentList({ tagOf, detail }: PaymentListProps) {
  const navigation = usePageNavigation();
  // The tag appears only if tagOf gives a text, and the refund picture only if the record has at
  // least one refund. Amounts are shown as money that went out: 30 becomes "-30.00", a missing one
  // "-0.00".
  return (
    <RefreshList
      {...duesRecords()}
      dataToModel={withKey}
      renderItem={({ item: record }) => (
        <ListCell
          title={record.month}
          titleComponent={
            <>
              {!!tagOf(record) && <Text style={styles.tag}>{tagOf(record)}</Text>}
              {!!record.refoundList?.length && (
                <Image accessibilityLabel="有退款" source={require('~/images/dues/refund.png')} style={styles.refund} />
              )}
            </>
          }
          subTitle={`交费时间：${timeText(record.createdAt, 'YYYY/MM/DD HH:mm') || '--'}`}
          subTitleStyle={themeText.fact}
          subTitleNumberOfLines={2}
          rightTitle={`-${(record.amount || 0).toFixed(2)}`}
          style={styles.row}
          onPress={() => navigation.navigate(detail, record)}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 78 },
  tag: { flexShrink: 0, fontSize: themeVars.font_size_base, color: themeVars.color_brand },
  refund: { width: 18, height: 18, marginLeft: themeVars.space_xs },
});
