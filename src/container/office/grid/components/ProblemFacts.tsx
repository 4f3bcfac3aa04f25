/*
 * Draws the block of facts about one problem: household, place, type, who asked and when, and the
 * request itself. The list shows it shortened and with its status, the detail page in full and
 * without. It holds no state and leaves presses to whoever renders it.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Label } from '~/component/text/Label';
import { timeText } from '~/core/timeUtils';
import { themeText, themeVars } from '~/theme/theme';
import type { GridProblemRow } from '../api';
import { getStatusLabel } from '../states';

interface ProblemFactsProps {
  /**
   * Without problemId, because the record of the detail page has none; a row of the list fits as
   * well.
   */
  problem: Omit<GridProblemRow, 'problemId'>;
  /** Of the request; all of them unless given. */
  lines?: number;
  /**
   * Off unless given, so a caller has to ask for the label.
   */
  showStatus?: boolean;
}

/** Who needs help with what. */
export const ProblemFacts = ({ problem, lines, showStatus }: ProblemFactsProps) => (
  <View style={styles.block}>
    <View style={styles.line}>
      <Text style={styles.holder}>户主：{problem.headHolder || '无'}</Text>
      {showStatus && <Label state={getStatusLabel(problem.status)} />}
    </View>
    <Text style={themeText.fact}>{problem.gisName}</Text>
    <Text style={styles.type}>{problem.typeChar}</Text>
    <View style={styles.line}>
      <Text style={[themeText.body, styles.asker]}>求助人：{problem.createdByName || '--'}</Text>
      <Text style={themeText.fact}>{timeText(problem.createdAt, 'YYYY-MM-DD HH:mm')}</Text>
    </View>
    <Text style={themeText.secondary} numberOfLines={lines}>
      {problem.content}
    </Text>
  </View>
);

/**
 * The flex of holder and asker takes up the free width, which pushes the label and the time to the
 * right edge.
 */
const styles = StyleSheet.create({
  block: {
    marginBottom: themeVars.space_md,
    padding: themeVars.space_xl,
    gap: themeVars.space_md,
    backgroundColor: themeVars.color_fill,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_md },
  holder: { ...themeText.title, flex: 1, fontWeight: 'bold' },
  type: { ...themeText.reading, fontWeight: 'bold' },
  asker: { flex: 1 },
});
