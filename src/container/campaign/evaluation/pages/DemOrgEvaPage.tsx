/*
 * Shows what a member was given by himself and by the others, and lets a branch choose the
 * organisation's grade. The choice is kept as the displayed text, turned from the code on opening
 * and back into it on submit. Nothing is sent by a tap; only submit calls gradePerson, and the
 * page is left once that has succeeded.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { ActionBar } from '~/component/buttons/ActionBar';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { Toast } from '~/component/LGWidget/Toast';
import { sent } from '~/component/sent';
import { wait } from '~/core/wait';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { gradePerson, type ThemeMemberResult } from '../api';
import { DemocraticChoiceView } from '../components/DemocraticChoiceView';
import { chooseItemArr, getEvaluateNetValue, getEvaluateResult, takesOpinions } from '../states';

const grades = chooseItemArr.map(({ text }) => text);

/**
 * A missing count is shown as 0: with only otherPerfectCount at 3 the line begins 优秀3人、合格0人.
 */
const received = (member: Partial<ThemeMemberResult>) =>
  [
    `优秀${member.otherPerfectCount ?? 0}人`,
    `合格${member.otherQualifiedCount ?? 0}人`,
    `基本合格${member.otherGeneralCount ?? 0}人`,
    `不合格${member.otherUnqualifiedCount ?? 0}人`,
  ].join('、');

/** The organisation's grade for a member, beside his own and those of the others. */
export default function DemOrgEvaPage({ params }: PageProps<'DemOrgEvaPage'>) {
  const { detailModel: member, status, isBranch } = params;
  const [chosen, choose] = useState(() => getEvaluateResult(member?.groupResult));
  // Keeps the text from the opening, as its setter is not taken. Choosing another grade and then
  // the first again therefore counts as no change.
  const [first] = useState(chosen);
  const leave = useLeaveQuestion(() => chosen !== first);
  // Needs a member, a branch and a status that takes opinions. If one is lacking the page is for
  // reading: taps do not move the tick, and there is no button.
  const mayGrade = !!member && !!isBranch && takesOpinions(status);
  const submit = async () => {
    const result = getEvaluateNetValue(chosen);
    // A text without a code, as when nothing is chosen, ends here before any request.
    if (!member || !result) return Toast.info('请选择组织意见');
    const grade = async () => {
      await gradePerson(member.themeId, 'group', { result, userId: member.userId });
      // Delays the end of sending by 300 ms, so success is told and the page left only after that.
      await wait(300);
    };
    return (await sent('提交中', grade)) && leave();
  };
  return (
    <View style={styles.page}>
      <ScrollView>
        <View style={styles.facts}>
          <Text style={styles.heading}>当前评测对象信息</Text>
          <Text style={styles.fact}>{`姓名: ${member?.userName ?? ''}`}</Text>
          <Text style={styles.fact}>{`自我评价: ${getEvaluateResult(member?.myselfResult)}`}</Text>
          <Text style={styles.fact}>{`互相评价: ${received(member ?? {})}`}</Text>
        </View>
        <DemocraticChoiceView
          title="组织意见"
          sourceData={grades}
          selectedAnswer={chosen}
          bottomSpace={themeVars.space_xl}
          onSelectChanged={(text) => mayGrade && choose(text)}
        />
      </ScrollView>
      {mayGrade && <ActionBar actions={[{ title: '提交', onPress: submit }]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'space-between' },
  facts: {
    gap: themeVars.space_sm,
    marginBottom: themeVars.space_md,
    padding: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  heading: { ...themeText.title, fontWeight: 'bold' },
  fact: { ...themeText.secondary, lineHeight: 22 },
});
