import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { Touch } from '~/component/buttons/Touch';
import { EmptyListView } from '~/component/status/EmptyListView';
import { noData } from '~/component/status/noData';
import { look } from '~/container/study/look';
import { themeText, themeVars } from '~/theme/theme';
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
  const [answers, setAnswers] = useState<Record<number, ExamAnswer>>({});
  const { questions } = data;
  const question = questions[place];
  if (!question) return <EmptyListView imageSource={noData.papers} title="暂无试题" />;

  const answer = answers[place] ?? '';
  const choices = choicesOf(question);
  const { label, fixed, several } = kindOf(question);
  const isOpen = choices.length > 0 && !answer;
  const submit = () =>
    handSubmit({ ...data, questions: questions.map((one, at) => ({ ...one, resultAnswer: answers[at] || [] })) });

  return (
    <View style={styles.page}>
      <ScrollView key={place} style={styles.page} contentContainerStyle={styles.content}>
        {!!data.title && (
          <Text style={styles.title} accessibilityRole="header">
            {data.title}
          </Text>
        )}
        <Text style={styles.question}>
          [{place + 1}/{questions.length}] <Text style={styles.kind}>{label}</Text> {question.content}
        </Text>
        {choices.map(({ code, content }) => {
          const selected = answer.includes(code);
          return (
            <Touch
              key={code}
              accessibilityRole={several ? 'checkbox' : 'radio'}
              aria-checked={selected}
              style={[styles.choice, selected && styles.selected]}
              onPress={() => {
                onBegun?.();
                setAnswers({ ...answers, [place]: choose(question, answer, code) });
              }}
            >
              {!fixed && <Text style={styles.text}>{code}</Text>}
              <Text style={[styles.text, styles.fill]}>{content}</Text>
            </Touch>
          );
        })}
      </ScrollView>
      <View style={styles.bar}>
        {place > 0 && (
          <PrimaryButton title="上一题" from={place} hollow style={styles.fill} onPress={() => setPlace(place - 1)} />
        )}
        {place < questions.length - 1 ? (
          <PrimaryButton
            title="下一题"
            from={place}
            disabled={isOpen}
            style={styles.wide}
            onPress={() => setPlace(place + 1)}
          />
        ) : (
          <PrimaryButton title="提交" disabled={isOpen} style={styles.wide} onPress={submit} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  content: { padding: themeVars.space_xl, gap: 10 },
  title: {
    fontSize: themeVars.font_size_nav_heading,
    color: themeVars.color_text_base,
    paddingBottom: themeVars.space_lg,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_line,
  },
  question: { ...themeText.reading, marginVertical: themeVars.space_sm },
  kind: { color: look.kind },
  choice: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_lg,
    padding: themeVars.space_lg,
    borderWidth: 1,
    borderColor: look.choiceLine,
    borderRadius: themeVars.radius_sm,
    backgroundColor: look.choice,
  },
  selected: { borderColor: look.chosenLine, backgroundColor: look.chosen },
  text: themeText.reading,
  fill: { flex: 1 },
  wide: { flex: 2 },
  bar: {
    flexDirection: 'row',
    gap: themeVars.space_lg,
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_md,
  },
});
