/*
 * Draws one activity as a card with five lines of text, and a tap goes to `DQHDDetail` with the
 * record's id and title. The record comes in as a prop, the user's id from the store, because the
 * last line says whether this user may enrol.
 */
import { memo } from 'react';
import { Text } from 'react-native';
import { cardText, GatheringCard } from '~/container/community/gatherings/components/GatheringCard';
import { millToString2 } from '~/core/timeUtils';
import { usePageNavigation } from '~/navigation/PageContext';
import { useStoreState } from '~/store/store';
import type { DQHDRecord } from '../api';
import { activityState, audienceOf } from '../states';

/** One activity of a service centre; a tap opens it. */
export const DQHDItem = memo(function DQHDItem({ item }: { item: DQHDRecord }) {
  const navigation = usePageNavigation();
  const userId = useStoreState(({ myMes }) => myMes.id);
  const { id, title, status, address, startDate, endDate, applyEndDate, applyCount, coverList } = item;
  // Each line doubles as the React key of its text. The labels in front keep the keys apart even
  // when several values are missing and read `--`.
  const lines = [
    `活动地点：${address || '--'}`,
    `活动时间：${millToString2(startDate) ?? '--'} ~ ${millToString2(endDate) ?? '--'}`,
    `活动人数：${applyCount ?? 0}人`,
    `报名时间：截止${millToString2(applyEndDate) ?? '--'}`,
    `可报名对象：${audienceOf(item, userId)}`,
  ];
  return (
    <GatheringCard
      cover={coverList?.[0]?.coverUrl}
      name={title}
      state={activityState(status)}
      onPress={() => navigation.navigate('DQHDDetail', { id, title })}
    >
      {lines.map((line) => (
        <Text key={line} style={cardText} numberOfLines={2}>
          {line}
        </Text>
      ))}
    </GatheringCard>
  );
});
