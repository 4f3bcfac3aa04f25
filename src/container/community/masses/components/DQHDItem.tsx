import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '../../../../component/buttons/Touch';
import { CachedImage } from '../../../../component/CachedImages';
import { DrawSepLine } from '../../../../component/rows/DrawSepLine';
import { StatusRibbon } from '../../../../component/status/StatusRibbon';
import { getBaseConfig } from '../../../../core/environment';
import { millToString2 } from '../../../../core/timeUtils';
import { usePageNavigation } from '../../../../navigation/PageContext';
import { useStoreState } from '../../../../store/store';
import { themeText, themeVars } from '../../../../theme/theme';
import type { DQHDRecord } from '../api';
import { audienceOf, colorOf } from '../states';

/** One activity of a service centre; a tap opens it. */
export const DQHDItem = memo(function DQHDItem({ item }: { item: DQHDRecord }) {
  const navigation = usePageNavigation();
  const userId = useStoreState(({ myMes }) => myMes.id);
  const { id, title, status, address, startDate, endDate, applyEndDate, applyCount, coverList } = item;
  const cover = coverList?.[0]?.coverUrl;
  const lines = [
    `活动地点：${address || '--'}`,
    `活动时间：${millToString2(startDate) ?? '--'} ~ ${millToString2(endDate) ?? '--'}`,
    `活动人数：${applyCount ?? 0}人`,
    `报名时间：截止${millToString2(applyEndDate) ?? '--'}`,
    `可报名对象：${audienceOf(item, userId)}`,
  ];
  return (
    <>
      <Touch style={styles.card} onPress={() => navigation.navigate('DQHDDetail', { id, title })}>
        <View>
          <CachedImage
            source={{ uri: cover && getBaseConfig() + cover }}
            fallbackSource={require('../../../../images/activity/cover.png')}
            placeholderSize="big"
            style={styles.cover}
          />
          {!!status && <StatusRibbon text={status} statusColor={colorOf(status)} style={styles.ribbon} />}
        </View>
        <Text style={styles.name} numberOfLines={3}>
          {title}
        </Text>
        {lines.map((line) => (
          <Text key={line} style={styles.text} numberOfLines={2}>
            {line}
          </Text>
        ))}
      </Touch>
      {DrawSepLine()}
    </>
  );
});

const styles = StyleSheet.create({
  card: { padding: themeVars.space_xl, gap: themeVars.space_sm, backgroundColor: themeVars.color_fill },
  cover: {
    width: '100%',
    aspectRatio: 1.95,
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_fill_base,
  },
  ribbon: { position: 'absolute', top: 0, right: 0 },
  name: { ...themeText.title, lineHeight: 24, fontWeight: '500' },
  text: { ...themeText.fact, lineHeight: 18 },
});
