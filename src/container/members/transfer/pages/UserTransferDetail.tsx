/*
 * Shows one application from the navigation params: TransferHead on top, without an onPress and so
 * not to be tapped, then a block for each step that has a status. Nothing is loaded here, so the
 * page shows the state as it was handed over.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { timeText } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { TransferHead } from '../components/TransferHead';
import { transferState } from '../states';

/** One application with the steps that it has to pass. */
export default function UserTransferDetail({ params }: PageProps<'UserTransferDetail'>) {
  // Without data an application with nothing but a taskId takes its place, and the page renders
  // with no steps.
  const { data = { taskId: '' } } = params;
  // Steps with a missing or empty status are dropped: of P, H and undefined two remain. The keys
  // below count the remaining steps, not the places in memberTransferTasks.
  const steps = (data.memberTransferTasks ?? []).filter(({ status }) => status);
  return (
    <ScrollView>
      <TransferHead transfer={data} />
      <SectionTitle title="审批流程" />
      {steps.map((step, place) => (
        <View key={place} style={styles.step}>
          <Text style={themeText.reading}>审批节点：{step.taskName}</Text>
          <Text style={themeText.reading}>审批状态：{transferState(step.status).text}</Text>
          {!!step.approvedByName && <Text style={themeText.reading}>审批人：{step.approvedByName}</Text>}
          {!!step.approvedAt && (
            <Text style={themeText.reading}>审批时间：{timeText(step.approvedAt, 'YYYY-MM-DD HH:mm')}</Text>
          )}
          {!!step.approvedContent && <Text style={themeText.reading}>审批意见：{step.approvedContent}</Text>}
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  step: { marginBottom: 1, padding: themeVars.space_xl, backgroundColor: themeVars.color_fill },
});
