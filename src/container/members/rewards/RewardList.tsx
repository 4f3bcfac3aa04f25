/*
 * Shows two tabs of paged records, one for the method 'REWARDS' and one for 'PUNISH', for the
 * member or organisation named in the page's params. Each tab spreads what rewardRecords returns
 * into a RefreshList, which draws every item as a card. The colour and the icon of a card follow
 * the method of the record itself, not the tab in which it stands.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Tab } from '~/component/bars/Tab';
import { Tabs } from '~/component/bars/Tabs';
import { RefreshList } from '~/component/lists/RefreshList';
import { IconFont } from '~/component/pictures/IconFont';
import { timeText } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { letterEdge, themeText, themeVars } from '~/theme/theme';
import { rewardRecords, type RewardRecord } from './api';

function RewardCard({ record }: { record: RewardRecord }) {
  const { name, remark, awardedBy, createdAt, method } = record;
  // Whatever is not exactly 'REWARDS' is drawn as a punishment, with the brand colour and the
  // 'info' icon; that includes a record without a method.
  const isReward = method === 'REWARDS';
  const color = isReward ? themeVars.color_status_yellow : themeVars.color_brand;
  return (
    <View style={styles.card}>
      <View style={[styles.band, { backgroundColor: color }]}>
        <IconFont name={isReward ? 'starFilled' : 'info'} size={20} color={themeVars.color_fill} />
        <Text style={styles.name} numberOfLines={2}>
          {name}
        </Text>
      </View>
      <Text style={styles.remark}>{remark}</Text>
      <View style={styles.facts}>
        <Text style={styles.by}>授予单位：{awardedBy || '--'}</Text>
        <Text style={themeText.fact}>{timeText(createdAt, 'YYYY-MM-DD')}</Text>
      </View>
    </View>
  );
}

/** What a member or an organisation was rewarded and punished for. */
export default function RewardList({ params: { userId, orgId } }: PageProps<'RewardList'>) {
  // Both tabs are built here, so that they differ in nothing but the method that goes into the
  // query. Either id may be undefined; rewardRecords then puts its own default in its place.
  const list = (method: 'REWARDS' | 'PUNISH') => (
    <RefreshList
      {...rewardRecords({ userId, orgId, method })}
      renderItem={({ item }) => <RewardCard record={item} />}
    />
  );
  return (
    <Tabs eager>
      <Tab tabLabel="奖励">{list('REWARDS')}</Tab>
      <Tab tabLabel="处罚">{list('PUNISH')}</Tab>
    </Tabs>
  );
}

const styles = StyleSheet.create({
  card: {
    margin: themeVars.space_lg,
    marginBottom: 0,
    borderRadius: themeVars.radius_sm,
    overflow: 'hidden',
    backgroundColor: themeVars.color_fill,
  },
  band: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_md,
    paddingHorizontal: themeVars.space_lg,
  },
  name: { ...themeText.title, ...letterEdge, flex: 1, fontWeight: 'bold', color: themeVars.color_fill },
  remark: { ...themeText.reading, padding: themeVars.space_lg },
  facts: {
    flexDirection: 'row',
    gap: themeVars.space_md,
    paddingHorizontal: themeVars.space_lg,
    paddingBottom: themeVars.space_lg,
  },
  by: { ...themeText.fact, flex: 1 },
});
