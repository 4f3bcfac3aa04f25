import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '../../../../component/buttons/Touch';
import { getBaseConfig } from '../../../../core/environment';
import { millToString2 } from '../../../../core/timeUtils';
import { CachedImage } from '../../../../component/CachedImages';
import { DrawSepLine } from '../../../../component/rows/DrawSepLine';
import { StatusRibbon } from '../../../../component/status/StatusRibbon';
import { themeText, themeVars } from '../../../../theme/theme';
import { usePageNavigation } from '../../../../navigation/PageContext';
import { serviceTag } from '../serviceTag';

/** A volunteer service as lists show it. */
export interface VolunteerServiceRecord {
  id: string;
  name: string;
  /** Server path of the cover. */
  cover?: string;
  status: string;
  address?: string | null;
  startTime: number;
  endTime: number;
  /** Places offered, and places taken. */
  recruitment?: number | null;
  enrollCount?: number | null;
}

const Figure = ({ label, count }: { label: string; count: number }) => (
  <Text style={styles.text} numberOfLines={1}>
    {label}
    <Text style={styles.count}>{count}</Text>人
  </Text>
);

/** One volunteer service; a tap opens it. */
export const VolunteerServiceItem = memo(function VolunteerServiceItem({ item }: { item: VolunteerServiceRecord }) {
  const navigation = usePageNavigation();
  const { id, name, cover, status, address, startTime, endTime } = item;
  const [recruitment, enrollCount] = [item.recruitment ?? 0, item.enrollCount ?? 0];
  const [text, color] = serviceTag(status);
  return (
    <>
      <Touch style={styles.card} onPress={() => navigation.navigate('VolunteerServiceDetail', { id, title: name })}>
        <View>
          <CachedImage
            source={{ uri: cover && getBaseConfig() + cover }}
            fallbackSource={require('../../../../images/activity/cover.png')}
            placeholderSize="big"
            style={styles.cover}
          />
          <StatusRibbon text={text} statusColor={color} style={styles.ribbon} />
        </View>
        <Text style={styles.name} numberOfLines={3}>
          {name}
        </Text>
        <Text style={styles.text} numberOfLines={1}>
          活动地点：{address || '--'}
        </Text>
        <View style={styles.time}>
          <Text style={styles.text}>服务时间：{millToString2(startTime) ?? '--'} ~ </Text>
          <Text style={styles.text}>{millToString2(endTime) ?? '--'}</Text>
        </View>
        <View style={styles.figures}>
          <Figure label="招募人数：" count={recruitment} />
          <Figure label="已招募： " count={enrollCount} />
          <Figure label="剩余名额： " count={recruitment - enrollCount} />
        </View>
      </Touch>
      {DrawSepLine()}
    </>
  );
});

const styles = StyleSheet.create({
  card: {
    padding: themeVars.space_xl,
    gap: themeVars.space_md,
    backgroundColor: themeVars.color_fill,
  },
  cover: {
    width: '100%',
    aspectRatio: 1.95,
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_fill_base,
  },
  ribbon: { position: 'absolute', top: 0, right: 0 },
  name: { ...themeText.title, lineHeight: 24, fontWeight: '500' },
  text: { ...themeText.fact, lineHeight: 18 },
  time: { flexDirection: 'row', flexWrap: 'wrap' }, // large letters need two lines
  figures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: themeVars.space_md,
  },
  count: { color: themeVars.color_brand },
});
