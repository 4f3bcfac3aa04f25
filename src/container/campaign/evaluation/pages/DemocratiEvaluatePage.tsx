import { useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { Toast } from '~/component/LGWidget/Toast';
import { ask } from '~/component/popups/ask';
import { NumberGrid } from '~/component/questions/NumberGrid';
import { PlaceButton } from '~/component/questions/PlaceButton';
import { StepBar, stepButton } from '~/component/questions/StepBar';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { gradePerson } from '../api';
import { DemocraticChoiceView } from '../components/DemocraticChoiceView';
import { chooseItemArr, getEvaluateLocalValue, getEvaluateNetValue, hasEnded, selfGrading } from '../states';
import { useSending } from '../useSending';
import { useSubjectGrades } from '../useSubjectGrades';

const grades = chooseItemArr.map(({ text }) => text);
const cell = { width: 44, room: 2 * themeVars.space_md };

export interface GradedPersonParams {
  pageType?: 'self' | 'other';
  /** The evaluation. */
  id?: string;
  /** The grade on the whole that the person has from the user. */
  myselfResult?: string | null;
  /** Whom the user grades, if not himself. */
  userId?: string;
  userName?: string;
  status?: string;
  title?: string;
}

/** Grades a member, or the user himself: first subject by subject, then on the whole. */
export default function DemocratiEvaluatePage({ params }: PageProps<'DemocratiEvaluatePage'>) {
  const { id = '', pageType, userId, userName = '', status } = params;
  const isSelf = pageType !== 'other';
  const person = isSelf ? 'myself' : 'other';
  const { width } = useWindowDimensions();
  const { subjects, view, given, waiting, grade, settle } = useSubjectGrades(id, person, userId);
  const [place, setPlace] = useState(0);
  const [isOverall, setOverall] = useState(false);
  const [isGridOpen, setGridOpen] = useState(false);
  const [overall, choose] = useState(() => getEvaluateLocalValue(params.myselfResult));
  const send = useSending({ mask: '提交中', done: '提交成功', after: 1200 });

  const isLast = place === subjects.length - 1;
  const step = isOverall ? subjects.length : place;
  const subject = subjects[place];
  const isClosed = () => {
    if (hasEnded(status)) Toast.fail('该民主评议不在进行状态', 1);
    return hasEnded(status);
  };
  const select = (text: string) => {
    if (isClosed()) return;
    if (isOverall) choose(text);
    else if (subject) grade(subject, getEvaluateNetValue(text));
  };
  const finish = () =>
    send(() => gradePerson(id, person, { result: getEvaluateNetValue(overall), userId: isSelf ? 'mySelf' : userId }));
  const submit = async () => {
    if (isClosed() || !overall) return undefined;
    Toast.loading('提交中');
    const lacking = await settle();
    if (!lacking.length) return finish();
    Toast.leave();
    return ask('以下评价未能保存', lacking.map(({ subjectText }) => subjectText).join('\n'), [
      { text: '仍然提交', onPress: () => void finish() },
      { text: '返回修改', style: 'cancel' },
    ]);
  };
  const goOn = () => {
    if (isOverall) return submit();
    if (isLast) setOverall(true);
    else setPlace(place + 1);
    return undefined;
  };
  const goBack = () => {
    if (isOverall) setOverall(false);
    else setPlace(Math.max(0, place - 1));
  };
  const question = isOverall
    ? {
        title: isSelf ? '请对自己进行总评' : '请对该党员进行总评',
        selectedAnswer: overall,
      }
    : {
        title: subject?.subjectText,
        selectedAnswer: getEvaluateLocalValue((subject && given[subject.subjectId]) ?? subject?.result),
        waitingAnswer: getEvaluateLocalValue(subject && waiting[subject.subjectId]),
      };
  return (
    <RequestStatusView {...view}>
      {!!subject && (
        <View style={styles.page}>
          <View style={styles.head}>
            <Text style={styles.name}>{isSelf ? selfGrading : `评价对象:${userName}`}</Text>
            {!isOverall && (
              <PlaceButton
                place={place}
                count={subjects.length}
                open={isGridOpen}
                onPress={() => setGridOpen(!isGridOpen)}
              />
            )}
          </View>
          {isGridOpen && !isOverall && (
            <NumberGrid
              round
              maxHeight={180}
              columns={Math.floor((width - cell.room) / cell.width)}
              cells={subjects.map((_subject, at) =>
                at === place
                  ? { color: themeVars.color_brand, state: '当前' }
                  : { color: themeVars.color_line, dark: true },
              )}
              onSelect={setPlace}
            />
          )}
          <ScrollView key={isOverall ? 'overall' : place} style={styles.page}>
            <DemocraticChoiceView
              {...question}
              sourceData={grades}
              bottomSpace={themeVars.space_xl}
              onSelectChanged={select}
            />
          </ScrollView>
          <StepBar>
            <PrimaryButton
              hollow
              title="上一题"
              from={step}
              disabled={!isOverall && place === 0}
              style={stepButton}
              onPress={goBack}
            />
            <PrimaryButton
              title={isOverall ? '提交本次评价' : isLast ? '进入总评' : '下一题'}
              from={step}
              style={styles.goOn}
              onPress={goOn}
            />
          </StepBar>
        </View>
      )}
    </RequestStatusView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // the longest of its texts also in large letters
  goOn: { flex: 1.6 },
  head: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_lg,
    marginBottom: themeVars.space_md,
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_md,
    backgroundColor: themeVars.color_fill,
  },
  name: { ...themeText.title, flex: 1 },
});
