/*
 * Lays out the details of one payment: short facts as rows, long texts as blocks, and the refunds
 * at the end if there are any. Two small helpers draw rows and blocks for the payment and for each
 * refund alike. Codes from the record are turned into words by the two tables, and what a record
 * lacks is left blank or replaced by a placeholder.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { ListItemRow } from '~/component/rows/ListItemRow';
import { timeText, millToString2 } from '~/core/timeUtils';
import { themeText, themeVars } from '~/theme/theme';
import type { DuesPaymentRecord, DuesRefundRecord } from '../api';

/**
 * A method that is not listed here leaves its row blank.
 */
const methods: Record<string, string> = {
  WECHATPAY: '微信支付',
  CITIC: '中信银行',
  ALIPAY: '支付宝',
  OFFLINE: '线下支付',
};
/**
 * A state that is not listed here is shown as '--'.
 */
const refundStates: Record<string, string> = {
  REFUND_SUCCESS: '退款成功',
  REFUND_CLOSE: '退款关闭',
  REFUNDING: '退款中',
  REFUND_CHANGE: '退款异常',
};

/**
 * Only null and undefined become blank, so an amount of 0 still shows as "0". Text beyond the
 * given lines is cut off.
 */
const cell = (title: string, value?: string | number | null, lines = 2) => (
  <ListItemRow
    title={title}
    titleStyle={styles.label}
    rightTitle={String(value ?? '')}
    rightTitleStyle={styles.value}
    rightTitleNumberOfLines={lines}
    splitHeight={1}
    style={styles.cell}
  />
);
/**
 * For texts of any length: they wrap without a limit and can be selected, as one does to copy an
 * order number.
 */
const block = (title: string, text?: string) => (
  <View style={styles.block}>
    <Text style={styles.label}>{title}</Text>
    <Text style={themeText.reading} selectable>
      {text}
    </Text>
  </View>
);

/**
 * The refunded sum comes in hundredths: 1234 is shown as 12.34 and 1000 as 10. The payment's own
 * amount is shown undivided. The reason for a failed refund appears only in the state
 * REFUND_CHANGE.
 */
const Refund = ({ refund }: { refund: DuesRefundRecord }) => (
  <View style={styles.part}>
    {cell('退款时间', millToString2(refund.createdAt))}
    {cell('退款状态', refundStates[refund.tradeState] ?? '--')}
    {cell('退款金额', (refund.paidAmount || 0) / 100)}
    {block('退款原因', refund.description || '无')}
    {refund.tradeState === 'REFUND_CHANGE' && block('退款异常原因', refund.tradeStateDesc || '无')}
  </View>
);

interface PaymentFactsProps {
  /**
   * Any field may be absent, so each use below must bear undefined.
   */
  record: Partial<DuesPaymentRecord>;
  /** Who paid for whom, and as what he stands there. */
  agent?: { title: string; name?: string };
}

export const PaymentFacts = ({ record, agent }: PaymentFactsProps) => (
  <ScrollView style={styles.page}>
    {cell('交费额（元）', record.amount)}
    {/* a whole year takes six lines: one wants to know which months are paid */}
    {cell('支付月份', record.month, 10)}
    {cell('交费时间', timeText(record.createdAt, 'YYYY/MM/DD HH:mm'))}
    {cell('交费方式', methods[record.paymentMethod ?? ''])}
    {agent && cell(agent.title, agent.name)}
    {block('订单号', record.billId)}
    {block('交费说明', record.description || '无')}
    {!!record.refoundList?.length && (
      <View style={styles.part}>
        <Text style={styles.heading}>退款记录</Text>
        {record.refoundList.map((refund) => (
          <Refund key={refund.id} refund={refund} />
        ))}
      </View>
    )}
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  cell: { minHeight: 48 },
  label: { ...themeText.secondary, fontWeight: 'normal' },
  value: { fontSize: themeVars.font_size_base, fontWeight: 'normal' },
  block: {
    gap: themeVars.space_sm,
    padding: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
  },
  part: { marginTop: themeVars.space_md },
  heading: {
    ...themeText.title,
    color: themeVars.color_brand,
    padding: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
});
