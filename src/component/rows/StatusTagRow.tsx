/*
 * Draws a card with a title, the time below it and a coloured tag at the right. The tag takes its
 * text and colour from the state unless label or color is given. These defaults step in for
 * undefined alone, so an empty label hides the tag even when the state has a text. A time of 0
 * counts as none.
 */
import { StyleSheet, Text, View } from 'react-native';
import { formatTime } from '~/core/timeUtils';
import { themeText, themeVars } from '~/theme/theme';
import type { State } from '../status/State';
import { TagText } from '../text/TagText';
import { SectionCard } from './SectionCard';

interface StatusTagRowProps {
  title?: string;
  /** In epoch milliseconds. */
  time?: number;
  state?: State;
  /** In place of what the state says. */
  label?: string;
  /**
   * The ground of the tag, so it shows only together with a label.
   */
  color?: string;
}

/** A title and its time, with the state at the right. */
export const StatusTagRow = ({ title, time, state, label = state?.text, color = state?.color }: StatusTagRowProps) => (
  <SectionCard style={styles.row}>
    <View style={styles.texts}>
      <Text style={styles.title}>{title}</Text>
      {!!time && <Text style={styles.time}>{formatTime(time)('YYYY-MM-DD HH:mm')}</Text>}
    </View>
    {!!label && (
      <View style={[styles.tag, { backgroundColor: color }]}>
        <TagText style={styles.label}>{label}</TagText>
      </View>
    )}
  </SectionCard>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  texts: { flex: 1, paddingRight: themeVars.space_md },
  title: { ...themeText.title, fontWeight: '600' },
  time: { ...themeText.fact, marginTop: 8 },
  tag: { padding: themeVars.space_xs, borderRadius: themeVars.radius_xs },
  label: { fontSize: themeVars.font_size_base },
});
