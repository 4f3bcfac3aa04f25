/*
 * Shows the results of the attendees who weren't absent and takes the decision on publishing them.
 * A tap on a row opens that person's report. The two buttons share decide and differ in the flag
 * they send. They are drawn until isDecided is true, either from the start through hasDeal or
 * after a refusal, which leaves the results readable without them.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { ActionBar } from '~/component/buttons/ActionBar';
import { Toast } from '~/component/LGWidget/Toast';
import { sent } from '~/component/sent';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { healthTexts } from '~/container/party/stages/healthTexts';
import { formatNumber } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import type { AttendanceRow } from '../api';
import { HeaderlessTable, type Column } from '../components/Table';
import { partyAppointmentTypes as types } from '../store';
import { useAppointment } from '../useAppointment';

/**
 * With no colour, or an empty one, the style entry is false and the text keeps its themed look.
 */
const cell = (text: string, color?: string) => <Text style={[themeText.reading, !!color && { color }]}>{text}</Text>;
/**
 * A health status without an entry in healthTexts gives an empty cell, and the attendee's row is
 * still shown.
 */
const columns: Column<AttendanceRow>[] = [
  { field: 'userName', render: (name) => cell(name) },
  { field: 'score', render: (score) => cell(`${formatNumber(score)}分`) },
  { field: 'healthStatus', render: (health) => cell(healthTexts[health]?.text ?? '', healthTexts[health]?.color) },
];

/** Results of a check-up, to be published or not. */
export default function PublicityConfirm({ navigation, params: { data, hasDeal } }: PageProps<'PublicityConfirm'>) {
  const { detail, view } = useAppointment(data?.id);
  /** Refused once, it is somebody else's decision, or has been taken. */
  const [isDecided, setDecided] = useState(!!hasDeal);
  // Builds the press handler for one answer, so nothing is sent while rendering: decide(true)
  // sends approvalFlag true when pressed, decide(false) sends false.
  const decide = (approvalFlag: boolean) => async () => {
    const send = () => store.dispatch(loadAsync(types.DEAL_PUBLIC, { appointmentId: data?.id, approvalFlag }));
    // Without success the page stays open. After a refusal its buttons go too, so the same
    // decision can't be sent again from here.
    if (!(await sent('正在提交...', send, undefined, { onRefusal: () => setDecided(true) }))) return;
    Toast.info('操作成功', 1);
    navigation.goBack();
  };
  return (
    <RequestStatusView {...view}>
      <ScrollView style={styles.page}>
        <Text style={styles.period}>体检公示期：7天</Text>
        <HeaderlessTable
          columns={columns}
          onPress={({ id }) => navigation.navigate('PartmentReport', { id })}
          data={(detail.attendances ?? []).filter(({ status }) => status !== 'ABSENT')}
        />
      </ScrollView>
      {!isDecided && (
        <ActionBar
          actions={[
            { title: '不公示', hollow: true, onPress: decide(false) },
            { title: '公示', onPress: decide(true) },
          ]}
        />
      )}
    </RequestStatusView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  period: { ...themeText.secondary, padding: themeVars.space_xl },
});
