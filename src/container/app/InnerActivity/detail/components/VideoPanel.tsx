/*
 * Draws the area at the top of an activity, which offers joining, a row of replays or a short
 * text. panelOf reduces the record, the clock and the number of replays to one state, and
 * PanelContent draws what belongs to that state. Two frames wrap it: V20VideoPanel lays it over
 * the cover and passes a watermark, VideoPanel puts it on a plain ground without one. Each frame
 * also decides how the address of a replay is completed before the player gets it.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CacheableImage } from '~/component/LGWidget/CacheableImage';
import { IconFont } from '~/component/pictures/IconFont';
import { ifMeant } from '~/component/popups/ifMeant';
import type { ActivityRecord } from '~/container/app/InnerActivity/api';
import { look } from '~/container/app/InnerActivity/look';
import { useActivity, useActivityVideos } from '~/container/app/InnerActivity/useActivity';
import { getBaseConfig } from '~/core/environment';
import { getServerSetting } from '~/core/request/serverSetting';
import { callOnceInInterval } from '~/core/tapGuard';
import { usePageNavigation } from '~/navigation/PageContext';
import { playFilm } from '~/platform/player';
import { store } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { coverHeight } from '~/theme/window';
import { coverOf, standingHeight } from '../cover';
import { beginsSoon, joinActivity, type Watermark } from '../joining';
import { useJoinTime } from '../useJoinTime';

type Activity = Partial<ActivityRecord>;

/** What the panel offers now. */
export function panelOf(activity: Activity, replays: number): 'waiting' | 'join' | 'replays' | 'over' | 'empty' {
  const { progressStatus } = activity;
  // An activity not yet started can be joined from 15 minutes before its start, so 14 minutes
  // ahead already gives 'join' and 16 still 'waiting'.
  if (progressStatus === 1 && !beginsSoon(activity)) return 'waiting';
  if (progressStatus === 1 || progressStatus === 2) return 'join';
  if (progressStatus === 3) return replays ? 'replays' : 'over';
  // Reached with any other progressStatus, also with none while the record is loading.
  return 'empty';
}
const texts = { waiting: '活动未开始', over: '活动已结束' };
/**
 * Tiles take these in turn and begin again after the last, so there may be more replays than
 * tints.
 */
const tints = look.replays;

function useWatermark(): Watermark {
  const [shown, setShown] = useState(false);
  // Read once, when the panel mounts; a later change in the store does not reach the mark.
  const [identity] = useState(() => String(store.getState().myMes.identity ?? ''));
  // Until the setting has arrived, and also when asking for it fails, no watermark is shown.
  useEffect(() => {
    getServerSetting<{ watermark?: unknown }>('video.config.toggle').then(
      (value) => setShown(!!value?.watermark),
      () => {}, // then there is none
    );
  }, []);
  // An identity of '12345' gives '2345'; one of four characters or fewer gives nothing, as the
  // suffix would otherwise reveal the whole of it.
  return { showActivityWaterMark: shown, IDSuffix: identity.length > 4 ? identity.slice(-4) : '' };
}

interface PanelProps {
  /**
   * More than decoration: joinActivity lets users who are not of type MEMBER past the sign-in
   * check only when a mark is given, even one that is not shown.
   */
  mark?: Watermark;
  /** The address that the player gets for a replay. */
  replayUrl: (playUrl: string) => string;
  /**
   * Space above the replays in pixels, which keeps them clear of a header lying over the panel.
   */
  top?: number;
}

function PanelContent({ mark, replayUrl, top = 0 }: PanelProps) {
  const navigation = usePageNavigation();
  const activity = useActivity();
  useJoinTime(activity);
  const replays = useActivityVideos();
  const state = panelOf(activity, replays.length);
  // Joining is confirmed first; the guard inside then keeps quick repeated taps from opening it
  // twice.
  if (state === 'join') {
    return (
      <Touch
        accessibilityLabel="进入活动"
        style={styles.play}
        onPress={() =>
          ifMeant('确定进入活动？', () => callOnceInInterval(() => joinActivity(navigation, activity, mark)))
        }
      >
        <IconFont name="play" size={56} color={themeVars.color_fill} />
      </Touch>
    );
  }
  if (state === 'replays') {
    // The place is part of the key because two replays may share an address.
    return (
      <ScrollView horizontal style={{ marginTop: top }} contentContainerStyle={styles.replays}>
        {replays.map(({ playUrl }, place) => (
          <Touch
            key={playUrl + place}
            accessibilityLabel={`回放${place + 1}`}
            style={[styles.replay, { backgroundColor: tints[place % tints.length] }]}
            onPress={() => callOnceInInterval(() => playFilm({ url: replayUrl(playUrl) }))}
          >
            <IconFont name="play" size={32} color={themeVars.color_fill} />
          </Touch>
        ))}
      </ScrollView>
    );
  }
  // Other types of activity get no text, though joining and replays above do not depend on the
  // type.
  const isVideo = activity.type === 'MEETING' || activity.type === 'LIVE';
  // Only 'waiting', 'over' and 'empty' are left here; ruling out 'empty' makes the state a valid
  // key of texts.
  return state !== 'empty' && isVideo && <Text style={styles.text}>{texts[state]}</Text>;
}

/** The way into a meeting or broadcast, and to its replays, over the activity's cover. */
export function V20VideoPanel() {
  const window = useWindowDimensions();
  const mark = useWatermark();
  const { cover } = useActivity();
  // A replay address containing 'http' is used as it is, any other gets the base address put
  // before it.
  return (
    <View style={{ height: standingHeight(window) }}>
      <CacheableImage source={coverOf(cover)} style={StyleSheet.absoluteFill} />
      <View style={[StyleSheet.absoluteFill, styles.veil]} />
      <View style={styles.content}>
        <PanelContent mark={mark} replayUrl={(url) => (url.includes('http') ? url : getBaseConfig() + url)} />
      </View>
    </View>
  );
}

/** The same on plain ground, with room for the header that lies over it. */
export function VideoPanel() {
  const window = useWindowDimensions();
  return (
    <View style={[styles.content, styles.dark, { minHeight: coverHeight(window, 375 / 224) }]}>
      <PanelContent top={64} replayUrl={(url) => url} />
    </View>
  );
}

/**
 * The 'dark' style sets flex back to 0 and so has to follow 'content' in the style list. Replay
 * tiles are 16:9, as 180 × 9 / 16 = 101.25.
 */
const styles = StyleSheet.create({
  veil: { backgroundColor: look.veil },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  dark: { flex: 0, backgroundColor: themeVars.color_stage },
  play: { padding: themeVars.space_lg },
  replays: { flexGrow: 1, alignItems: 'center' },
  replay: { width: 180, height: 101.25, marginHorizontal: 8, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: themeVars.font_size_base, color: themeVars.color_fill },
});
