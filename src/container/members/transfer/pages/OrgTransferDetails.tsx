/*
 * Shows one application from the navigation params with its steps and, while it is open, lets the
 * user agree to it with a written opinion. On the button, agree checks the opinion, runs
 * decideOnTransfer inside `sent` and leaves the page on success. After a refusal it looks up
 * whether the application is still waiting, and closes the form if not.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { GrowingTextInput } from '~/component/fields/GrowingTextInput';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { Toast } from '~/component/LGWidget/Toast';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { sent } from '~/component/sent';
import { timeText } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { decideOnTransfer, isDecided } from '../api';
import { StepTimeline } from '../components/StepTimeline';
import { approvalOf, rangeText } from '../states';

/** An application for those who decide on it. */
export default function OrgTransferDetails({ params }: PageProps<'OrgTransferDetails'>) {
  const { data = { taskId: '' }, isRecord = false } = params;
  const [opinion, setOpinion] = useState('');
  // `isRecord` gives only the starting value: an open form can still be closed later by onRefusal.
  const [isOpen, setOpen] = useState(!isRecord);
  // Once the form is closed, an opinion left in the state no longer counts as something to lose.
  const leave = useLeaveQuestion(() => isOpen && !!opinion);
  const steps = data.memberTransferTasks ?? [];
  // Each line is also its own key below, so no two may be equal; the fixed words in them see to
  // that.
  const lines = [
    `党员姓名：${data.approvedName ?? ''}`,
    `流动范围：${rangeText(data.flowRange)}`,
    `${data.sourceOrgName ?? ''} 转移到 ${data.targetOrgName ?? ''}`,
    `审批进度：${approvalOf(data, isRecord).text}`,
    `申请时间：${timeText(data.approvedAt, 'YYYY-MM-DD HH:mm')}`,
  ];
  const agree = async () => {
    if (!opinion) return Toast.fail('请填写审批意见');
    // An opinion of exactly 100 passes, 101 is refused. `length` counts UTF-16 units, so most
    // emoji count as two or more.
    if (opinion.length > 100) return Toast.fail('审批意见内容不能超过100字符');
    // Carries the server's answer out of the closure: success needs both a truthy result from
    // `sent` and a decision that counts.
    let isTaken = false;
    const send = async () => {
      isTaken = await decideOnTransfer(data.taskId, { approvedContent: opinion, result: 'P' });
    };
    // isDecided is true only if the waiting applications all fitted into its one request and this
    // taskId is not among them. With 100 rows of a total of 130 it says false and the form stays
    // open, as it does when the lookup itself fails.
    const onRefusal = async () => setOpen(!(await isDecided(data.taskId).catch(() => false)));
    if (!(await sent(undefined, send, undefined, { onRefusal })) || !isTaken) return undefined;
    Toast.success('审批成功');
    return leave();
  };
  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      {lines.map((line) => (
        <Text key={line} style={styles.line}>
          {line}
        </Text>
      ))}
      <SectionTitle title="转移说明" />
      <Text style={styles.remark}>{data.remark}</Text>
      {isOpen && (
        <>
          <SectionTitle title="审批意见(必填)" />
          <GrowingTextInput
            value={opinion}
            onChangeText={setOpinion}
            placeholder="请填写审批意见(100字符以内)"
            style={styles.opinion}
          />
        </>
      )}
      {steps.length > 0 && (
        <>
          <SectionTitle title="各支部审批意见" />
          <StepTimeline steps={steps} />
        </>
      )}
      {isOpen && <PrimaryButton title="同意" style={styles.button} onPress={agree} />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  line: {
    ...themeText.reading,
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_sm,
    backgroundColor: themeVars.color_fill,
  },
  remark: {
    ...themeText.reading,
    minHeight: 5 * 24,
    paddingHorizontal: themeVars.space_xl,
    paddingBottom: themeVars.space_lg,
    backgroundColor: themeVars.color_fill,
  },
  opinion: {
    ...themeText.reading,
    minHeight: 72,
    paddingHorizontal: themeVars.space_xl,
    textAlignVertical: 'top',
    backgroundColor: themeVars.color_fill,
  },
  button: { height: 45, maxHeight: 45, margin: themeVars.space_xl },
});
