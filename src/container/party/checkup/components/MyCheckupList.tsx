/*
 * Lists the member's own check-ups with their status and opens the page of the one pressed. The
 * load is dispatched through useRecord, the rows come from the store, and a counter shared by all
 * mounted lists decides when the repeating work for them is stopped. Each mounted list must raise
 * the counter once and lower it once.
 */
import { useEffect } from 'react';
import { Touch } from '~/component/buttons/Touch';
import { FooterFlatList } from '~/component/lists/FooterFlatList';
import { StatusTagRow } from '~/component/rows/StatusTagRow';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { usePageNavigation } from '~/navigation/PageContext';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { statusEnum } from '../states';
import { partyConsultationTypes as types } from '../types';

/** One list may lie above another: the clock stops with the last of them. */
let openLists = 0;

/** One's own check-ups; they begin and end while one looks. */
export function MyCheckupList() {
  const navigation = usePageNavigation();
  const list = useStoreState(({ myAppointmentList }) => myAppointmentList);
  const { view } = useRecord(() => store.dispatch(loadAsync(types.REQUEST_MY_APPOINTMENT)), {
    onFailure() {}, // the list says so itself
    shows: ['checkup', 'checkupBooking', 'checkups'],
  });
  // The empty dependency list ties the count to mounting and unmounting, so redraws do not change
  // it.
  useEffect(() => {
    openLists++;
    return () => {
      // With two lists open the counter is 2; closing one leaves 1 and stops nothing, closing the
      // other gives 0 and dispatches the stop.
      if (!--openLists) void store.dispatch(loadAsync(types.STOP_LOOP_MY_APPOINTMENT));
    };
  }, []);
  // Success is asked for as well as rows, so that rows left in the store by an earlier load do not
  // pass for the result of this one.
  return (
    <RequestStatusView {...view} hasData={view.status === 'success' && !!list.length}>
      <FooterFlatList
        data={list.map((row) => ({ ...row, key: row.attendanceId }))}
        renderItem={({ item: row }) => (
          <Touch onPress={() => navigation.navigate('PartyAppointment', { title: row.appointmentName, data: row })}>
            <StatusTagRow title={row.appointmentName} time={row.beginAt} state={statusEnum[row.status]} />
          </Touch>
        )}
      />
    </RequestStatusView>
  );
}
