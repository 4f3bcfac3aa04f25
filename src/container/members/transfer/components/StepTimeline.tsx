/*
 * Draws the steps of an approval one below the other, each with a dot, a line down to the next
 * step, and its name, time and opinion. The last step with status 'P' decides how far the
 * colouring goes. Steps appear in the order of the array, which is neither sorted nor filtered
 * here.
 */
import { StyleSheet, Text, View } from 'react-native';
import { look } from '~/container/members/look';
import { timeText } from '~/core/timeUtils';
import { themeText, themeVars } from '~/theme/theme';
import type { TransferStep } from '../api';

/** How far an approval has come; what has passed is red. */
export function StepTimeline({ steps }: { steps: TransferStep[] }) {
  // findLastIndex gives -1 when no step has passed; Math.max lifts that to 0, so the first dot is
  // coloured from the start. For the statuses P, P, H the result is 1.
  const reached = Math.max(
    0,
    steps.findLastIndex(({ status }) => status === 'P'),
  );
  // A line belongs to the step above it, hence `<` for lines but `<=` for dots: with `reached` 1,
  // dots 0 and 1 are coloured and only the line between them. The last step has no line.
  return (
    <View style={styles.steps}>
      {steps.map(({ taskName, approvedAt, status }, place) => (
        <View key={place} style={styles.step}>
          <View style={styles.way}>
            <View style={[styles.dot, place <= reached && styles.done]} />
            {place < steps.length - 1 && <View style={[styles.line, place < reached && styles.done]} />}
          </View>
          <View style={styles.texts}>
            <View style={styles.head}>
              <Text style={styles.name} numberOfLines={2}>
                {taskName}
              </Text>
              <Text style={themeText.fact}>{timeText(approvedAt, 'YYYY-MM-DD HH:mm')}</Text>
            </View>
            <Text style={styles.opinion}>{status === 'P' ? '审批意见：同意' : '等待审批'}</Text>
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  steps: { padding: themeVars.space_xl, backgroundColor: themeVars.color_fill },
  step: { flexDirection: 'row', minHeight: 70 },
  way: { width: 10, marginRight: themeVars.space_lg, alignItems: 'center' },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: look.step },
  line: { flex: 1, width: 1, backgroundColor: look.step },
  done: { backgroundColor: look.stepDone },
  texts: {
    flex: 1,
    gap: themeVars.space_xs,
    marginBottom: themeVars.space_md,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
  },
  head: { flexDirection: 'row', gap: themeVars.space_md },
  name: { ...themeText.body, flex: 1 },
  opinion: { ...themeText.body, color: look.stepDone },
});
