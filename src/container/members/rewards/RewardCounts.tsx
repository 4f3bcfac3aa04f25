import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { LoadFailView } from '~/component/status/LoadFailView';
import { useRecord } from '~/component/status/useRecord';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import { countRewards, type RewardCountRecord } from './api';

const columns = [
  ['REWARDS', '获奖次数'],
  ['PUNISH', '处罚次数'],
] as const;

interface Rewarded {
  userId?: string;
  orgId?: string;
}

/** The counts, for a page that shows them now here, now there. */
export function useRewardCounts({ userId, orgId }: Rewarded) {
  // Servers take none for all: the counts of everybody would stand here.
  const isKnown = !!(userId || orgId);
  const { record: counts = {}, view } = useRecord(
    async (): Promise<RewardCountRecord> => (isKnown ? countRewards({ userId, orgId }) : {}),
    {
      onFailure() {},
    },
  );
  return { userId, orgId, isKnown, counts, view };
}

export function RewardRow({ userId, orgId, isKnown, counts, view }: ReturnType<typeof useRewardCounts>) {
  const navigation = usePageNavigation();
  // Where the server refuses them the dashes stay: what they count may be told all the same.
  if (view.status === 'fail') return <LoadFailView style={styles.row} onPress={view.onReload} />;
  return (
    <Touch
      quiet
      disabled={!isKnown}
      style={styles.row}
      onPress={() => navigation.navigate('RewardList', { userId, orgId })}
    >
      {columns.map(([field, title]) => (
        <View key={field} style={styles.column}>
          <Text style={styles.count}>{counts[field] ?? '--'}</Text>
          <Text style={themeText.secondary}>{title}</Text>
        </View>
      ))}
    </Touch>
  );
}

/** How often a member or an organisation was rewarded and punished; a tap tells what for. */
export const RewardCounts = (of: Rewarded) => <RewardRow {...useRewardCounts(of)} />;

const styles = StyleSheet.create({
  row: { minHeight: 90, flexDirection: 'row', alignItems: 'center', backgroundColor: themeVars.color_fill },
  column: { flex: 1, alignItems: 'center', gap: themeVars.space_xs },
  count: { fontSize: themeVars.font_size_figure, fontWeight: 'bold', color: themeVars.color_text_base },
});
