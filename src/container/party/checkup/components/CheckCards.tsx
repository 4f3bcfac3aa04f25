/*
 * Draws the two cards through which a member does the check-up: grading oneself and grading
 * others. Each card picks a note from the status of the detail and gets a press handler only when
 * there is somewhere to go or something to retry. The self card is fed by its parent, while the
 * mutual card reads its own list of peers through usePeers.
 */
import { StyleSheet } from 'react-native';
import { ListItem } from '~/component/rows/ListItem';
import type { Renewal } from '~/component/status/useRecord';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import type { AppointmentRow, AttendanceDetail } from '../api';
import { usePeers } from '../useCheckup';

/**
 * The arrow follows from onPress, so a card without a handler also looks closed.
 */
const Card = ({ title, note, onPress }: { title: string; note: string; onPress?: () => unknown }) => (
  <ListItem
    title={title}
    titleStyle={styles.title}
    subTitle={note}
    subTitleStyle={themeText.fact}
    showRightArrow={!!onPress}
    style={styles.card}
    onPress={onPress}
  />
);

const failed = '加载失败，点击重试';

interface CheckCardProps {
  row: AppointmentRow;
  detail: Partial<AttendanceDetail>;
}
interface SelfCheckCardProps extends CheckCardProps {
  /** Of the detail: until it has come, the paper may be in already. */
  renewal: Renewal;
  /**
   * Called from the card when the renewal of the detail has failed.
   */
  onRetry: () => unknown;
}

/**
 * The order of the cases matters: a known score is told before the renewal is looked at, so a
 * failed renewal does not hide it.
 */
export function SelfCheckCard({ row, detail, renewal, onRetry }: SelfCheckCardProps) {
  const navigation = usePageNavigation();
  const { status, selfScore } = detail;
  const card = (note: string, onPress?: () => unknown) => <Card title="自己查" note={note} onPress={onPress} />;
  if (status === 'SUCCESS_APPOINTMENT') return card('体检未开始，不能进行自己查');
  // After the end a missing score is told as 0, whereas during the check-up it means the paper is
  // still to be done.
  if (status === 'OVER') return card(`已完成，得分${selfScore ?? 0}`);
  if (status !== 'INSPECTING') return null;
  if (selfScore !== undefined) return card(`已完成，得分${selfScore}`);
  if (renewal === 'fail') return card(failed, onRetry);
  // While a renewal is under way the note stays but the press is withheld, as the missing score
  // may be out of date.
  return card(
    '暂无得分，请前往自己查',
    renewal ? undefined : () => navigation.navigate('SelfExam', { data: row, detail }),
  );
}

/**
 * The hooks stand before the early returns, so usePeers runs in every status, even where no card
 * is drawn.
 */
export function MutualCheckCard({ row, detail }: CheckCardProps) {
  const navigation = usePageNavigation();
  const { status } = detail;
  const { record: others, status: loading, renewal, load } = usePeers(row.attendanceId);
  if (status === 'SUCCESS_APPOINTMENT') return <Card title="互相查" note="体检未开始，不能进行互相查" />;
  if (status !== 'INSPECTING' && status !== 'OVER') return null;
  if (!others) {
    return (
      <Card
        title="互相查"
        {...(loading === 'fail' ? { note: failed, onPress: () => void load() } : { note: '加载中...' })}
      />
    );
  }
  // A score of 0 counts as graded, only undefined does not: scores 80, 0 and undefined give 3 to
  // grade and 2 done.
  const checked = others.filter(({ score }) => score !== undefined).length;
  // The list goes along to the next page only when no renewal is pending or failed; otherwise that
  // page gets undefined and does not start from old rows.
  return (
    <Card
      title="互相查"
      note={`需互查${others.length}人，已查${checked}人`}
      onPress={() =>
        navigation.navigate('CheckOthersList', { data: row, detail, others: renewal ? undefined : others })
      }
    />
  );
}

const styles = StyleSheet.create({
  card: { marginTop: themeVars.space_md, paddingVertical: themeVars.space_xl },
  title: { fontWeight: 'bold' },
});
