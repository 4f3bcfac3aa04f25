import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { Touch } from '~/component/buttons/Touch';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { Toast } from '~/component/LGWidget/Toast';
import { CheckPicture } from '~/component/pickers/CheckPicture';
import { EmptyListView } from '~/component/status/EmptyListView';
import { noData } from '~/component/status/noData';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import type { QuestionnaireAnswer, QuestionnaireItem } from '../api';
import { voteTypes } from '../types';
import { PositionBar } from './PositionBar';

interface AnsweringProps {
  id: string;
  name: string;
  items: QuestionnaireItem[];
}

const sending = '提交中...';

/** A vote, one question after the other. */
export function Answering({ id, name, items }: AnsweringProps) {
  const { id: uid, userName: uname } = useStoreState(({ myMes }) => myMes);
  const { fontScale } = useWindowDimensions();
  const [place, setPlace] = useState(0);
  /** The chosen keys, by question. */
  const [answers, setAnswers] = useState<Record<string, string[] | undefined>>({});
  const isSending = useRef(false);
  const leave = useLeaveQuestion(
    () => Object.values(answers).some((keys) => keys?.length),
    undefined,
    undefined,
    () => isSending.current && Toast.loading(sending), // the back key has taken it away
  );
  const item = items[place];
  if (!item) return <EmptyListView imageSource={noData.papers} title="暂无题目" />;
  const isMultiple = item.type === 'm_choice';
  const chosen = answers[item.id] ?? [];
  const choose = (key: string) => {
    const others = chosen.filter((other) => other !== key);
    const several = others.length < chosen.length ? others : [...others, key].sort();
    setAnswers({ ...answers, [item.id]: isMultiple ? several : [key] });
  };

  const submit = async () => {
    const itemResultList = items.flatMap((question) => {
      const keys = answers[question.id];
      return keys?.length ? [{ itemId: question.id, keys }] : [];
    });
    if (itemResultList.length < items.length) return Toast.fail('请回答所有的题目');
    const body: QuestionnaireAnswer = { questionnaireId: id, itemResultList, uid, uname };
    Toast.loading(sending);
    isSending.current = true;
    try {
      await store.dispatch(loadAsync(voteTypes.SUBMIT_QUESTIONNAIRE, body));
      leave();
    } catch {
      isSending.current = false; // the task has told the user
    }
  };

  return (
    <>
      <PositionBar
        title={name}
        place={place}
        entries={items.map((question) => ({ selectedAnswer: answers[question.id]?.join('') }))}
        onSelect={setPlace}
      />
      <ScrollView key={place} style={styles.question}>
        <Text style={styles.title}>{`【${isMultiple ? '多选' : '单选'}】${item.name}`}</Text>
        {item.choices.map(({ key, value }) => {
          const selected = chosen.includes(key);
          return (
            <Touch
              key={key}
              accessibilityRole={isMultiple ? 'checkbox' : 'radio'}
              aria-checked={selected}
              style={[styles.choice, { paddingVertical: themeVars.space_lg * fontScale }, selected && styles.selected]}
              onPress={() => choose(key)}
            >
              <CheckPicture state={selected ? 'SELECTED' : 'NOT_SELECTED'} />
              <Text style={styles.text}>{`${key}  ${value}`}</Text>
            </Touch>
          );
        })}
      </ScrollView>
      <View style={styles.bar}>
        {place > 0 && (
          <PrimaryButton title="上一题" from={place} hollow style={styles.button} onPress={() => setPlace(place - 1)} />
        )}
        {place < items.length - 1 ? (
          <PrimaryButton title="下一题" from={place} style={styles.button} onPress={() => setPlace(place + 1)} />
        ) : (
          <PrimaryButton title="提 交" style={styles.button} onPress={submit} />
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  question: { flex: 1, backgroundColor: themeVars.color_fill },
  title: {
    padding: themeVars.space_xl,
    ...themeText.title,
    lineHeight: 26,
  },
  choice: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_lg,
    paddingHorizontal: themeVars.space_xl,
  },
  selected: { backgroundColor: themeVars.color_place },
  text: { flex: 1, ...themeText.title, lineHeight: 24 },
  bar: {
    flexDirection: 'row',
    gap: themeVars.space_lg,
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_md,
    backgroundColor: themeVars.color_fill,
  },
  button: { flex: 1 },
});
