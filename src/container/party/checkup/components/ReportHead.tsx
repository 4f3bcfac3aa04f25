/*
 * Draws the head of the report: a gauge of marks around the score, the avatar overlapping its
 * lower edge, and a greeting with the grade. The grade is looked up in healthConfig by the health
 * status of the report and gives the colours, the face and the wording. Score, name and date come
 * from the report, whereas the avatar is that of the signed-in member in the store. The gauge is
 * plain positioned views, placed by angle on a circle.
 */
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { CachedImage } from '~/component/CachedImages';
import { IconFont } from '~/component/pictures/IconFont';
import { look } from '~/container/party/look';
import { getBaseConfig } from '~/core/environment';
import { millToDate } from '~/core/timeUtils';
import { useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import type { CheckupReport } from '../api';
import { healthConfig } from '../states';

/**
 * The indexes 0 to 23; both the angle of a mark and the score it stands for are derived from them.
 */
const ticks = Array.from({ length: 24 }, (_, place) => place);
/**
 * Shared by the marks and the size of the dial, which have to change together.
 */
const radius = 100;

/** How many marks of the gauge the score lights, counted from 0. */
export const lastTick = (score: number): number => Math.floor(score / (100 / ticks.length));

/** Marks around the score, from the lower left over the top to the lower right. */
const Gauge = ({ score, less, more }: { score: number; less?: string; more?: string }) => (
  <View style={styles.gauge} pointerEvents="none">
    {ticks.map((tick) => {
      // Mark 0 lies at -25 degrees and mark 23 at 205, so the arc spans 230 degrees and leaves a
      // gap at the bottom.
      const turn = 10 * tick - 25;
      const angle = (turn * Math.PI) / 180;
      // Angles are measured from the left, and top grows downwards. Mark 0 gets left 9.4 and top
      // 142.3, mark 23 gets left 190.6 and the same top, so the two ends stand level.
      const place = { left: radius - radius * Math.cos(angle), top: radius - radius * Math.sin(angle) };
      // The comparison includes the last mark: a score of 60 gives 14 and lights marks 0 to 14,
      // fifteen in all, and a score of 0 still lights the first.
      const backgroundColor = tick <= lastTick(score) ? less : more;
      return (
        <View key={tick} style={[styles.tick, place, { backgroundColor, transform: [{ rotate: `${turn}deg` }] }]} />
      );
    })}
  </View>
);

/** The score, whose it is, and what it means. */
export function ReportHead({ report }: { report: CheckupReport }) {
  const { width, height } = useWindowDimensions();
  // The stored avatar is a path, put behind the base address below; when it is empty, the address
  // is not built.
  const avatar = useStoreState(({ myMes }) => myMes.avatar);
  // May be undefined for an unknown or missing status; hence the optional access to it further
  // down, which leaves colours and words out.
  const grade = healthConfig[report.healthStatus ?? ''];
  const score = report.score ?? 0;
  // A hundredth of the shorter side, so turning the device does not change the sizes. On a screen
  // 390 wide it is 3.9, which makes the face 58.5 and the greeting 19.5.
  const step = Math.min(width, height) / 100;
  // Stays undefined without a grade, which a style array simply skips.
  const shadow = grade && {
    textShadowColor: grade.color,
    textShadowRadius: 6,
    textShadowOffset: { width: 0, height: 2 },
  };
  // The least height follows the width: 375 gives 292.5. It is a minimum, so larger text can still
  // stretch the head.
  return (
    <>
      <View style={[styles.head, { minHeight: (width * 585) / 750 }]}>
        <View style={styles.dial}>
          <Gauge score={score} less={grade?.less} more={grade?.more} />
          <Text style={[styles.score, { color: grade?.color }, shadow]} maxFontSizeMultiplier={1.2}>
            {score.toFixed(2)}
          </Text>
          <Text style={themeText.body}>我的体检分</Text>
          <Text style={themeText.fact}>{millToDate(report.endAt)}</Text>
        </View>
      </View>
      <View style={styles.avatarPlace}>
        <CachedImage
          source={{ uri: avatar && getBaseConfig() + avatar }}
          fallbackSource={require('~/images/mine/myHead.png')}
          style={styles.avatar}
        />
      </View>
      <View style={styles.greeting}>
        <IconFont name={grade?.face ?? ''} size={15 * step} color={grade?.color} />
        <View style={styles.words}>
          <Text style={{ ...themeText.title, fontSize: step * 5 }} numberOfLines={1}>
            Hi,{report.username}
          </Text>
          <Text style={{ ...themeText.body, fontSize: step * 5 }}>
            本次党员体检情况为：<Text style={{ color: grade?.color }}>{grade?.value}</Text>
          </Text>
        </View>
      </View>
    </>
  );
}

/**
 * Half of it serves as the corner radius, which makes the picture round.
 */
const avatarSize = 66;

/**
 * Marks are placed by their left edge, so the dial is 12 wider than the circle: the rightmost
 * begins at 199.6 and ends at 211.1, within 212. The bottom padding of the head and the negative
 * margin of the avatar are both 30, which lets the avatar overlap the head without touching the
 * dial.
 */
const styles = StyleSheet.create({
  head: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: themeVars.space_xl,
    paddingBottom: 30,
    backgroundColor: look.reportTop,
  },
  dial: { width: 2 * radius + 12, height: 2 * radius, alignItems: 'center', justifyContent: 'center' },
  gauge: { ...StyleSheet.absoluteFill },
  tick: { position: 'absolute', width: 11.5, height: 6, borderRadius: 3 },
  score: { fontSize: look.scoreSize, fontWeight: 'bold' },
  avatarPlace: { alignItems: 'center', marginTop: -30 },
  avatar: {
    width: avatarSize,
    height: avatarSize,
    borderRadius: avatarSize / 2,
    borderWidth: 3,
    borderColor: themeVars.color_fill,
    overflow: 'hidden',
    backgroundColor: themeVars.color_fill,
  },
  greeting: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: themeVars.space_lg,
    padding: themeVars.space_xl,
  },
  words: { flexShrink: 1, gap: themeVars.space_xs },
});
