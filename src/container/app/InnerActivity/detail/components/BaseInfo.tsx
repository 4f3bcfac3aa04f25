/*
 * Draws the head of an activity's page in three forms: one block for newer servers, and for older
 * ones a picture with texts over it or a pair of blocks around the leave status. Each form reads
 * the record itself through useActivity, so the callers pass no activity. Fact is imported from
 * component/rows here and not from InfoParts, which exports one of the same name; a change to the
 * latter does not show in this place.
 */
import { useEffect, useState } from 'react';
import { Image, StyleSheet, Text, useWindowDimensions, View, type TextStyle } from 'react-native';
import { Fact } from '~/component/rows/Fact';
import { StatusTag } from '~/component/status/StatusTag';
import { look } from '~/container/app/InnerActivity/look';
import { videoProvider } from '~/container/app/InnerActivity/planning/api';
import { calledOff, tagText } from '~/container/app/InnerActivity/states';
import { useActivity } from '~/container/app/InnerActivity/useActivity';
import { shortSpan, shownTime } from '~/core/timeSpan';
import { themeText, themeVars } from '~/theme/theme';
import { coverHeight } from '~/theme/window';
import { ActivityLeaveStatus } from './ActivityLeaveStatus';
import { ChipRow, InfoBlock, MeetingFacts } from './InfoParts';

/** What an activity is, who called it, where and when. */
export function V20ActivityBaseInfo() {
  const activity = useActivity();
  const [provider, setProvider] = useState('');
  // Asked once for each mount, whatever the type of the activity. Until the answer comes, provider
  // is '' and MeetingFacts draws nothing, because it compares with a fixed name.
  useEffect(() => {
    videoProvider().then(setProvider, () => {}); // then nobody sees the meeting's number
  }, []);
  // The tag lists may be missing and fall back to empty ones, for which ChipRow draws no row. The
  // meeting's facts are left out for the type COMMON alone, so a record whose type has not arrived
  // yet is passed on to MeetingFacts, which makes its own checks.
  return (
    <InfoBlock>
      <Text style={styles.title}>{activity.subject}</Text>
      <ChipRow colour={look.category} names={(activity.amTagList ?? []).map(({ name }) => name)} />
      <ChipRow colour={look.label} names={(activity.activityLabelList ?? []).map(({ labelName }) => labelName)} />
      <Fact icon="mine" label="发起人" value={activity.userName} />
      <Fact icon="location" label="活动地点" value={activity.address} lines={3} />
      <Fact icon="clock" label="活动时间" value={shortSpan(activity.startDate, activity.endDate)} lines={2} />
      {activity.type !== 'COMMON' && <MeetingFacts provider={provider} />}
    </InfoBlock>
  );
}

/** The activity's tags on one of an older server's pages, where no banner says that it was called off. */
function Tags({ style }: { style: TextStyle }) {
  const activity = useActivity();
  // Only activityStatus 2 brings the extra tag; the text from tagText stands beside it in either
  // case and shrinks if the line gets too long.
  return (
    <View style={styles.tags}>
      {activity.activityStatus === 2 && <StatusTag state={calledOff} />}
      <Text style={[styles.tagText, style]}>{tagText(activity)}</Text>
    </View>
  );
}

/** The same for a common activity of an older server, over a picture. */
export function CommonInfo() {
  // Both heights follow the window's width, so they are worked out anew when it changes. A width
  // of 375 gives a picture 264 high, and 750 gives 528.
  const window = useWindowDimensions();
  const activity = useActivity();
  // The picture is positioned absolutely and takes no room. The height of the ground comes from
  // the block of texts, with its minHeight as the least, and whatever of the picture reaches
  // beyond that is clipped.
  return (
    <View style={styles.ground}>
      <Image
        source={require('~/images/common/headerBackground.png')}
        style={[styles.picture, { height: (window.width * 264) / 375 }]}
      />
      <View style={[styles.over, { minHeight: coverHeight(window, 375 / 224) }]}>
        <Text style={[styles.title, styles.white]}>{activity.subject}</Text>
        <Tags style={styles.white} />
        <Fact style={styles.white} icon="mine" label="发起人" value={activity.userName} />
        <Fact style={styles.white} icon="location" label="活动地点" value={activity.address} lines={3} />
        <Fact
          style={styles.white}
          icon="clock"
          label="活动时间"
          value={activity.startDate ? `${shownTime(activity.startDate)} 至 ${shownTime(activity.endDate)}` : ''}
          lines={2}
        />
      </View>
    </View>
  );
}

/** The same for a meeting or broadcast of an older server. */
export function MeetingInfo({ provider }: { provider: string }) {
  // Unlike V20ActivityBaseInfo, this one does not ask for the provider but gets it from its
  // caller.
  const activity = useActivity();
  // ActivityLeaveStatus stands between the blocks and returns null when there is no leave, so they
  // then follow each other directly. Without a startDate the time is an empty text, not a lone
  // "至".
  return (
    <>
      <InfoBlock>
        <Text style={styles.title}>{activity.subject}</Text>
        <Tags style={themeText.body} />
      </InfoBlock>
      <ActivityLeaveStatus />
      <InfoBlock>
        <Fact icon="mine" label="发起人" value={activity.userName} />
        <Fact icon="location" label="活动地点" value={activity.address} lines={2} />
        <Fact
          icon="clock"
          label="活动时间"
          value={
            activity.startDate ? [shownTime(activity.startDate), '至', shownTime(activity.endDate)].join('  ') : ''
          }
          lines={2}
        />
        <MeetingFacts provider={provider} />
      </InfoBlock>
    </>
  );
}

/**
 * The styles for white text and for the picture serve CommonInfo only; title and the tag styles
 * are shared, so a change there shows in more than one form.
 */
const styles = StyleSheet.create({
  title: { fontSize: themeVars.font_size_nav_heading, fontWeight: '600', color: themeVars.color_text_base },
  tags: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_md },
  tagText: { flexShrink: 1 },
  white: { color: themeVars.color_fill },
  // long texts reach further down than the picture
  ground: { backgroundColor: themeVars.color_brand, overflow: 'hidden' },
  picture: { position: 'absolute', top: 0, width: '100%' },
  // clear of the header that lies over the page
  over: {
    paddingTop: 44,
    paddingBottom: themeVars.space_md,
    paddingHorizontal: themeVars.space_xl,
    justifyContent: 'center',
    gap: themeVars.space_md,
  },
});
