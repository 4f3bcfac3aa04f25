import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { TabLabelProps } from '~/component/bars/Tab';
import { Tabs } from '~/component/bars/Tabs';
import { CacheableImage } from '~/component/LGWidget/CacheableImage';
import { DrawSepLine } from '~/component/rows/DrawSepLine';
import { StatusView, type LoadStatus } from '~/component/status/StatusView';
import type { CmsChannel } from '~/container/information/news/api';
import { shownName } from '~/container/study/channels/api';
import { ChannelSectionList } from '~/container/study/channels/ChannelSectionList';
import { getBaseConfig } from '~/core/environment';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { channelView, topicChannels, type CmsChannelView } from '../api';
import { ChannelArticleList } from '../components/ChannelArticleList';

/** The introduction of a topic; one that says nothing takes no room. */
function Introduction({ channelName, remark, channelCover }: CmsChannelView) {
  if (!channelName && !remark && !channelCover) return null;
  return (
    <View style={styles.head}>
      {!!channelCover && <CacheableImage source={{ uri: getBaseConfig() + channelCover }} style={styles.cover} />}
      <View style={styles.texts}>
        {!!channelName && <Text style={styles.name}>{channelName}</Text>}
        {!!remark && (
          <Text style={styles.remark} numberOfLines={4}>
            {remark}
          </Text>
        )}
      </View>
      {DrawSepLine()}
    </View>
  );
}

const Channel = ({ channel }: TabLabelProps & { channel: CmsChannel }) =>
  channel.canAddContent ? <ChannelArticleList params={channel} /> : <ChannelSectionList params={channel} />;

/** A special topic, with a tab for each of its channels. */
export default function Heart({ params: { channel = 'bwcx', id = '' } }: PageProps<'Heart'>) {
  const [status, setStatus] = useState<LoadStatus>('init');
  const [channels, setChannels] = useState<CmsChannel[]>([]);
  const [view, setView] = useState<CmsChannelView>({});
  const load = useCallback(async () => {
    setStatus('request');
    try {
      setChannels(await topicChannels(channel));
      setStatus('success');
    } catch {
      setStatus('fail');
    }
    channelView(id).then(setView, () => {}); // the topic does without
  }, [channel, id]);
  useEffect(() => void load(), [load]);
  return (
    <StatusView status={status} hasData={!!channels.length} onErrorLoad={load}>
      <Introduction {...view} />
      <Tabs>
        {channels.map((entry) => (
          <Channel key={entry.id} tabLabel={shownName(entry)} channel={entry} />
        ))}
      </Tabs>
    </StatusView>
  );
}

const styles = StyleSheet.create({
  head: { backgroundColor: themeVars.color_fill },
  cover: { width: '100%', height: 112 },
  texts: { paddingHorizontal: themeVars.space_xl, paddingVertical: themeVars.space_lg, gap: themeVars.space_md },
  name: { ...themeText.title, fontWeight: 'bold' },
  remark: { ...themeText.fact, lineHeight: 16, textAlign: 'justify' },
});
