/*
 * Lists the members to be graded, with their scores, and opens the paper of one still without a
 * score. The detail comes from useCheckup and the list from usePeers; both are handed what the
 * previous page passed along. A row can be pressed only during the check-up, and a row already
 * opened stays closed until the list is renewed.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { SimpleFlatList } from '~/component/lists/SimpleFlatList';
import { ListItem } from '~/component/rows/ListItem';
import { NoContentView } from '~/component/status/NoContentView';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import type { ExchangeEntry } from '../api';
import { timeLeft } from '../countdown';
import { noRow, useCheckup, usePeers } from '../useCheckup';

/** Members whom one grades in this check-up, and how. */
export default function CheckOthersList({ navigation, params }: PageProps<'CheckOthersList'>) {
  // noRow takes the place of a missing row, so the hooks below can run in the same order either
  // way.
  const { data: row = noRow } = params;
  const { detail, view: checkup } = useCheckup(row, params.detail);
  const { record: others, view, renewal } = usePeers(row.attendanceId, params.others);
  /** Their papers may be in: until the list has been read again, they stay closed. */
  const [opened, setOpened] = useState<string[]>([]);
  const { status } = detail;
  // The time is checked at the press, because the check-up may have ended since the status was
  // read.
  const grade = (entry: ExchangeEntry) => {
    if (timeLeft(detail) <= 0) return Toast.fail('体检已结束');
    // Noted before the page changes, so the row is already closed on the way back. Repeats do no
    // harm, as the list is only searched.
    setOpened((before) => [...before, entry.attendanceId]);
    return navigation.navigate('CheckOtherExam', { data: entry, detail });
  };
  // Leave is told before the state of the loading, so it shows even when the renewal of the detail
  // has not succeeded.
  if (status === 'ABSENT') return <NoContentView title="已请假" />;
  if (checkup.status !== 'success') return <RequestStatusView {...checkup} />;
  if (status !== 'INSPECTING' && status !== 'OVER') return null;
  return (
    <RequestStatusView {...view}>
      <SimpleFlatList
        data={others}
        keyExtractor={({ attendanceId }) => attendanceId}
        renderItem={({ item: entry }) => {
          // Both are needed: after the end, a row without a score is closed as well.
          const open = entry.score === undefined && status === 'INSPECTING';
          // A score of 0 reads "0分". Without a score the row reads as waiting during the check-up
          // and as not graded once it is over.
          const score = entry.score === undefined ? (open ? '待评测' : '未进行评测') : `${entry.score}分`;
          return (
            <ListItem
              title={entry.username}
              rightTitle={score}
              rightTitleStyle={open ? styles.open : styles.score}
              showRightArrow={open}
              onPress={open && !(renewal && opened.includes(entry.attendanceId)) ? () => grade(entry) : undefined}
            />
          );
        }}
      />
    </RequestStatusView>
  );
}

const styles = StyleSheet.create({
  score: { ...themeText.secondary, fontWeight: 'normal' },
  open: { ...themeText.secondary, fontWeight: 'normal', color: themeVars.color_brand },
});
