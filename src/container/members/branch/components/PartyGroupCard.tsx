/*
 * Draws one group as a card: its name, the number of its users and its score. Missing users and a
 * missing score both show as 0. The card knows nothing of navigation and leaves the tap to its
 * caller.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { IconFont } from '~/component/pictures/IconFont';
import { look } from '~/container/members/look';
import { themeText, themeVars } from '~/theme/theme';
import type { PartyGroup } from '../api';

/** A party group with its points. */
export const PartyGroupCard = ({ group, onPress }: { group: PartyGroup; onPress: () => void }) => (
  <Touch quiet style={styles.card} onPress={onPress}>
    <Text style={styles.name} numberOfLines={2}>
      {group.name}
    </Text>
    <View style={styles.line}>
      <IconFont name="group" size={20} color={themeVars.color_brand} />
      <Text style={styles.count}>共{group.users?.length ?? 0}人</Text>
      <Text style={styles.pill}>
        小组积分{'  '}
        <Text style={styles.score}>{group.score ?? 0}</Text>
      </Text>
    </View>
  </Touch>
);

/**
 * The width is fixed because the cards lie side by side in a row that scrolls sideways. Within the
 * minimum height, space-between keeps the name at the top and the figures at the bottom, whether
 * the name takes one line or two. The growing count pushes the pill to the right edge, and
 * wrapping lets the pill drop below when the figures don't fit.
 */
const styles = StyleSheet.create({
  card: {
    width: 260,
    minHeight: 110,
    justifyContent: 'space-between',
    padding: themeVars.space_lg,
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_fill,
  },
  name: { ...themeText.title, fontWeight: 'bold' },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: themeVars.space_xs },
  count: { ...themeText.secondary, flexGrow: 1 },
  pill: {
    ...themeText.fact,
    paddingHorizontal: themeVars.space_lg,
    paddingVertical: themeVars.space_xs,
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: look.scoreGround,
  },
  score: { fontSize: themeVars.font_size_heading, color: look.score },
});
