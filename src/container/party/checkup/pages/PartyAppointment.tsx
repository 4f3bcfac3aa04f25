/*
 * Puts the page of one's own check-up together: header, countdown, the two grading cards and the
 * report card, or the reason when leave was taken. useCheckup supplies the detail, and the row
 * from the navigation gives name and times at once. The cards decide from the status what they
 * show, so this page mainly chooses between leave and check-up. Pulling down and retrying on the
 * self card both load the detail anew.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useHeaderButton } from '~/component/bars/useHeaderButton';
import { PullControl } from '~/component/lists/PullControl';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { AppointmentHeader } from '../components/AppointmentHeader';
import { MutualCheckCard, SelfCheckCard } from '../components/CheckCards';
import { CheckupCountdown } from '../components/CheckupCountdown';
import { ReportCard } from '../components/ReportCard';
import { noRow, useCheckup } from '../useCheckup';

/** One's own check-up, from the booking to the report. */
export default function PartyAppointment({ navigation, params: { data: row = noRow } }: PageProps<'PartyAppointment'>) {
  // The detail may still be partial, so fields read from it below can be undefined.
  const { detail, view, renewal, load } = useCheckup(row);
  // Kept apart from the view, so the pull indicator turns only for a pull and not for other loads.
  const [refreshing, setRefreshing] = useState(false);
  const refresh = async () => {
    setRefreshing(true);
    // Awaited, which keeps the indicator turning until the load has ended.
    await load(true);
    setRefreshing(false);
  };
  // An empty title stands for no button. Leave can be asked only before the beginning and with a
  // settled detail, since during a renewal the status may already have changed.
  useHeaderButton(detail.status === 'SUCCESS_APPOINTMENT' && !renewal ? '请假' : '', () =>
    navigation.navigate('LeaveOrder', { id: detail.id }),
  );

  // An id or a status is enough to count as data. The countdown and the self card wait for
  // detail.now as well, while the mutual card and the report card do not, so they can appear
  // earlier.
  return (
    <RequestStatusView {...view} hasData={!!detail.id || !!detail.status}>
      <ScrollView
        style={styles.page}
        refreshControl={<PullControl refreshing={refreshing} onRefresh={() => void refresh()} />}
      >
        <AppointmentHeader row={row} status={detail.status} />
        {detail.status === 'ABSENT' ? (
          <View style={styles.reason}>
            <Text style={styles.heading}>请假理由</Text>
            <Text style={themeText.reading}>{detail.absentDescription}</Text>
          </View>
        ) : (
          <>
            {!!detail.now && <CheckupCountdown beginAt={row.beginAt} status={detail.status} />}
            {!!detail.now && <SelfCheckCard row={row} detail={detail} renewal={renewal} onRetry={() => load(true)} />}
            <MutualCheckCard row={row} detail={detail} />
            <ReportCard detail={detail} />
          </>
        )}
      </ScrollView>
    </RequestStatusView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  reason: {
    marginTop: themeVars.space_md,
    padding: themeVars.space_xl,
    gap: themeVars.space_md,
    backgroundColor: themeVars.color_fill,
  },
  heading: { ...themeText.title, fontWeight: 'bold' },
});
