/*
 * Lays out one application as a cell to tap: name and status, then source and target with an arrow
 * between them, then a time. It formats nothing itself; texts and colour arrive finished, which is
 * why the same cell serves waiting and decided applications.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { ArrowIcon } from '~/component/rows/ArrowIcon';
import { TagText } from '~/component/text/TagText';
import { themeText, themeVars } from '~/theme/theme';

interface TransferCellProps {
  name: string;
  status: string;
  statusColor: string;
  source?: string;
  target?: string;
  /** Left out when empty. */
  time: string;
  onPress: () => void;
}

/** An application as those see it who decide on it. */
export const TransferCell = ({ name, status, statusColor, source, target, time, onPress }: TransferCellProps) => (
  <Touch quiet style={styles.cell} onPress={onPress}>
    <View style={styles.line}>
      <Text style={styles.name}>{name}</Text>
      <TagText color={statusColor} style={styles.status}>
        {status}
      </TagText>
    </View>
    <View style={styles.line}>
      <Text style={styles.branch} numberOfLines={2}>
        {source}
      </Text>
      <ArrowIcon />
      <Text style={[styles.branch, styles.target]} numberOfLines={2}>
        {target}
      </Text>
    </View>
    {!!time && <Text style={themeText.fact}>{time}</Text>}
  </Touch>
);

/**
 * Both branch names take flex 1, so they share the width equally and the arrow stays in the middle
 * even when one of them is missing. The target is aligned right to end at the edge.
 */
const styles = StyleSheet.create({
  cell: {
    gap: themeVars.space_md,
    marginTop: 10,
    padding: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_md },
  name: { ...themeText.title, flex: 1 },
  status: { fontSize: themeVars.font_size_base },
  branch: { ...themeText.body, flex: 1 },
  target: { textAlign: 'right' },
});
