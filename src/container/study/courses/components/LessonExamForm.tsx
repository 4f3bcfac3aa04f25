/*
 * Walks through the questions of a test one at a time and keeps the answers until the end. `place`
 * picks the question, `answers` holds what was chosen under each place, and `choose` works out the
 * new answer after a tap. Nothing is written into `data`: the answers are put into a copy of the
 * questions when `QuestionSteps` reports the end.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Question } from '~/component/questions/Question';
import { kindNames } from '~/component/questions/questions';
import { QuestionSteps } from '~/component/questions/QuestionSteps';
import { EmptyListView } from '~/component/status/EmptyListView';
import { noData } from '~/component/status/noData';
import { look } from '~/container/study/look';
import { themeVars } from '~/theme/theme';
import type { ExamContent } from '../api';
import { choicesOf, choose, kindOf, type ExamAnswer } from '../exam';

interface LessonExamFormProps {
  data: ExamContent;
  /** Gets the test with the answers in its questions. */
  handSubmit: (exam: ExamContent) => unknown;
  /** Told with the first choice. */
  onBegun?: () => void;
}

/** A short test, one question after the other. */
export function LessonExamForm({ data, handSubmit, onBegun }: LessonExamFormProps) {
  const [place, setPlace] = useState(0);
  // Keyed by the question's index, not by an id, so the order of `data.questions` must not change
  // while the form is open. Going back to a question finds its answer again.
  const [answers, setAnswers] = useState<Record<number, ExamAnswer>>({});
  const { questions } = data;
  const question = questions[place];
  // Covers an empty test; everything below may rely on a question being there.
  if (!question) return <EmptyListView imageSource={noData.papers} title="暂无试题" />;

  // An empty string stands for no answer, both before the first tap and after the last choice of a
  // multiple choice question was taken back. Either way `isClosed` holds the user here, unless the
  // question has no choices at all.
  const answer = answers[place] ?? '';
  const choices = choicesOf(question);
  // Unanswered questions get an empty list: with answers { 0: 'AC' } and two questions, 'AC' and
  // [] are handed over.
  const submit = () =>
    handSubmit({ ...data, questions: questions.map((one, at) => ({ ...one, resultAnswer: answers[at] || [] })) });

  return (
    <QuestionSteps
      place={place}
      count={questions.length}
      end="提交"
      isClosed={choices.length > 0 && !answer}
      onMove={setPlace}
      onEnd={submit}
    >
      {!!data.title && (
        <Text style={styles.title} accessibilityRole="header">
          {data.title}
        </Text>
      )}
      <Question
        title={
          <>
            [{place + 1}/{questions.length}] <Text style={styles.kind}>{kindNames[kindOf(question)]}</Text>{' '}
            {question.content}
          </>
        }
        type={kindOf(question)}
        options={choices}
        chosen={answer}
        choiceStyle={(isChosen) => [styles.choice, isChosen && styles.chosen]}
        onPress={(code) => {
          // Runs at each tap on a choice, so the callback has to bear being called repeatedly.
          onBegun?.();
          setAnswers({ ...answers, [place]: choose(question, answer, code) });
        }}
      />
    </QuestionSteps>
  );
}

const styles = StyleSheet.create({
  title: {
    margin: themeVars.space_xl,
    marginBottom: 0,
    paddingBottom: themeVars.space_lg,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_line,
    fontSize: themeVars.font_size_nav_heading,
    color: themeVars.color_text_base,
  },
  kind: { color: look.kind },
  choice: {
    marginHorizontal: themeVars.space_xl,
    marginBottom: 10,
    borderWidth: 1,
    borderColor: look.choiceLine,
    borderRadius: themeVars.radius_sm,
    backgroundColor: look.choice,
  },
  chosen: { borderColor: look.chosenLine, backgroundColor: look.chosen },
});
