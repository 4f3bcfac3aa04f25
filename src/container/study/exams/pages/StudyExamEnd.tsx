/*
 * Reads the exam's details, the user's ranks and the answered paper, and shows them as a gauge, a
 * row of figures and a grid of question numbers. Each of the three has its own state, so what has
 * arrived can be shown while the rest is on its way. `resultOf` turns the answered paper into the
 * questions and counts that the figures, the grid and the button share. While the right answers
 * are kept back, a notice replaces the legend, and the paper opens without explanations.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { BigButton } from '~/component/buttons/BigButton';
import { look } from '~/component/questions/look';
import { NumberGrid } from '~/component/questions/NumberGrid';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { answeredPaper, examDetail, examRank, type ExamRank, type StudyExamDetailRecord } from '../api';
import { ScoreGauge } from '../components/ScoreGauge';
import { resultOf, type ExamResult } from '../result';

interface FigureProps {
  /**
   * A string stands for words in place of a number, such as "不设置".
   */
  value: number | string;
  /**
   * Without it, a string value is styled as text and not as a large figure.
   */
  unit?: string;
  label: string;
  color?: string;
}

/**
 * Later styles win. A pass mark of 60 with "分" keeps the large number style, "不设置" without a unit
 * takes the title style, and a rank stays large because it is a number. A given colour overrides
 * them all.
 */
const Figure = ({ value, unit = '', label, color }: FigureProps) => (
  <View style={styles.figure} accessible accessibilityLabel={`${label} ${value}${unit}`}>
    <Text
      style={[styles.number, !unit && typeof value === 'string' && themeText.title, color && { color }]}
      maxFontSizeMultiplier={1.2}
    >
      {value}
      <Text style={themeText.fact}>{unit}</Text>
    </Text>
    <Text style={themeText.fact}>{label}</Text>
  </View>
);

const Legend = ({ color, text }: { color: string; text: string }) => (
  <View style={styles.legend}>
    <View style={[styles.square, { backgroundColor: color }]} />
    <Text style={themeText.fact}>{text}</Text>
  </View>
);

/**
 * These two are shared by all cells of the grid, and their colours match the legend above it.
 */
const right = { color: look.right, state: '正确' };
const wrong = { color: themeVars.color_brand, state: '错误' };

/** What came of an exam that was handed in, and the way back into its paper. */
export default function StudyExamEnd({ navigation, params: { fromItem = {} } }: PageProps<'StudyExamEnd'>) {
  const { examId = '' } = fromItem;
  const [exam, setExam] = useState<Partial<StudyExamDetailRecord>>({});
  // A rank that is missing or 0 gets no figure.
  const [{ rankOforg, rankOfTotal }, setRank] = useState<ExamRank>({});
  const [result, setResult] = useState<ExamResult>();
  // Only the details and the paper are awaited, so a failure of either fails the whole read. The
  // ranks are neither waited for nor able to fail it, and may come before or after the result.
  const { view } = useRecord(async () => {
    // Comes first: if this fails, neither the ranks nor the paper are asked for.
    setExam(await examDetail(examId));
    examRank(examId).then(setRank, () => {}); // a place that isn't known is not shown
    // The figures, the legend or notice, and the button all wait for this result.
    setResult(resultOf(await answeredPaper(examId)));
  });

  // The pass mark comes from the details, not from the answered paper. Missing or 0, it is shown
  // as "不设置".
  const { passScore } = exam;
  // Before the result is there the grid has no cells. While the right answers are kept back,
  // `resultOf` compares each answer with itself, so every question has `isRight` set.
  const { questions = [], isWithheld = false } = result ?? {};
  // A paper without a total score shows counts in place of points. Of 10 questions with 7 right it
  // shows 7 and 3: the second number is the remainder, so whatever doesn't match the right answer
  // falls under it.
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <ScoreGauge result={result} passScore={passScore} />
        {result && (
          <View style={styles.figures}>
            {result.hasNoScore ? (
              <>
                <Figure value={result.right} unit="题" label="答对" color={look.right} />
                <Figure value={questions.length - result.right} unit="题" label="答错" color={themeVars.color_brand} />
              </>
            ) : (
              <>
                <Figure value={result.total} unit="分" label="总分" />
                <Figure value={passScore || '不设置'} unit={passScore ? '分' : ''} label="及格" />
              </>
            )}
            {!!rankOforg && <Figure value={rankOforg} label="支部排名" />}
            {!!rankOfTotal && <Figure value={rankOfTotal} label="整体排名" />}
          </View>
        )}
        <View style={styles.titleRow}>
          <Text style={styles.title}>答题卡</Text>
          {!result ? null : isWithheld ? (
            <Text style={styles.note}>考试未结束，暂不能查看正确答案</Text>
          ) : (
            <>
              <Legend color={look.right} text="正确" />
              <Legend color={themeVars.color_brand} text="错误" />
            </>
          )}
        </View>
        <RequestStatusView {...view} style={styles.status}>
          <NumberGrid columns={6} cells={questions.map(({ isRight }) => (isRight ? right : wrong))} />
        </RequestStatusView>
      </ScrollView>
      {result && (
        <BigButton
          title={isWithheld ? '查看答卷' : '查看答案'}
          style={styles.button}
          onPress={() => navigation.navigate('Answer', { questions, title: '我的答卷', hiddenJiexi: isWithheld })}
        />
      )}
    </View>
  );
}

/**
 * In the title row the title can't shrink but the note can, so a long notice wraps and leaves the
 * title whole. The grid's minimum height keeps room for the request status while there are no
 * cells.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  content: { flexGrow: 1, paddingVertical: themeVars.space_xl },
  figures: { flexDirection: 'row', paddingVertical: themeVars.space_lg },
  figure: { flex: 1, alignItems: 'center', gap: themeVars.space_xs },
  number: {
    fontSize: themeVars.font_size_figure,
    lineHeight: 30,
    fontWeight: 'bold',
    color: themeVars.color_text_base,
  },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_lg,
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_lg,
    borderTopWidth: themeVars.space_md,
    borderTopColor: themeVars.color_fill_base,
  },
  title: { ...themeText.title, flexGrow: 1, flexShrink: 0, fontWeight: 'bold' },
  note: { ...themeText.fact, flexShrink: 1 },
  legend: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_xs },
  square: { width: 12, height: 12, borderRadius: themeVars.radius_xs },
  status: { minHeight: 160 },
  button: { paddingTop: themeVars.space_lg },
});
