/*
 * Fetches a lesson's test and shows either the form or the score. `score` decides between them: it
 * is set when the test turns out to be taken already, or when handing in succeeds. `submit` sends
 * the answers, reads the test again after a refusal, and tells the opener through `refresh` when
 * to ask for its lessons again.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { handIn, tellNotIn } from '~/component/questions/handIn';
import { sent } from '~/component/sent';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { look } from '~/container/study/look';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { getExam, submitExam, type ExamContent } from '../api';
import { LessonExamForm } from '../components/LessonExamForm';
import { scoreOf, toSubmission } from '../exam';

/** The server judges a test a little later than it takes it. */
const judged = 2000;

/** The test at the end of a lesson, or how it went. */
export default function CourseExam({ params, navigation }: PageProps<'CourseExam'>) {
  const { id = '', fun_refresh: refresh } = params;
  const [score, setScore] = useState<number>();
  // A ref is enough, as nothing drawn depends on it. Leaving is questioned from the first choice
  // until there is a score.
  const isBegun = useRef(false);
  useLeaveQuestion(() => isBegun.current && score === undefined);

  // Serves both the first load and the check after a refusal; in either case a test already taken
  // sets `score` and so replaces the form.
  const read = async () => {
    const { exam: found, alreadyExam } = await getExam(id);
    if (alreadyExam) setScore(scoreOf(found));
    return found;
  };
  const { record: exam, view } = useRecord(read, { onFailure() {} });

  const submit = async (answered: ExamContent) => {
    const sentAt = Date.now();
    // Counted from the sending, not from the reply, and not cancelled when the page closes, so the
    // opener is refreshed even if the user has left by then.
    setTimeout(() => refresh?.(), judged);
    const send = async () => setScore(await submitExam(id, toSubmission(answered)));
    // A refusal may mean that it had arrived before, and only the reply was lost.
    const onFailure = (error: unknown) => tellNotIn(error, navigation.isFocused());
    // A failure of this second reading is swallowed, which leaves the form and its answers in
    // place.
    const onRefusal = () => read().catch(() => {});
    const isIn = await sent('提交中...', send, undefined, { onFailure, onRefusal });
    // With a reply after 3500 ms the timer has already fired at 2000, so a second refresh follows;
    // after 800 ms the timer alone does it.
    if (isIn && Date.now() - sentAt > judged) refresh?.(); // what the test unlocks was asked for too early
  };

  // Compared with undefined because 0 is a score too.
  if (score !== undefined) {
    return (
      <View style={styles.result}>
        <Text style={styles.done}>答题完毕</Text>
        <Text style={styles.score}>本次考试成绩为：{Math.round(score * 100) / 100}分</Text>
        <PrimaryButton title="返回" style={styles.back} onPress={() => navigation.goBack()} />
      </View>
    );
  }
  return (
    <RequestStatusView {...view} loadingTitle="试题加载中...">
      {!!exam && (
        <LessonExamForm
          data={exam}
          handSubmit={(answered) => handIn(() => submit(answered))}
          onBegun={() => (isBegun.current = true)}
        />
      )}
    </RequestStatusView>
  );
}

const styles = StyleSheet.create({
  result: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: themeVars.space_xl,
    paddingBottom: 100,
    gap: 30,
    backgroundColor: themeVars.color_fill,
  },
  done: { fontSize: look.doneSize, color: look.done },
  score: themeText.reading,
  back: { minWidth: 120 },
});
