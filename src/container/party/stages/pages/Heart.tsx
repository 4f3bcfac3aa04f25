/*
 * Shows one topic, with an introduction on top and a tab for each channel below it. One request
 * brings the channels and another the introduction. Only the channels decide whether the page
 * counts as loaded, so a slow or failed introduction just leaves its place empty. Within a tab, a
 * flag of the channel chooses between a plain article list and a list of sections.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { TabLabelProps } from '~/component/bars/Tab';
import { Tabs } from '~/component/bars/Tabs';
import { CacheableImage } from '~/component/LGWidget/CacheableImage';
import { DrawSepLine } from '~/component/rows/DrawSepLine';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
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
  // Before an answer, or after a failed one, the page spreads an undefined record, so all three
  // props are missing and this line covers that too. The !! below keep an empty string from being
  // rendered outside a Text, which React Native does not allow.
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

const quiet = { onFailure() {} };

/** A special topic, with a tab for each of its channels. */
export default function Heart({ params: { channel = 'bwcx', id = '' } }: PageProps<'Heart'>) {
  const { record: channels = [], view } = useRecord(() => topicChannels(channel), quiet);
  const head = useRecord(() => channelView(id), quiet); // the topic does without
  // Either request may have failed, so one retry starts both.
  const retry = () => {
    view.onReload();
    void head.load();
  };
  // onReload has to follow the spread of view, whose own handler would reload the channels but not
  // the introduction.
  return (
    <RequestStatusView {...view} onReload={retry} hasData={!!channels.length}>
      <Introduction {...head.record} />
      <Tabs>
        {channels.map((entry) => (
          <Channel key={entry.id} tabLabel={shownName(entry)} channel={entry} />
        ))}
      </Tabs>
    </RequestStatusView>
  );
}

const styles = StyleSheet.create({
  head: { backgroundColor: themeVars.color_fill },
  cover: { width: '100%', height: 112 },
  texts: { paddingHorizontal: themeVars.space_xl, paddingVertical: themeVars.space_lg, gap: themeVars.space_md },
  name: { ...themeText.title, fontWeight: 'bold' },
  remark: { ...themeText.fact, lineHeight: 16, textAlign: 'justify' },
});
