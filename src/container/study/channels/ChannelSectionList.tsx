/*
 * Shows a channel's sub-channels as sections, each with a heading that leads to the full list and
 * a few articles that open on a tap. The outer list loads the channels, and every section then
 * loads its own articles. A pull reloads only the channels; the new array is handed down as
 * `round`, and that change makes the sections already on screen load again. Sections with rows
 * keep them while they reload.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CachedImage } from '~/component/CachedImages';
import { PullControl } from '~/component/lists/PullControl';
import { ArrowIcon } from '~/component/rows/ArrowIcon';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import type { CmsChannel } from '~/container/information/news/api';
import { getBaseConfig } from '~/core/environment';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import { firstArticles, shownName, subChannels } from './api';

const pictureWidth = 120;
/**
 * Kept outside the components, so both requests get the same object on every render.
 */
const quiet = { onFailure() {} };

interface ChannelSectionProps {
  params: CmsChannel;
  /** Another one with each refresh of the feed. */
  round: unknown;
}

/** A channel by its name and its first three articles. Until they have come, or failed, it isn't there. */
function ChannelSection({ params, round }: ChannelSectionProps) {
  const navigation = usePageNavigation();
  const { width } = useWindowDimensions();
  // The query for articles names no size, so the cut to three is made here.
  const { record: rows, view, load } = useRecord(async () => (await firstArticles(params.path)).slice(0, 3), quiet);
  // Starts with the current round, so the effect does not ask for a second load when the section
  // first appears.
  const shown = useRef(round);
  useEffect(() => {
    // The effect also runs when `load` changes; comparing the rounds keeps that from causing a
    // request.
    if (shown.current !== round) void load(true);
    shown.current = round;
  }, [load, round]);
  // Must stay below the hooks, which have to run in the same order on every render. A first load
  // that failed passes this line and is left to the status view.
  if (!rows && view.status === 'loading') return null;
  // Follows the window's width: at 360 it is 4 * floor(212 / 18) - 2 = 42, so a title of 43
  // characters is cut to 42 plus the dots.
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
      <RequestStatusView {...view}>
        {rows?.map(({ id, title, coverPicture }) => (
          <Touch key={id} style={styles.row} onPress={() => navigation.navigate('News', { id, title: '' })}>
            {!!coverPicture && (
              <CachedImage
                source={{ uri: getBaseConfig() + coverPicture }}
                resizeMode="contain"
                style={styles.picture}
              />
            )}
            <Text style={[styles.title, !coverPicture && styles.alone]}>{cut(title)}</Text>
          </Touch>
        ))}
      </RequestStatusView>
    </View>
  );
}

/** A channel that holds channels: one section for each. A refresh that fails is silent and leaves what was shown. */
export function ChannelSectionList({ params: { path } }: { params: Pick<CmsChannel, 'path'> }) {
  const { record: channels, view, load } = useRecord(() => subChannels(path), quiet);
  const [refreshing, setRefreshing] = useState(false);
  const refresh = async () => {
    setRefreshing(true);
    await load(true);
    // The spinner waits for the channels only; the sections start their own requests after the new
    // list is rendered.
    setRefreshing(false);
  };
  return (
    <RequestStatusView {...view}>
      <ScrollView
        style={styles.feed}
        refreshControl={<PullControl refreshing={refreshing} onRefresh={() => void refresh()} />}
      >
        {channels?.map((channel) => (
          <ChannelSection key={channel.id} params={{ ...channel, name: shownName(channel) }} round={channels} />
        ))}
      </ScrollView>
    </RequestStatusView>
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
