/*
 * Joins the form state of useDuesForm and the payment of usePayment in one screen. Keys go from
 * the keypad through press to form.type, and the text comes back as form.amountText. Submitting
 * lets form.check build the order and hands it to payment.pay. While payment.source is set a
 * PayPage is mounted out of sight, ConfirmSheet asks while payment.asking is set, and once there
 * is an outcome PayResult takes the place of the form.
 */
import { useCallback, useEffect, useRef, useState, type ComponentType } from 'react';
import { Image, Keyboard, ScrollView, StyleSheet, Text, View } from 'react-native';
import { BigButton } from '~/component/buttons/BigButton';
import { Touch } from '~/component/buttons/Touch';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { Toast } from '~/component/LGWidget/Toast';
import { ListItemRow } from '~/component/rows/ListItemRow';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { isUnread, noteSent } from '~/core/tapGuard';
import { usePageNavigation } from '~/navigation/PageContext';
import { useOwnBackKey } from '~/navigation/useOwnBackKey';
import { PayPage } from '~/platform/payPage';
import { themeText, themeVars } from '~/theme/theme';
import type { AmountKey } from '../amountText';
import type { DuesMonth } from '../api';
import { look } from '../look';
import { inYuan, monthLabel } from '../money';
import { useDuesForm } from '../useDuesForm';
import { usePayment } from '../usePayment';
import { AmountField } from './AmountField';
import { ConfirmSheet } from './ConfirmSheet';
import { MethodPopup, methodLooks } from './MethodPopup';
import type { MonthChooserProps } from './MonthWheels';
import { PayerRows } from './PayerRows';
import { PayResult } from './PayResult';
import { keypadHeight, SecureNumberKeypad } from './SecureNumberKeypad';

interface DuesFormProps {
  MonthChooser: ComponentType<MonthChooserProps>;
  monthTitle: string;
  /** They may be many: they stand under the title. */
  monthsBelow?: boolean;
  /** The chosen months in the row that opens the chooser. */
  describe: (months: readonly DuesMonth[]) => string;
  /**
   * Goes to useDuesForm together with noMonth; the form itself does not test months with it.
   */
  isClosed: (month: DuesMonth) => boolean;
  noMonth: string;
}

/**
 * Both the minimum height of the amount row and the figure that its scroll position is reckoned
 * with, so the two change together.
 */
const sumHeight = 56;

