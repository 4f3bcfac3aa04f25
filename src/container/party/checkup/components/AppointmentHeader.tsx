/*
 * Draws the top of a check-up page: the name with its status tag, then the begin and end times as
 * fact rows. Name and times come from the appointment row, while the status is handed in apart
 * from it, so the header can be drawn before a status is known.
 */
import { StyleSheet, Text, View } from 'react-native';
import { StatusTag } from '~/component/status/StatusTag';
import { FactRow } from '~/container/party/components/FactRow';
import { millToString2 } from '~/core/timeUtils';
import { themeText, themeVars } from '~/theme/theme';
import type { AppointmentRow } from '../api';
import { statusEnum } from '../states';

/**
 * A status without an entry in statusEnum leaves the tag out, and the name then takes the whole
 * line.
 */
export const AppointmentHeader = ({ row, status = '' }: { row: AppointmentRow; status?: string }) => (
  <View style={styles.head}>
    <View style={styles.line}>
      <Text style={styles.name}>{row.appointmentName}</Text>
      {!!statusEnum[status] && <StatusTag state={statusEnum[status]} />}
    </View>
    <FactRow title="开始时间" value={millToString2(row.beginAt)} />
    <FactRow title="结束时间" value={millToString2(row.endAt)} />
  </View>
);

const styles = StyleSheet.create({
  head: { backgroundColor: themeVars.color_fill },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_md,
    padding: themeVars.space_xl,
    paddingBottom: themeVars.space_xs,
  },
  name: { ...themeText.title, flex: 1, fontWeight: 'bold' },
});
