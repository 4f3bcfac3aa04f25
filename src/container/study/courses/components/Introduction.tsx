/*
 * Shows the first facts of a course: title, likes, number of participants, teacher, subscription
 * and description. The course record, its request status and the actions come in from `useCourse`
 * through the props; the like state comes from `useLike`, fed with the same record. The page can
 * be drawn before the record is there, so each value read from it has a fallback. A like that went
 * through reloads the record, and subscribing is left to `takePart`.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { LikeButton } from '~/component/buttons/LikeButton';
import { Touch } from '~/component/buttons/Touch';
import { CachedImage } from '~/component/CachedImages';
import { IconFont } from '~/component/pictures/IconFont';
import { DrawSepLine } from '~/component/rows/DrawSepLine';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { getBaseConfig } from '~/core/environment';
import { useLike } from '~/service/likes';
import { themeText, themeVars } from '~/theme/theme';
import type { useCourse } from '../useCourse';

/**
 * Takes the whole result of `useCourse`, so the parent can spread it in. `title` comes apart from
 * the record and can therefore be shown while the record is still loading.
 */
interface IntroductionProps extends ReturnType<typeof useCourse> {
  id: string;
  title: string;
}

/**
 * Once subscribed, the button is disabled and loses its plus sign, so there is no way back from
 * here. The caller passes `baseIsSubscribe !== false`: a missing record or field counts as
 * subscribed, and the button can be pressed only after the server has plainly said `false`.
 */
function SubscribeButton({ subscribed, onPress }: { subscribed: boolean; onPress: () => unknown }) {
  return (
    <Touch disabled={subscribed} style={[styles.subscribe, subscribed && styles.subscribed]} onPress={onPress}>
      {!subscribed && <IconFont name="plus" size={12} color={themeVars.color_fill} />}
      <Text style={[styles.subscribeTitle, subscribed && styles.subscribedTitle]}>
        {subscribed ? '已订阅' : '订阅'}
      </Text>
    </Touch>
  );
}

/** What a course is about, and who teaches it. */
export function Introduction({ id, title, record: course, teacher, view, load, takePart }: IntroductionProps) {
  // Has to stay above the early return below, since hooks must run in the same order at each
  // render; it therefore also runs while `course` is undefined.
  const { alreadyLike, likeCount, likeOnPress } = useLike(id, course, 'COURSE');
  const like = async () => {
    // The reload waits for the like to be reported as done; a falsy result leaves the record as it
    // is.
    if (await likeOnPress()) await load(true);
  };
  // The status view takes over only when there is no record and nothing is loading. While loading,
  // the page stands with 0 participants and the fallback head; a record that is already there
  // stays visible whatever the status says.
  if (!course && view.status !== 'loading') return <RequestStatusView {...view} />;
  return (
    <ScrollView style={styles.page}>
      <View style={styles.head}>
        {!!title && <Text style={styles.title}>{title}</Text>}
        <View style={styles.row}>
          <LikeButton number={likeCount || ''} isLike={alreadyLike} onPress={like} />
          <Text style={styles.count}>{course?.studyCount || 0}人参与</Text>
        </View>
        <View style={styles.row}>
          <CachedImage
            source={{ uri: teacher?.avatar ? getBaseConfig() + teacher.avatar : undefined }}
            fallbackSource={require('~/images/head_88x88.png')}
            showPlaceholder={false}
            style={styles.avatar}
          />
          <View style={styles.teacher}>
            <Text style={styles.name} numberOfLines={1}>
              {teacher?.name}
            </Text>
            {!!teacher?.description && <Text style={themeText.fact}>{teacher.description}</Text>}
          </View>
          <SubscribeButton subscribed={course?.baseIsSubscribe !== false} onPress={takePart} />
        </View>
      </View>
      {!!course?.description && (
        <>
          {DrawSepLine()}
          <View style={styles.head}>
            <Text style={styles.heading} accessibilityRole="header">
              微课介绍
            </Text>
            <Text style={themeText.reading}>{course.description}</Text>
          </View>
        </>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  head: { padding: themeVars.space_xl, gap: themeVars.space_lg },
  title: themeText.title,
  row: { flexDirection: 'row', alignItems: 'center' },
  count: { ...themeText.fact, marginLeft: 20 },
  avatar: { width: 32, height: 32, borderRadius: 16, backgroundColor: themeVars.color_fill_base },
  teacher: { flex: 1, marginHorizontal: themeVars.space_lg },
  name: themeText.body,
  subscribe: {
    minWidth: 72,
    minHeight: 32,
    paddingHorizontal: themeVars.space_sm,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: themeVars.space_xs,
    borderRadius: themeVars.radius_xs,
    backgroundColor: themeVars.color_brand,
  },
  subscribed: { backgroundColor: themeVars.color_place },
  subscribeTitle: { ...themeText.body, color: themeVars.color_fill },
  subscribedTitle: { color: themeVars.color_text_dark_gray },
  heading: { ...themeText.title, fontWeight: 'bold' },
});
