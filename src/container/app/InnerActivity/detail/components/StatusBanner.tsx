/*
 * Shows a strip that says how the activity stands and, when the record has operation set, what to
 * do next. bannerOf works out both texts from the record and the clock and needs no rendering.
 * StatusBanner takes the record from useActivity, draws whichever texts are not empty and
 * remembers whether the strip was closed.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { IconFont } from '~/component/pictures/IconFont';
import type { ActivityRecord } from '~/container/app/InnerActivity/api';
import { look } from '~/container/app/InnerActivity/look';
import { useActivity } from '~/container/app/InnerActivity/useActivity';
import { letterEdge, themeVars } from '~/theme/theme';
import { beginsSoon } from '../joining';
import { useJoinTime } from '../useJoinTime';

export function bannerOf(activity: Partial<ActivityRecord>): { title?: string; hint?: string } {
  const { progressStatus = 0, activityStatus, operation } = activity;
  // Soon means at most 15 minutes ahead: with a start at 10:00 both texts change from 9:45 on.
  const soon = progressStatus === 1 && beginsSoon(activity);
  // Both lists are indexed by progressStatus; the empty entry at 0 serves a record that is still
  // loading.
  const titles = ['', soon ? '活动即将开始' : '活动未开始', '活动已经开始', '活动已经结束'];
  const hints = ['', soon ? hintNow : '', hintNow, '请填写活动总结以及上传活动照片'];
  return {
    title: activityStatus === 2 ? '活动已经取消' : titles[progressStatus],
    hint: operation ? hints[progressStatus] : '',
  };
}
const hintNow = '请及时处理参会人员签到情况';

/** Where the activity stands, and what is due now; until the user closes it. */
export function StatusBanner() {
  const activity = useActivity();
  useJoinTime(activity);
  const { title, hint } = bannerOf(activity);
  // Held in this component alone, so a banner that is mounted anew shows again.
  const [closed, setClosed] = useState(false);
  // Has to stay below the hooks, which React needs in the same order on each render. Without any
  // text no empty strip is left.
  if (closed || !(title || hint)) return null;
  return (
    <View style={styles.banner}>
      <View style={styles.texts}>
        {!!title && <Text style={styles.title}>{title}</Text>}
        {!!hint && <Text style={styles.hint}>{hint}</Text>}
      </View>
      <Touch accessibilityLabel="关闭提示" onPress={() => setClosed(true)}>
        <IconFont name="close" size={16} color={themeVars.color_fill} />
      </Touch>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_lg,
    backgroundColor: look.category,
  },
  texts: { flex: 1, gap: themeVars.space_md },
  title: { ...letterEdge, fontSize: themeVars.font_size_nav_heading, fontWeight: 'bold', color: themeVars.color_fill },
  hint: {
    ...letterEdge,
    fontSize: themeVars.font_size_caption_sm,
    fontWeight: 'bold',
    color: themeVars.color_fill,
  },
});
