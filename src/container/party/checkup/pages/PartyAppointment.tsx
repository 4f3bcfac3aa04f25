import { useCallback, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useHeaderButton } from '~/component/bars/useHeaderButton';
import { PullControl } from '~/component/lists/PullControl';
import { StatusView } from '~/component/status/StatusView';
import type { PageProps } from '~/navigation/navigation.types';
import { store, useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import type { AppointmentRow } from '../api';
import { AppointmentHeader } from '../components/AppointmentHeader';
import { MutualCheckCard, SelfCheckCard } from '../components/CheckCards';
import { CheckupCountdown } from '../components/CheckupCountdown';
import { ReportCard } from '../components/ReportCard';
import { loadCheckup } from '../dispatch';
import { closing } from '../tasks';

/** Reads the check-up again while the server is about to move it on; one read at a time. */
function useStatusWatch({ beginAt, endAt }: AppointmentRow, read: () => Promise<unknown>): void {
  const reading = useRef(false);
  useEffect(() => {
    const timer = setInterval(() => {
      const { myAppointmentDetail, timeSpace } = store.getState();
      const now = Date.now() + timeSpace;
      const due =
        (myAppointmentDetail.status === 'SUCCESS_APPOINTMENT' && now > beginAt + 1000) ||
        (myAppointmentDetail.status === 'INSPECTING' && now > endAt + closing);
      if (!due || reading.current) return;
      reading.current = true;
      void read().finally(() => {
        reading.current = false;
      });
    }, 1000);
    return () => clearInterval(timer);
  }, [beginAt, endAt, read]);
}

const noRow = {} as AppointmentRow;

/** One's own check-up, from the booking to the report. */
export default function PartyAppointment({ navigation, params: { data: row = noRow } }: PageProps<'PartyAppointment'>) {
  const detail = useStoreState(({ myAppointmentDetail }) => myAppointmentDetail);
  const state = useStoreState(({ getMyAppointmentDetailState }) => getMyAppointmentDetailState);
  const [loading, setLoading] = useState(true);
  const [refreshing, setRefreshing] = useState(false);
  const { attendanceId } = row;
  const read = useCallback(() => loadCheckup(attendanceId), [attendanceId]);
  const load = useCallback(async () => {
    await read();
    setLoading(false);
    setRefreshing(false);
  }, [read]);
  useEffect(() => void load(), [load]);
  useStatusWatch(row, read);
  useHeaderButton(detail.status === 'SUCCESS_APPOINTMENT' ? '请假' : '', () =>
    navigation.navigate('LeaveOrder', { attendanceId: detail.attendanceId }),
  );

  return (
    <StatusView
      loading={loading}
      status={state}
      hasData={!!detail.id || !!detail.status}
      onErrorLoad={() => {
        setLoading(true);
        void load();
      }}
    >
      <ScrollView
        style={styles.page}
        refreshControl={
          <PullControl
            refreshing={refreshing}
            onRefresh={() => {
              setRefreshing(true);
              void load();
            }}
          />
        }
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
            {!!detail.now && <SelfCheckCard row={row} detail={detail} />}
            <MutualCheckCard row={row} status={detail.status} />
            <ReportCard detail={detail} />
          </>
        )}
      </ScrollView>
    </StatusView>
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