/** Pays dues with WeChat Pay or Alipay. How months are chosen is up to the server's generation. */
export function DuesForm({ MonthChooser, monthTitle, monthsBelow, describe, isClosed, noMonth }: DuesFormProps) {
  const navigation = usePageNavigation();
  const form = useDuesForm({ isClosed, noMonth });
  const payment = usePayment();
  // One value for three panels, so opening one puts another away and two can never stand open at
  // once.
  const [open, setOpen] = useState<'keypad' | 'months' | 'methods'>();
  const view = useRef<ScrollView>(null);
  /** Where the amount begins in the form. */
  const sum = useRef(0);
  // The pending timer that closes the keypad after the remark field has got the focus.
  const focusing = useRef<ReturnType<typeof setTimeout>>(undefined);
  const { sums, methods } = form;
  const typing = open === 'keypad';

  // Tells the form of the end of typing with "hidden" before the keypad goes. The early return
  // lets other handlers call this freely: without an open keypad the form hears nothing.
  const closeKeypad = () => {
    if (!typing) return;
    form.type('hidden');
    setOpen(undefined);
  };
  // The system keyboard of the remark field and the app's own keypad know nothing of each other,
  // so both have to be closed.
  const closeKeyboards = () => {
    Keyboard.dismiss();
    closeKeypad();
  };
  const press = (key: AmountKey) => (key === 'hidden' ? closeKeypad() : form.type(key));
  // Holds the press of the latest render. A press kept from an earlier render would still see the
  // old `open` and the old form.
  const latest = useRef(press);
  useEffect(() => {
    latest.current = press;
  });
  /** The same for good: the keys are not drawn anew with every digit. */
  const pressKey = useCallback((key: AmountKey) => latest.current(key), []);
  // Leaving within the 300 ms after a focus must not let the timer act on a form that is gone.
  useEffect(() => () => clearTimeout(focusing.current), []);
  useOwnBackKey(typing, closeKeypad);
  // An empty form raises no question. For a filled one the two cases differ: signing out asks as
  // long as there is no outcome, even with a payment under way, while other ways of leaving ask
  // only when no payment is under way.
  useLeaveQuestion(({ type }) => form.isFilled && (type === 'SIGN_OUT' ? !payment.outcome : !payment.isUnderWay()));

  // The form may refuse to open the chooser; its reason then appears as a toast and `open` stays
  // without the months.
  const chooseMonths = () => {
    closeKeyboards();
    const refusal = form.monthsRefusal();
    if (refusal) Toast.fail(refusal);
    else setOpen('months');
  };
  // form.check has the last word: if it gives nothing, no payment starts. form.findChange goes
  // along for payment.pay to call.
  const submit = () => {
    if (isUnread()) return undefined; // it lay below the sheet with the ways to pay
    closeKeyboards();
    const checked = form.check();
    return checked && payment.pay(checked.userId, checked.order, form.findChange);
  };
  // Takes fen, as all of form.sums is passed here, and converts just for display.
  const fact = (title: string, fen: number) => (
    <ListItemRow
      title={title}
      titleStyle={styles.name}
      rightTitle={`${inYuan(fen)}元`}
      rightTitleStyle={styles.value}
      splitHeight={1}
      style={styles.row}
    />
  );
  // Empty when no month is chosen: both the range and the list join to "". The row then shows
  // "请选择", except with monthsBelow, where the subtitle stays empty.
  const chosenText = describe(form.selected);

  // Has to stay below all the hooks, since React needs the same hooks in each render. `replace`
  // takes this page off the stack, so going back from the records does not lead to the paid form.
  if (payment.outcome) {
    return <PayResult {...payment.outcome} onPress={() => navigation.replace('PaymentRecords')} />;
  }
  return (
    <RequestStatusView {...form.view} loadingTitle="正在加载...">
      <ScrollView ref={view} keyboardShouldPersistTaps="handled" style={styles.page}>
        {/* A tap beside what can be pressed puts the keys away. Not before the tap is over: the rows move with them. */}
        <Touch quiet tight accessible={false} focusable={false} role="presentation" onPress={closeKeyboards}>
          <PayerRows
            payType={form.payType}
            isReplace={form.isReplace}
            onTurn={(on) => {
              // Typing ends before the payer changes, so "hidden" still reaches the form with the
              // amount that was being typed.
              closeKeyboards();
              form.turn(on);
            }}
            name={form.substitutePerson?.userName}
            onSelected={(person) => {
              closeKeypad();
              form.payFor(person);
            }}
          />
          <ListItemRow
            title={monthTitle}
            titleStyle={styles.name}
            {...(monthsBelow
              ? { subTitle: chosenText, subTitleNumberOfLines: 10, subTitleStyle: themeText.fact }
              : { rightTitle: chosenText || '请选择', rightTitleStyle: chosenText ? styles.value : styles.hint })}
            showRightArrow
            splitHeight={1}
            style={styles.row}
            onPress={chooseMonths}
          />
          {fact('月应缴费', sums.monthly)}
          {fact('应交党费', sums.due)}
          {fact('已交党费', sums.paid)}
          <ListItemRow
            title="支付方式"
            titleStyle={styles.name}
            rightComponent={
              <>
                <Image source={methodLooks[methods.method].picture} style={styles.picture} />
                <Text style={styles.value}>{methodLooks[methods.method].name}</Text>
              </>
            }
            showRightArrow
            splitHeight={1}
            style={styles.row}
            onPress={() => {
              closeKeyboards();
              setOpen('methods');
            }}
          />
        </Touch>
        <View
          style={styles.amount}
          onLayout={({ nativeEvent: { layout } }) => {
            // Gives about the top of the amount row, below its label: a block at y 600 with height
            // 96 gives 600 + 96 - 56 = 640. It is measured anew when rows above grow, as the month
            // row can with many months.
            sum.current = layout.y + layout.height - sumHeight;
          }}
        >
          <Text style={styles.label}>交费金额</Text>
          <View style={styles.sum}>
            <Text style={styles.currency} allowFontScaling={false}>
              ¥{' '}
            </Text>
            <AmountField
              value={form.amountText}
              placeholder="请输入交费金额"
              flashing={typing}
              fontSize={look.amountSize}
              startInput={() => {
                // The system keyboard goes first, or it and the keypad would both claim the bottom
                // of the screen.
                Keyboard.dismiss();
                setOpen('keypad');
              }}
            />
          </View>
        </View>
        <LabeledTextInput
          label="交费说明"
          placeholder="添加备注（50字以内）"
          maxLength={50}
          value={form.description}
          onChangeText={form.setDescription}
          onFocus={() => {
            // Goes through pressKey so that the state at the end of the delay counts: if the
            // keypad has been closed meanwhile, nothing happens.
            focusing.current = setTimeout(() => pressKey('hidden'), 300);
          }}
        />
        <BigButton title="提交支付" disabled={!form.canSubmit} onPress={submit} />
        {typing && <View style={styles.room} onLayout={() => view.current?.scrollTo({ y: sum.current })} />}
      </ScrollView>
      {typing && <SecureNumberKeypad style={styles.keypad} onChangeNumber={pressKey} />}
      {open === 'months' && (
        <MonthChooser
          months={form.months}
          chosen={form.selected.map(monthLabel)}
          onChoose={form.choose}
          onClose={() => setOpen(undefined)}
        />
      )}
      <MethodPopup
        visible={open === 'methods'}
        onClose={() => setOpen(undefined)}
        isOffered={methods.isOffered}
        onPick={(method) => {
          methods.pick(method);
          noteSent(); // a third tap there pays nothing either: it is money
        }}
      />
      <ConfirmSheet visible={payment.asking} onAnswer={payment.askResult} />
      <View style={styles.outside}>
        {payment.source && <PayPage key={payment.round} source={payment.source} {...payment.page} />}
      </View>
    </RequestStatusView>
  );
}

