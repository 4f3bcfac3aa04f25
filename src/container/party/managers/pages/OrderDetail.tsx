/*
 * Shows one appointment with its times, state and attendees, supplied by useAppointment for the id
 * of the row passed in. The facts come from detail, but the cancellation reason and the title for
 * the next page come from that row. The appointment's state and those of its attendees are looked
 * up in the same label table. With the status SUCCESS_APPOINTMENT a button can lead on to
 * CancelAppointment.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { ask } from '~/component/popups/ask';
import { ListItem } from '~/component/rows/ListItem';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { FactRow } from '~/container/party/components/FactRow';
import { millToString2 } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { detailLabels } from '../states';
import { useAppointment } from '../useAppointment';

/** A booked check-up and those who take part. */
export default function OrderDetail({ navigation, params: { data } }: PageProps<'OrderDetail'>) {
  const { detail, view, renewal } = useAppointment(data?.id);
  // A missing status becomes '', which can serve as a key for detailLabels and doesn't equal
  // SUCCESS_APPOINTMENT, so the cancel button stays away.
  const { status = '', attendances } = detail;
  // Only the row of an ABSENT attendee reacts to a tap: it shows the reason given, or an empty
  // text if there is none. The cancel button also waits until renewal is falsy, because the status
  // at hand may be out of date before that.
  return (
    <RequestStatusView {...view}>
      <ScrollView style={styles.page}>
        <Text style={styles.heading}>{detail.organizationName}，预约申请信息如下:</Text>
        <FactRow title="开始时间" value={millToString2(detail.beginAt)} />
        <FactRow title="结束时间" value={millToString2(detail.endAt)} />
        <FactRow title="当前状态" value={detailLabels[status]} />
        <Text style={styles.heading}>参与人数：{detail.attendanceCount}人</Text>
        {attendances?.map((person) => (
          <ListItem
            key={person.id}
            title={person.userName}
            rightTitle={detailLabels[person.status]}
            rightTitleStyle={themeText.secondary}
            onPress={
              person.status === 'ABSENT'
                ? () => ask('请假理由', person.absentDescription ?? '', [{ text: '确定' }])
                : undefined
            }
          />
        ))}
        {!!data?.description && (
          <View>
            <Text style={styles.heading}>取消理由：</Text>
            <Text style={styles.reason}>{data.description}</Text>
          </View>
        )}
        {status === 'SUCCESS_APPOINTMENT' && !renewal && (
          <PrimaryButton
            title="取消预约"
            style={styles.button}
            onPress={() => navigation.navigate('CancelAppointment', { id: data?.id, title: data?.title })}
          />
        )}
      </ScrollView>
    </RequestStatusView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  heading: { ...themeText.secondary, padding: themeVars.space_xl },
  reason: { ...themeText.reading, padding: themeVars.space_xl, backgroundColor: themeVars.color_fill },
  button: { margin: themeVars.space_xl },
});
