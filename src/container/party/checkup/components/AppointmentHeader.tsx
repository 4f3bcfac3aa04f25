import { StyleSheet, Text, View } from 'react-native';
import { ListItemRow } from '../../../../component/rows/ListItemRow';
import { StatusTag } from '../../../../component/status/StatusTag';
import { formatTime } from '../../../../core/timeUtils';
import { themeText, themeVars } from '../../../../theme/theme';
import type { AppointmentRow } from '../api';
import { statusEnum } from '../statuses';

const time = (title: string, at: number) => (
  <ListItemRow
    title={title}
    titleStyle={styles.label}
    rightTitle={at ? formatTime(at)('YYYY-MM-DD HH:mm') : ''}
    rightTitleStyle={styles.time}
  />
);

export const AppointmentHeader = ({ row, status = '' }: { row: AppointmentRow; status?: string }) => (
  <View style={styles.head}>
    <View style={styles.line}>
      <Text style={styles.name}>{row.appointmentName}</Text>
      {!!statusEnum[status] && <StatusTag {...statusEnum[status]} />}
    </View>
    {time('开始时间', row.beginAt)}
    {time('结束时间', row.endAt)}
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
  label: { ...themeText.body, fontWeight: 'normal' },
  time: { ...themeText.secondary, fontWeight: 'normal' },
});
