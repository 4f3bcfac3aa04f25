import { RequestStatusView } from '~/component/status/RequestStatusView';
import { usePageNavigation } from '~/navigation/PageContext';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { evaluationTags } from '../states';
import { partyAppointmentTypes as types } from '../store';
import { CheckupRows } from './CheckupRows';

/** Check-ups whose attendees are being scored, or were. */
export function EvaluateTab() {
  const navigation = usePageNavigation();
  const list = useStoreState(({ appointmentList }) => appointmentList);
  const state = useStoreState(({ getAppointmentListState }) => getAppointmentListState);
  const rows = list.filter(({ status }) => evaluationTags[status]);
  return (
    <RequestStatusView
      status={state === 'success' || state === 'fail' ? state : 'loading'}
      hasData={!!rows.length}
      onReload={() => void store.dispatch(loadAsync(types.GET_APPOINTMENT_LIST))}
    >
      <CheckupRows
        rows={rows}
        stateOf={({ status }) => evaluationTags[status]}
        onPress={(row) => navigation.navigate('EvaluateList', { title: row.name, data: row })}
      />
    </RequestStatusView>
  );
}
