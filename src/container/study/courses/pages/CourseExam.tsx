import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { Toast } from '~/component/LGWidget/Toast';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { look } from '~/container/study/look';
import { failureText, RequestError } from '~/core/request/failure';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { getExam, submitExam, type ExamContent } from '../api';
import { LessonExamForm } from '../components/LessonExamForm';
import { scoreOf, toSubmission } from '../exam';

const sending = '提交中...';
/** The server judges a test a little later than it takes it. */
const judged = 2000;

/** The test at the end of a lesson, or how it went. */
export default function CourseExam({ params, navigation }: PageProps<'CourseExam'>) {
  const { id = '', fun_refresh: refresh } = params;
  const [score, setScore] = useState<number>();
  /** Set while there are answers that would be lost. */
  const answers = useRef<'open' | 'sending'>(undefined);
  useLeaveQuestion(
    () => !!answers.current,
    undefined,
    undefined,
    () => answers.current === 'sending' && Toast.loading(sending), // the back key has taken it away
  );

  const read = async () => {
    const { exam: found, alreadyExam } = await getExam(id);
    if (alreadyExam) setScore(scoreOf(found));
    return found;
  };
  const { record: exam, view } = useRecord(read, { onFailure() {} });

  const submit = async (answered: ExamContent) => {
    Toast.loading(sending);
    answers.current = 'sending';
    const sentAt = Date.now();
    setTimeout(() => refresh?.(), judged);
    try {
      setScore(await submitExam(id, toSubmission(answered)));
      answers.current = undefined;
      Toast.leave();
      if (Date.now() - sentAt > judged) refresh?.(); // what the test unlocks was asked for too early
    } catch (error) {
      answers.current = 'open';
      Toast.fail(failureText(error));
      // A refusal may mean that it had arrived before, and only the reply was lost.
      const known = error instanceof RequestError && error.res ? await getExam(id).catch(() => undefined) : undefined;
      if (!known?.alreadyExam) return;
      answers.current = undefined;
      setScore(scoreOf(known.exam));
    }
  };

  if (score !== undefined) {
    return (
      <View style={styles.result}>
        <Text style={styles.done}>答题完毕</Text>
        <Text style={styles.score}>本次考试成绩为：{score}分</Text>
        <PrimaryButton title="返回" style={styles.back} onPress={() => navigation.goBack()} />
      </View>
    );
  }
  return (
    <RequestStatusView {...view} loadingTitle="试题加载中...">
      {!!exam && <LessonExamForm data={exam} handSubmit={submit} onBegun={() => (answers.current = 'open')} />}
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
