import { useCallback, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CachedImage } from '~/component/CachedImages';
import { PullControl } from '~/component/lists/PullControl';
import { ArrowIcon } from '~/component/rows/ArrowIcon';
import type { CmsChannel } from '~/container/information/news/api';
import { getBaseConfig } from '~/core/environment';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import { firstArticles, shownName, subChannels, type CmsContentRow } from './api';

const pictureWidth = 120;

interface ChannelSectionProps {
  params: CmsChannel;
  /** Grows with each refresh of the feed. */
  round: number;
}

/** A channel by its name and its first three articles. Without an answer it isn't there. */
function ChannelSection({ params, round }: ChannelSectionProps) {
  const navigation = usePageNavigation();
  const { width } = useWindowDimensions();
  const [rows, setRows] = useState<CmsContentRow[]>();
  const newest = useRef(0);
  const getData = useCallback(() => {
    const asked = ++newest.current;
    firstArticles(params.path).then(
      (found) => asked === newest.current && setRows(found.slice(0, 3)),
      () => asked === newest.current && setRows((held) => held ?? []),
    );
  }, [params.path]);
  useEffect(getData, [getData, round]);
  if (!rows) return null;
  const longest = 4 * Math.floor((width - 148) / 18) - 2;
  const cut = (title = '') => (title.length > longest ? `${title.slice(0, longest)}......` : title);
  return (
    <View style={styles.section}>
      <Touch
        accessibilityLabel={`${params.name} 更多`}
        style={styles.heading}
        onPress={() => navigation.navigate('HeartMore', { title: params.name, params })}
      >
        <Text style={styles.name}>{params.name}</Text>
        <Text style={themeText.secondary}>更多</Text>
        <ArrowIcon />
      </Touch>
      {rows.map(({ id, title, coverPicture }) => (
        <Touch key={id} style={styles.row} onPress={() => navigation.navigate('News', { id, title: '' })}>
          {!!coverPicture && (
            <CachedImage source={{ uri: getBaseConfig() + coverPicture }} resizeMode="contain" style={styles.picture} />
          )}
          <Text style={[styles.title, !coverPicture && styles.alone]}>{cut(title)}</Text>
        </Touch>
      ))}
    </View>
  );
}

/** A channel that holds channels: one section for each. Failures are silent and leave what was shown. */
export function ChannelSectionList({ params: { path } }: { params: Pick<CmsChannel, 'path'> }) {
  const [channels, setChannels] = useState<CmsChannel[]>([]);
  const [refreshing, setRefreshing] = useState(false);
  const [round, setRound] = useState(0);
  const load = useCallback(
    () =>
      subChannels(path)
        .then((found) => {
          setChannels(found.map((channel) => ({ ...channel, name: shownName(channel) })));
          setRound((count) => count + 1);
        })
        .catch(() => {})
        .finally(() => setRefreshing(false)),
    [path],
  );
  useEffect(() => void load(), [load]);
  const refresh = () => {
    setRefreshing(true);
    void load();
  };
  return (
    <ScrollView style={styles.feed} refreshControl={<PullControl refreshing={refreshing} onRefresh={refresh} />}>
      {channels.map((channel) => (
        <ChannelSection key={channel.id} params={channel} round={round} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  feed: { flex: 1 },
  section: { marginBottom: themeVars.space_md, backgroundColor: themeVars.color_fill },
  heading: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_xs,
    paddingHorizontal: themeVars.space_xl,
  },
  name: { ...themeText.reading, flex: 1, fontWeight: 'bold' },
  row: {
    flexDirection: 'row',
    gap: themeVars.space_lg,
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_lg,
    borderTopWidth: 1,
    borderTopColor: themeVars.color_border,
  },
  picture: { width: pictureWidth, height: 78 },
  title: { ...themeText.reading, flex: 1 },
  alone: { minHeight: 60 },
});
