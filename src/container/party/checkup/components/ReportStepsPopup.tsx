/*
 * Shows the steps towards a report as a vertical track of dots, coloured by what is done. The
 * first two steps follow the status, the three hollow ones follow the scores, and the last is done
 * when all three scores are there. The same condition decides what the button says and does: it
 * calls onReport when finished and onClose otherwise. The popup holds no state, as visibility and
 * detail belong to the parent.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { Popup } from '~/component/popups/Popup';
import { look } from '~/container/party/look';
import { themeText, themeVars } from '~/theme/theme';
import type { AttendanceDetail } from '../api';

interface ReportStepsPopupProps {
  visible: boolean;
  detail: Partial<AttendanceDetail>;
  onClose: () => void;
  /**
   * Called only once all three scores are there; closing the popup is then left to the parent.
   */
  onReport: () => void;
}

interface StepProps {
  text: string;
  /**
   * Colours the dot, the name and the piece of track above the dot.
   */
  done: boolean;
  /** Its text stands at the left of the track. */
  left?: boolean;
  /** A part of the step before it. */
  hollow?: boolean;
  /**
   * Leaves the piece of track above the dot uncoloured, as no step comes before it.
   */
  first?: boolean;
}

/**
 * Both sides are always laid out, even the empty one, so the track stays in the middle. The row is
 * one accessible element whose label tells the state in words, since the colour alone would not be
 * read out.
 */
function Step({ text, done, left, hollow, first }: StepProps) {
  const color = done ? look.stepDone : look.stepOpen;
  const name = <Text style={[themeText.body, { color }]}>{text}</Text>;
  return (
    <View style={styles.step} accessible accessibilityLabel={`${text}${done ? '，已完成' : '，未完成'}`}>
      <View style={[styles.side, styles.left]}>{left && name}</View>
      <View style={styles.track}>
        <View style={[styles.line, !first && { backgroundColor: color }]} />
        <View style={[styles.dot, { borderColor: color }, !hollow && { backgroundColor: color }]} />
      </View>
      <View style={styles.side}>{!left && name}</View>
    </View>
  );
}

/** What has to happen before there is a report. */
export function ReportStepsPopup({ visible, detail, onClose, onReport }: ReportStepsPopupProps) {
  // The default keeps status a string for the lookup in the list of states below.
  const { status = '', selfScore, exchangeScore, organizationScore } = detail;
  // The order is self, others, organisation, and the steps below pick their flag by place. A score
  // of 0 counts as given: 80, 0 and undefined make true, true, false.
  const given = [selfScore, exchangeScore, organizationScore].map((score) => score !== undefined);
  // Rests on the scores alone and not on the status, so one missing score leaves the button as a
  // mere way to close.
  const finished = given.every(Boolean);
  return (
    <Popup visible={visible} kind="box" onClose={onClose}>
      <ScrollView contentContainerStyle={styles.box}>
        <Text style={styles.title}>生成体检报告流程</Text>
        <Step first text="预约中" done={status !== 'ABSENT'} />
        <Step left text="体检中" done={['INSPECTING', 'OVER'].includes(status)} />
        <Step hollow text="自己查" done={given[0]!} />
        <Step hollow text="互相查" done={given[1]!} />
        <Step hollow text="组织查" done={given[2]!} />
        <Step left text="体检完成" done={finished} />
        <Text style={[styles.last, { color: finished ? look.stepDone : look.stepOpen }]}>↓{'\n'}生成体检报告</Text>
        <PrimaryButton title={finished ? '生成报告' : '我知道了'} onPress={finished ? onReport : onClose} />
      </ScrollView>
    </Popup>
  );
}

/**
 * Of the 44 in a row, dot and margins take 18, and the line fills the other 26; without a gap
 * between rows the track looks unbroken.
 */
const styles = StyleSheet.create({
  box: { padding: themeVars.space_xl },
  title: { ...themeText.title, fontWeight: 'bold', textAlign: 'center', marginBottom: themeVars.space_md },
  step: { flexDirection: 'row', height: 44 },
  side: { flex: 1, justifyContent: 'flex-end' },
  left: { alignItems: 'flex-end' },
  track: { width: 36, alignItems: 'center' },
  line: { flex: 1, width: 2 },
  dot: { width: 12, height: 12, borderRadius: 6, borderWidth: 2, marginVertical: 3 },
  last: { ...themeText.body, textAlign: 'center', marginVertical: themeVars.space_md },
});
