/*
 * Draws one warning with its level, rule, date and number of opinions. The card and the supervise
 * button are separate touch areas: the card opens `DuBanList` for the warning, the button opens
 * the opinion window through `urge`. `mayUrge` switches both the button and the way the rule is
 * written.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { ArrowIcon } from '~/component/rows/ArrowIcon';
import { timeText } from '~/core/timeUtils';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import type { WarningRecord } from '../api';
import { LevelBadge } from './LevelBadge';
import { urge } from './UrgeOpinionPopup';

interface WarningRowProps {
  warning: WarningRecord;
  /** With a button to supervise it. */
  mayUrge?: boolean;
}

/** A warning in a list; a tap shows what was said about it. */
export function WarningRow({ warning, mayUrge }: WarningRowProps) {
  const navigation = usePageNavigation();
  const { id, ruleDescription, state, warnedAt } = warning;
  // The empty default keeps the word `undefined` out of the title and out of the button's spoken
  // label.
  const ruleLabel = warning.ruleLabel ?? '';
  // Without the button, a label A with description B is written on one line as `A|B`. With it, the
  // title is just A and B gets its own line below. A missing description leaves the label alone in
  // both cases.
  const title = !mayUrge && ruleDescription ? `${ruleLabel}|${ruleDescription}` : ruleLabel;
  // The button is a sibling of the card, not a child, so pressing it does not also open the
  // history. A date for which `timeText` returns nothing shows as `--`, and a missing `urgeCount`
  // as 0.
  return (
    <View style={styles.row}>
      <Touch quiet style={styles.card} onPress={() => navigation.navigate('DuBanList', { id })}>
        <LevelBadge state={state} />
        <View style={styles.texts}>
          <Text style={styles.title}>{title}</Text>
          {mayUrge && !!ruleDescription && <Text style={themeText.secondary}>{ruleDescription}</Text>}
          <View style={styles.facts}>
            <Text style={styles.time}>告警时间：{timeText(warnedAt, 'YYYY/MM/DD') || '--'}</Text>
            <View style={styles.count}>
              <Text style={themeText.fact}>已督办：{warning.urgeCount ?? 0}次</Text>
              <ArrowIcon />
            </View>
          </View>
        </View>
      </Touch>
      {mayUrge && (
        <Touch accessibilityLabel={`督办${ruleLabel}`} style={styles.urge} onPress={() => urge(id)}>
          <Text style={styles.urgeText}>督办</Text>
        </Touch>
      )}
    </View>
  );
}

/**
 * The negative top margin pulls the button up into the card's bottom padding, so it sits closer to
 * the facts; it depends on that padding staying large enough.
 */
const styles = StyleSheet.create({
  row: { marginBottom: themeVars.space_md, backgroundColor: themeVars.color_fill },
  card: { flexDirection: 'row', gap: themeVars.space_lg, padding: themeVars.space_xl },
  texts: { flex: 1, gap: themeVars.space_sm },
  title: { ...themeText.title, fontWeight: 'bold' },
  facts: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: themeVars.space_xs },
  time: { ...themeText.fact, flexGrow: 1 },
  count: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_xs },
  urge: {
    alignSelf: 'flex-end',
    marginTop: -themeVars.space_md,
    marginRight: themeVars.space_xl,
    marginBottom: themeVars.space_lg,
    paddingHorizontal: themeVars.space_lg,
    paddingVertical: themeVars.space_xs,
    borderRadius: themeVars.radius_xs,
    backgroundColor: themeVars.color_status_green,
  },
  urgeText: { ...themeText.body, color: themeVars.color_fill },
});
