/*
 * Shows a list of questions from the navigation parameters in a disabled pager, with a panel under
 * each for the right answer and its analysis. The index that the pager hands to both render
 * functions picks the question for the panel and the place for the header. One flag, turned by a
 * press on the header, opens and closes the answer sheet. With `hiddenJiexi` set, no panel is
 * drawn for any question.
 */
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { IconFont } from '~/component/pictures/IconFont';
import { PaperHeader } from '~/component/questions/PaperHeader';
import { QuestionPager } from '~/component/questions/QuestionPager';
import { shownAnswer, type PagerQuestion } from '~/component/questions/questions';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';

/**
 * The panel has a fixed height, capped at 40%, so a long analysis scrolls inside it. The caller
 * keys it by index, so turning to another question mounts a new panel and the scroll position
 * doesn't carry over.
 */
const Explanation = ({ question: { type, rightAnswer, analysis } }: { question: PagerQuestion }) => (
  <View style={styles.panel}>
    <View style={styles.heading}>
      <IconFont name="info" size={18} color={themeVars.color_brand} />
      <Text style={themeText.title}>答案解析</Text>
    </View>
    <ScrollView>
      <Text style={themeText.reading}>
        正确答案：<Text style={styles.right}>{shownAnswer(type, rightAnswer)}</Text>
      </Text>
      <Text style={themeText.reading}>{analysis}</Text>
    </ScrollView>
  </View>
);

/** A paper that was handed in, to look back at question by question. */
export default function Answer({ params: { questions = [], hiddenJiexi = false } }: PageProps<'Answer'>) {
  const [showsSheet, setShowsSheet] = useState(false);
  // The updater form reads the current flag, so the callback needs no dependencies and stays the
  // same function across renders.
  const turnSheet = useCallback(() => setShowsSheet((shown) => !shown), []);
  return (
    <QuestionPager
      questions={questions}
      disabled
      submitTitle="下一题"
      showAnswerSheet={showsSheet}
      renderHeader={({ index }) => (
        <PaperHeader title="答题卡" place={index} count={questions.length} open={showsSheet} onPress={turnSheet} />
      )}
      renderFooter={({ index }) =>
        !hiddenJiexi && questions[index] && <Explanation key={index} question={questions[index]} />
      }
    />
  );
}

const styles = StyleSheet.create({
  panel: {
    height: 200,
    maxHeight: '40%',
    paddingHorizontal: themeVars.space_xl,
    borderTopWidth: themeVars.space_md,
    borderTopColor: themeVars.color_fill_base,
    backgroundColor: themeVars.color_fill,
  },
  heading: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_md,
  },
  right: { fontWeight: 'bold' },
});