/**
 * The keypad lies over the form and takes no space in it, which is why `room` adds its height to
 * the end of the content. `outside` gives PayPage a box without size beyond the right edge: it
 * stays mounted and running, yet unseen.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  row: { minHeight: 64 },
  name: { fontWeight: 'normal' },
  value: { fontSize: themeVars.font_size_reading, fontWeight: 'normal', color: themeVars.color_text_base },
  hint: {
    fontSize: themeVars.font_size_reading,
    fontWeight: 'normal',
    color: themeVars.color_text_light_grey,
  },
  picture: { width: 24, height: 24, marginRight: themeVars.space_md },
  amount: {
    paddingHorizontal: themeVars.space_xl,
    paddingTop: themeVars.space_lg,
    backgroundColor: themeVars.color_fill,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
  },
  label: themeText.title,
  sum: { minHeight: sumHeight, flexDirection: 'row', alignItems: 'center' },
  currency: { fontSize: look.amountSize, color: themeVars.color_text_base },
  /** So that the form scrolls above the keys: to its end, or on a low window as far as the amount stays in sight. */
  room: { height: keypadHeight + 3 },
  keypad: { position: 'absolute', left: 0, bottom: 0 },
  outside: { position: 'absolute', right: -1, width: 0, height: 0, overflow: 'hidden' },
});
