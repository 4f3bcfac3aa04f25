/*
 * Shows one broadcast: a stage on top, its facts below. `LiveDetail` loads the record and counts
 * rounds; `Stage` asks `stageOf` what this user gets, which is a player, a line of text or the
 * button to begin. Pulling down and retrying both read the record first and raise the round
 * afterwards, and the new round replaces the player.
 */
import { useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { BackButton } from '~/component/bars/BackButton';
import { Touch } from '~/component/buttons/Touch';
import { IconFont } from '~/component/pictures/IconFont';
import { Fact } from '~/component/rows/Fact';
import { SectionCard } from '~/component/rows/SectionCard';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { callOnceInInterval } from '~/core/tapGuard';
import { millToDay } from '~/core/timeUtils';
import { wait } from '~/core/wait';
import type { PageProps } from '~/navigation/navigation.types';
import { useCovered, useReturn } from '~/navigation/PageContext';
import { host } from '~/platform/host';
import { LivePlayer } from '~/platform/livePlayer';
import { store } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { coverHeight } from '~/theme/window';
import { broadcast, type LiveRecord } from '../api';
import { stageOf } from '../states';

const nothing: Partial<LiveRecord> = {};

/** The player, what stands in its place, or the way to begin one's own broadcast. */
function Stage({ live, round }: { live: Partial<LiveRecord>; round: number }) {
  // Read once when the stage mounts; `stageOf` needs it to tell the host from the other viewers.
  const [ownId] = useState(() => store.getState().myMes.id);
  const { text, begin, url } = stageOf(live, ownId);
  /** Under another page it would still be heard. */
  const [isCovered, setCovered] = useState(false);
  // Covering the page unmounts the player, and coming back mounts a new one. These hooks have to
  // stay above the early returns, since React needs the same hooks on each render.
  useCovered(() => setCovered(true));
  useReturn(() => setCovered(false));
  if (isCovered) return null;
  // A changed `key` makes React drop the old player and mount another, even if the address is the
  // same.
  if (url) return <LivePlayer key={round} url={url} style={StyleSheet.absoluteFill} />;
  // Without a text this yields false, which draws nothing: the stage stays an empty area.
  if (!begin) return !!text && <Text style={styles.white}>{text}</Text>;
  return (
    <Touch
      style={styles.begin}
      onPress={() => callOnceInInterval(() => host.RTModule.RNOpenOnline(JSON.stringify(live)))}
    >
      <IconFont name="play" color={themeVars.color_fill} />
      <Text style={styles.white}>点击开始直播</Text>
    </Touch>
  );
}

/** One live broadcast. */
export default function LiveDetail({ navigation, params: { id } }: PageProps<'LiveDetail'>) {
  const window = useWindowDimensions();
  // Until a record has come, the empty one stands in, so the fields below can be read without
  // checks.
  const { record: live = nothing, view, load, renew } = useRecord(() => broadcast(id));
  const [refreshing, setRefreshing] = useState(false);
  /** A stream that has broken off begins again in a new player only: each time the user asks, there is one. */
  const [round, setRound] = useState(0);
  const beginAnew = () => setRound((before) => before + 1);
  const refresh = async () => {
    setRefreshing(true);
    // The new player waits for `renew`, so that it starts with the address just read. The pause
    // keeps the spinner for at least 800 ms: a reply after 300 ms still shows it for 800, one
    // after 2000 ms for 2000.
    await Promise.all([renew().then(beginAnew), wait(800)]);
    setRefreshing(false);
  };
  const { startDate, endDate } = live;
  // Needs both ends; if either is missing or zero, the value stays empty instead of showing half a
  // range.
  const time = startDate && endDate ? `${millToDay(startDate)} 至 ${millToDay(endDate)}` : '';
  // The stage stands outside the status view, so the back button remains within reach while the
  // record loads or has failed.
  return (
    <View style={styles.page}>
      <View style={[styles.stage, { height: coverHeight(window, 16 / 9) }]}>
        <Stage live={live} round={round} />
        <View style={styles.back}>
          <BackButton onPress={() => navigation.goBack()} />
        </View>
      </View>
      <RequestStatusView {...view} onReload={() => void load().then(beginAnew)}>
        <ScrollView refreshControl={<RefreshControl refreshing={refreshing} onRefresh={() => void refresh()} />}>
          <SectionCard style={styles.facts}>
            <Text style={styles.heading}>{live.subject}</Text>
            {!!live.sourceContentName && <Fact icon="video" label="主播" value={live.sourceContentName} />}
            <Fact icon="mine" label="发起人" value={live.createdName} />
            <Fact icon="location" label="直播地点" value={live.location} lines={3} />
            <Fact icon="clock" label="直播时间" value={time} lines={2} />
          </SectionCard>
          <SectionCard style={styles.brief}>
            <Text style={styles.heading}>直播简介</Text>
            <Text style={themeText.body}>{live.brief}</Text>
          </SectionCard>
        </ScrollView>
      </RequestStatusView>
    </View>
  );
}

/**
 * `back` is taken out of the layout so that it doesn't push the centred content aside. It comes
 * after the stage in the tree and so lies above the player, which fills the whole area.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  stage: { alignItems: 'center', justifyContent: 'center', backgroundColor: themeVars.color_stage },
  back: { position: 'absolute', top: 0, left: 0 },
  begin: { alignItems: 'center', gap: themeVars.space_md },
  white: { ...themeText.body, textAlign: 'center', color: themeVars.color_fill },
  facts: { gap: 21 },
  brief: { marginTop: themeVars.space_md, gap: themeVars.space_lg },
  heading: { ...themeText.title, fontWeight: 'bold' },
});
