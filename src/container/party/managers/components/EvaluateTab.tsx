import { StatusView } from '~/component/status/StatusView';
import { usePageNavigation } from '~/navigation/PageContext';
import { useStoreState } from '~/store/store';
import { evaluationTags } from '../statuses';
import { CheckupRows } from './CheckupRows';

/** Check-ups whose attendees are being scored, or were. */
export function EvaluateTab() {
  const navigation = usePageNavigation();
  const list = useStoreState(({ appointmentList }) => appointmentList);
  const state = useStoreState(({ getAppointmentListState }) => getAppointmentListState);
  const rows = list.filter(({ status }) => evaluationTags[status]);
  return (
    <StatusView status={state} hasData={!!rows.length}>
      <CheckupRows
        rows={rows}
        tagOf={({ status }) => evaluationTags[status]}
        onPress={(row) => navigation.navigate('EvaluateList', { title: row.name, data: row })}
      />
    </StatusView>
  );
}
