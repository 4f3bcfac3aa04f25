import { StatusView } from '~/component/status/StatusView';
import { usePageNavigation } from '~/navigation/PageContext';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { evaluationTags } from '../statuses';
import { partyAppointmentTypes as types } from '../store';
import { CheckupRows } from './CheckupRows';

/** Check-ups whose attendees are being scored, or were. */
export function EvaluateTab() {
  const navigation = usePageNavigation();
  const list = useStoreState(({ appointmentList }) => appointmentList);
  const state = useStoreState(({ getAppointmentListState }) => getAppointmentListState);
  const rows = list.filter(({ status }) => evaluationTags[status]);
  return (
    <StatusView
      status={state}
      hasData={!!rows.length}
      onErrorLoad={() => void store.dispatch(loadAsync(types.GET_APPOINTMENT_LIST))}
    >
      <CheckupRows
        rows={rows}
        tagOf={({ status }) => evaluationTags[status]}
        onPress={(row) => navigation.navigate('EvaluateList', { title: row.name, data: row })}
      />
    </StatusView>
  );
}
