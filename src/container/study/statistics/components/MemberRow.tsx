/*
 * Shows one member of a branch with their percentage, or a note that they take no part, and opens
 * that member's own statistics on a tap. The `isNew` flag, fixed by the page through `memberRow`,
 * decides whether kind and participation are looked at.
 */
import { StyleSheet, type ListRenderItemInfo } from 'react-native';
import { ListItem } from '~/component/rows/ListItem';
import { Label } from '~/component/text/Label';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import type { MemberProgress } from '../api';
import { percent } from '../percent';

const kinds = { MEMBER: '党员', ACTIVIST: '积极分子' };

/** How far somebody is. Older servers know neither kinds of members nor who takes part. */
export function MemberRow({ item, isNew }: { item: MemberProgress; isNew: boolean }) {
  const navigation = usePageNavigation();
  const { id, name, number, type, joinStudy } = item;
  // Undefined for a missing or unknown type, and then no label is drawn.
  const kind = type && kinds[type];
  // A missing `joinStudy` counts as not taking part, which is why older servers, that never send
  // it, must come with `isNew` false.
  const isOut = isNew && joinStudy !== true;
  return (
    <ListItem
      title={name}
      titleNumberOfLines={3}
      titleComponent={isNew && kind && <Label status={Label.status.BAN} text={kind} style={styles.kind} />}
      rightTitle={isOut ? '未参加' : percent(number)}
      rightTitleStyle={[themeText.title, isOut && styles.out]}
      style={styles.row}
      onPress={() => navigation.navigate('UserLearningStatistics', { title: `${name}学习统计`, id })}
    />
  );
}

export const memberRow =
  (isNew: boolean) =>
  ({ item }: ListRenderItemInfo<MemberProgress>) => <MemberRow item={item} isNew={isNew} />;

const styles = StyleSheet.create({
  row: { minHeight: 59 },
  kind: { flexShrink: 0, marginLeft: themeVars.space_md },
  out: { color: themeVars.color_brand },
});
