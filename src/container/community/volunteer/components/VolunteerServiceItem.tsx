/*
 * Draws one volunteer service as a card in a list, with its state, place, time and numbers of
 * people. Everything comes from the row itself, and a tap opens the page of the service.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { cardText, GatheringCard } from '~/container/community/gatherings/components/GatheringCard';
import { millToString2 } from '~/core/timeUtils';
import { usePageNavigation } from '~/navigation/PageContext';
import { lines } from '~/theme/lines';
import { themeVars } from '~/theme/theme';
import type { ServiceRow } from '../api';
import { serviceState } from '../states';

/**
 * The count is nested in the outer text, so it stays in the same line and changes only its colour.
 */
const Figure = ({ label, count }: { label: string; count: number }) => (
  <Text style={cardText} numberOfLines={lines(1)}>
    {label}
    <Text style={styles.count}>{count}</Text>人
  </Text>
);

/** One volunteer service; a tap opens it. */
export const VolunteerServiceItem = memo(function VolunteerServiceItem({ item }: { item: ServiceRow }) {
  // Taken from the context, so that a list hands over the item alone and no new callback defeats
  // memo.
  const navigation = usePageNavigation();
  // The name goes along as the title, which gives the detail page a heading before its record has
  // come.
  const { id, name, cover, status, address, startTime, endTime } = item;
  // Missing numbers count as 0, so the places left can be worked out: 30 offered and 12 taken
  // leave 18.
  const [recruitment, enrollCount] = [item.recruitment ?? 0, item.enrollCount ?? 0];
  return (
    <GatheringCard
      cover={cover}
      name={name}
      state={serviceState(status)}
      onPress={() => navigation.navigate('VolunteerServiceDetail', { id, title: name })}
    >
      <Text style={cardText} numberOfLines={lines(1)}>
        活动地点：{address || '--'}
      </Text>
      <View style={styles.time}>
        <Text style={cardText}>服务时间：{millToString2(startTime) ?? '--'} ~ </Text>
        <Text style={cardText}>{millToString2(endTime) ?? '--'}</Text>
      </View>
      <View style={styles.figures}>
        <Figure label="招募人数：" count={recruitment} />
        <Figure label="已招募： " count={enrollCount} />
        <Figure label="剩余名额： " count={recruitment - enrollCount} />
      </View>
    </GatheringCard>
  );
});

const styles = StyleSheet.create({
  time: { flexDirection: 'row', flexWrap: 'wrap' }, // large letters need two lines
  figures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: themeVars.space_md,
  },
  count: { color: themeVars.color_brand },
});
