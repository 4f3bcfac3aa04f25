import { useEffect } from 'react';
import { Touch } from '~/component/buttons/Touch';
import { FooterFlatList } from '~/component/lists/FooterFlatList';
import { StatusTagRow } from '~/component/rows/StatusTagRow';
import { StatusView } from '~/component/status/StatusView';
import { callOnceInInterval } from '~/core/tapGuard';
import { usePageNavigation } from '~/navigation/PageContext';
import { loadAsync, loadData } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import type { AppointmentRow } from '../api';
import { loadCheckups } from '../dispatch';
import { statusEnum } from '../statuses';
import { partyConsultationTypes as types } from '../types';

/** One's own check-ups; they begin and end while one looks. */
export function MyCheckupList() {
  const navigation = usePageNavigation();
  const list = useStoreState(({ myAppointmentList }) => myAppointmentList);
  const state = useStoreState(({ getMyAppointmentListState }) => getMyAppointmentListState);
  useEffect(() => {
    loadCheckups();
    return () => void store.dispatch(loadAsync(types.STOP_LOOP_MY_APPOINTMENT));
  }, []);
  // The second half of a double tap would empty what the page has read by then.
  const open = (row: AppointmentRow) =>
    callOnceInInterval(() => {
      void store.dispatch(loadData(types.RESET_MY_APPOINTMENT_DETAIL));
      navigation.navigate('PartyAppointment', { title: row.appointmentName, data: row });
    });
  return (
    <StatusView status={state} hasData={!!list.length} onErrorLoad={loadCheckups}>
      <FooterFlatList
        data={list.map((row) => ({ ...row, key: row.attendanceId }))}
        renderItem={({ item: row }) => (
          <Touch onPress={() => open(row)}>
            <StatusTagRow title={row.appointmentName} time={row.beginAt} {...statusEnum[row.status]} />
          </Touch>
        )}
      />
    </StatusView>
  );
}
