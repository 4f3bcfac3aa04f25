/*
 * Draws the result of an exam as a ring with a text in its middle. With points, the ring fills by
 * score over total and a verdict appears if there is a mark to reach; without points, the text
 * counts right answers among the questions and the ring stays empty unless both a score and a
 * total are given.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Ring } from '~/container/study/components/Ring';
import { look } from '~/container/study/look';
import { themeText, themeVars } from '~/theme/theme';
import type { ExamResult } from '../result';

/**
 * The ring and the box around it share this size.
 */
const size = 150;

interface ScoreGaugeProps {
  result?: ExamResult;
  /** Without a mark nobody fails. */
  passScore?: number;
}

/** What the exam brought: points and whether they are enough, or how many answers were right. */
export function ScoreGauge({ result, passScore }: ScoreGaugeProps) {
  // Without a result the ring is empty and the text is "--分". A score of 45 out of 60 fills the
  // ring's share to 0.75, and with a `passScore` of 36 the verdict is 合格. The default total of 0
  // keeps the share at 0 instead of dividing by it.
  const { score, total = 0, hasNoScore, right, questions } = result ?? {};
  return (
    <View style={styles.gauge}>
      <Ring
        size={size}
        width={12}
        span={0.7}
        share={total && score ? score / total : 0}
        color={themeVars.color_brand}
        ground={look.gauge}
      />
      <Text style={styles.score} maxFontSizeMultiplier={1.2}>
        {hasNoScore ? `${right}/${questions?.length}` : (score ?? '--')}
        {!hasNoScore && <Text style={themeText.secondary}>分</Text>}
      </Text>
      {!hasNoScore && score !== undefined && !!passScore && (
        <Text style={styles.verdict} maxFontSizeMultiplier={1.2}>
          {score >= passScore ? '合格' : '不及格'}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  gauge: { width: size, height: size, alignItems: 'center', justifyContent: 'center', alignSelf: 'center' },
  score: { fontSize: themeVars.font_size_total, fontWeight: 'bold', color: themeVars.color_text_base },
  verdict: {
    paddingHorizontal: themeVars.space_md,
    borderWidth: 1,
    borderColor: themeVars.color_brand,
    borderRadius: themeVars.radius_xs,
    fontSize: themeVars.font_size_base,
    lineHeight: 22,
    color: themeVars.color_brand,
  },
});
