import { StyleSheet } from 'react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { SimpleFlatList } from '~/component/lists/SimpleFlatList';
import { ListItem } from '~/component/rows/ListItem';
import { NoContentView } from '~/component/status/NoContentView';
import type { PageProps } from '~/navigation/navigation.types';
import { useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import type { AttendanceDetail, ExchangeEntry } from '../api';

/** By the server's clock when the detail came. */
const isOver = ({ appTimeStamp = 0, appointmentEndAt = 0, now = 0 }: Partial<AttendanceDetail>) =>
  Date.now() - appTimeStamp >= appointmentEndAt - now;

/** Members whom one grades in this check-up, and how. */
export default function CheckOthersList({ navigation }: PageProps<'CheckOthersList'>) {
  const others = useStoreState(({ otherCheckList }) => otherCheckList);
  const detail = useStoreState(({ myAppointmentDetail }) => myAppointmentDetail);
  const { status } = detail;
  const grade = (entry: ExchangeEntry) => {
    if (isOver(detail)) return Toast.fail('体检已结束');
    return navigation.navigate('CheckOtherExam', { data: entry });
  };
  if (status === 'ABSENT') return <NoContentView title="已请假" />;
  if (status !== 'INSPECTING' && status !== 'OVER') return null;
  return (
    <SimpleFlatList
      data={others}
      keyExtractor={({ attendanceId }) => attendanceId}
      renderItem={({ item: entry }) => {
        const open = entry.score == null && status === 'INSPECTING';
        const score = entry.score == null ? (open ? '待评测' : '未进行评测') : `${entry.score}分`;
        return (
          <ListItem
            title={entry.username}
            rightTitle={score}
            rightTitleStyle={open ? styles.open : styles.score}
            showRightArrow={open}
            onPress={open ? () => grade(entry) : undefined}
          />
        );
      }}
    />
  );
}

const styles = StyleSheet.create({
  score: { ...themeText.secondary, fontWeight: 'normal' },
  open: { ...themeText.secondary, fontWeight: 'normal', color: themeVars.color_brand },
});
