/*
 * Collects who books and why, checks it, and sends it with the slots chosen on the page before.
 * The entries live in one state object, and problemOf names the first thing wrong with them. A
 * request passes through book, which can recognise that an earlier try has succeeded after all.
 * Only after success does the page close and call onSuccess.
 */
import { useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { ActionBar } from '~/component/buttons/ActionBar';
import { Form, FormPart, type FormHandle } from '~/component/fields/Form';
import { KindChoice } from '~/component/fields/KindChoice';
import { TitledInputCell } from '~/component/fields/TitledInputCell';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { ListItemRow } from '~/component/rows/ListItemRow';
import { sent } from '~/component/sent';
import { isRefusal, RequestError } from '~/core/request/failure';
import type { PageProps } from '~/navigation/navigation.types';
import { useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { applySpace, findBooking, type Application } from '../api';
import { problemOf, ways, type Reason } from '../application';
import { dateOf, periodOf } from '../times';

/** The second step of a booking: for whom, and what for. */
export default function VenueBookingReason({ navigation, params }: PageProps<'VenueBookingReason'>) {
  const { id = '', selectedItem, selectedItemArr = [], onSuccess } = params;
  const { width } = useWindowDimensions();
  // The number of people stays text while it is typed, since problemOf tests its digits; send
  // turns it into a number after that.
  const [reason, setReason] = useState<Reason>({ way: '单位', company: '', joinCount: '', sqyt: '' });
  // Merges into the latest state and not the one of this render, so two changes in quick
  // succession don't undo each other.
  const change = (changes: Partial<Reason>) => setReason((before) => ({ ...before, ...changes }));
  const day = selectedItem?.day ?? '';
  const form = useRef<FormHandle>(null);
  // The page's own ways out, "取消" and what follows the booking, close it at once.
  useLeaveQuestion(
    ({ source }) => source !== navigation.state.key && !!(reason.company || reason.joinCount || reason.sqyt),
  );
  const userId = useStoreState(({ myMes }) => myMes.id ?? '');
  // Outlives the single try, because it is the next try that needs it; a ref does, as nothing
  // drawn depends on it.
  const isUnclear = useRef(false);
  /** After a try without a clear answer the slot may be taken by nobody else than this user. */
  const book = async (application: Application) => {
    try {
      await applySpace(application);
    } catch (error) {
      // Example: the first try ends unclear although the booking was stored, and the second is
      // refused because the slot is taken. If findBooking then finds the user's own booking with
      // the same venue and start, book returns normally and the try counts as done. The cheap
      // tests come first, so the extra request is made only in this case.
      if (isUnclear.current && isRefusal(error) && (await findBooking(userId, application))) return;
      // Set after the test above, so it speaks of earlier tries only. Once true it stays true
      // while the page lives, even if a later try fails clearly.
      isUnclear.current ||= error instanceof RequestError && error.isUnclear;
      throw error;
    }
  };
  const send = async () => {
    const wrong = problemOf(reason);
    if (wrong) return form.current?.refuse(wrong);
    const { way, company, joinCount, sqyt: intro } = reason;
    const apply = () =>
      book({
        spaceId: id,
        advanceDateList: selectedItemArr.map((slot) => periodOf(day, slot)),
        advanceGroup: selectedItem?.group,
        way,
        company,
        joinCount: Number(joinCount),
        intro,
      });
    // After a failure the page stays open with all entries, ready for another try.
    if (!(await sent('正在提交', apply, '提交成功'))) return undefined;
    // This page goes first; onSuccess then lets the page for choosing the time close as well.
    navigation.goBack();
    return onSuccess?.();
  };
  // One line of text for each slot, such as the date followed by "09:00~10:00". The row allows
  // twice as many lines, so three slots may take six and each can wrap once.
  const times = selectedItemArr.map((slot) => `${dateOf(day)} ${slot.groupStartTime}~${slot.groupEndTime}`);
  return (
    <View style={styles.page}>
      <NavBar title="填写预约信息" leftTitle="取消" />
      <Form ref={form}>
        <ListItemRow
          title="预约时间"
          titleStyle={styles.title}
          rightTitle={times.join('\n')}
          rightTitleStyle={[styles.times, { maxWidth: width * 0.6 }]}
          rightTitleNumberOfLines={times.length * 2}
          splitHeight={1}
        />
        <KindChoice
          caption="预约方式"
          labels={ways}
          isSecond={reason.way === '个人'}
          onChange={(isSecond) => change({ way: ways[isSecond ? 1 : 0] })}
        />
        {reason.way === '单位' && (
          <FormPart about="单位名称">
            <TitledInputCell title="单位名称" value={reason.company} onChange={(company) => change({ company })} />
          </FormPart>
        )}
        <FormPart about="参与人数">
          <TitledInputCell
            title="参与人数"
            keyboardType="number-pad"
            value={reason.joinCount}
            onChange={(joinCount) => change({ joinCount })}
          />
        </FormPart>
        <FormPart about="申请用途">
          <TitledInputCell title="申请用途" value={reason.sqyt} onChange={(sqyt) => change({ sqyt })} />
        </FormPart>
      </Form>
      <ActionBar actions={[{ title: '提交预约申请', onPress: send }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  title: { fontWeight: 'normal' },
  times: { ...themeText.body, fontWeight: 'normal', lineHeight: 22 },
});
