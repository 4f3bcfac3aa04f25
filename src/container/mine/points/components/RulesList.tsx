/*
 * Lists what earns points, once for members and once for organisations. Both lists share one row
 * and one heading and differ in their source, in the field that holds the name and in the limits
 * they show. Each limit is looked up in the rule by its field name and written with the unit of
 * its period.
 */
import { StyleSheet, Text, View, type ListRenderItemInfo } from 'react-native';
import { RefreshList } from '~/component/lists/RefreshList';
import { themeText, themeVars } from '~/theme/theme';
import { memberRules, orgRules, type MemberRule, type OrgRule, type PointsRule } from '../api';
import { formatChange, formatPoints } from '../points';
import { TableRowCell } from './TableRowCell';

/**
 * These are keys into PointsRule, so they must be spelled as its fields are.
 */
type Limit = 'dayScores' | 'mothScores' | 'quarterScores' | 'yearScores';

/**
 * Being a Record over Limit, this won't compile if a new limit has no unit.
 */
const units: Record<Limit, string> = { dayScores: '日', mothScores: '月', quarterScores: '季', yearScores: '年' };
const orgLimits: Limit[] = ['mothScores', 'quarterScores', 'yearScores'];
/**
 * Members have a limit by day before the three that organisations have too.
 */
const memberLimits: Limit[] = ['dayScores', ...orgLimits];

interface RuleRowProps {
  name?: string;
  rule: PointsRule;
  limits: Limit[];
}

/**
 * A limit that is missing or 0 reads '--'. With dayScores 3 and mothScores 0 the lines are
 * '3.00/日' and '--/月'.
 */
const RuleRow = ({ name, rule, limits }: RuleRowProps) => (
  <View style={styles.row}>
    <Text style={[styles.text, styles.wide]} numberOfLines={4}>
      {name}
    </Text>
    <Text style={[styles.text, styles.score]} numberOfLines={1}>
      {formatChange(rule)}
    </Text>
    <View style={styles.wide}>
      {limits.map((limit) => (
        <Text key={limit} style={styles.limit}>
          {`${rule[limit] ? formatPoints(rule[limit]) : '--'}/${units[limit]}`}
        </Text>
      ))}
    </View>
  </View>
);

/**
 * The shares 2, 1 and 2 match the flex of the three parts of RuleRow; change them together, or the
 * headings no longer stand over their columns.
 */
const columns = (
  <TableRowCell
    isFirstCell
    isLastCell
    data={[
      { text: '积分项目', flex: 2 },
      { text: '单次', flex: 1 },
      { text: '周期', flex: 2 },
    ]}
  />
);

const drawMemberRule = ({ item }: ListRenderItemInfo<MemberRule>) => (
  <RuleRow name={item.creditName} rule={item} limits={memberLimits} />
);
const drawOrgRule = ({ item }: ListRenderItemInfo<OrgRule>) => (
  <RuleRow name={item.name} rule={item} limits={orgLimits} />
);

/** For what party members get points. */
export const MemberRulesList = () => (
  <RefreshList {...memberRules()} renderItem={drawMemberRule} ListHeaderComponent={columns} />
);

/** For what organisations do. */
export const OrgRulesList = () => (
  <RefreshList {...orgRules()} renderItem={drawOrgRule} ListHeaderComponent={columns} />
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_lg,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
    backgroundColor: themeVars.color_fill,
  },
  wide: { flex: 2 },
  text: { ...themeText.body, lineHeight: 21 },
  score: { flex: 1, textAlign: 'center' },
  limit: { ...themeText.fact, textAlign: 'right', lineHeight: 20 },
});
