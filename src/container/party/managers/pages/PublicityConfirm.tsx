import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '../../../../component/buttons/PrimaryButton';
import { Touch } from '../../../../component/buttons/Touch';
import { StatusView } from '../../../../component/status/StatusView';
import { formatNumber } from '../../../../core/timeUtils';
import type { PageProps } from '../../../../navigation/navigation.types';
import { loadAsync } from '../../../../store/actions';
import { store } from '../../../../store/store';
import { themeText, themeVars } from '../../../../theme/theme';
import { healthTexts } from '../../stages/healthTexts';
import type { AttendanceRow } from '../api';
import { HeaderlessTable, type Column } from '../components/Table';
import { partyAppointmentTypes as types } from '../store';
import { useAppointment } from '../useAppointment';

/** Results of a check-up, to be published or not. */
export default function PublicityConfirm({ navigation, params: { data, hasDeal } }: PageProps<'PublicityConfirm'>) {
  const { detail, view } = useAppointment(data?.id);
  const cell = ({ id }: AttendanceRow, text: string, color?: string) => (
    <Touch quiet onPress={() => navigation.navigate('PartmentReport', { id })}>
      <Text style={[themeText.reading, !!color && { color }]}>{text}</Text>
    </Touch>
  );
  const columns: Column<AttendanceRow>[] = [
    { field: 'userName', render: (name, row) => cell(row, name) },
    { field: 'score', render: (score, row) => cell(row, `${formatNumber(score)}分`) },
    {
      field: 'healthStatus',
      render: (health, row) => cell(row, healthTexts[health]?.text ?? '', healthTexts[health]?.color),
    },
  ];
  const decide = (approvalFlag: boolean) => () =>
    store.dispatch(loadAsync(types.DEAL_PUBLIC, { appointmentId: data?.id, approvalFlag })).catch(() => {}); // told already
  return (
    <StatusView {...view}>
      <ScrollView style={styles.page}>
        <Text style={styles.period}>体检公示期：7天</Text>
        <HeaderlessTable
          columns={columns}
          data={(detail.attendances ?? []).filter(({ status }) => status !== 'ABSENT')}
        />
      </ScrollView>
      {!hasDeal && (
        <View style={styles.bar}>
          <PrimaryButton hollow title="不公示" style={styles.button} onPress={decide(false)} />
          <PrimaryButton title="公示" style={styles.button} onPress={decide(true)} />
        </View>
      )}
    </StatusView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  period: { ...themeText.secondary, padding: themeVars.space_xl },
  bar: {
    flexDirection: 'row',
    gap: themeVars.space_xl,
    padding: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  button: { flex: 1 },
});
