/*
 * Lists the appointments in the store that have an evaluation tag; a tap hands the whole row to
 * EvaluateList. Loading is the parent's work: view only tells how that request stands.
 */
import { RequestStatusView } from '~/component/status/RequestStatusView';
import type { RecordView } from '~/component/status/useRecord';
import { usePageNavigation } from '~/navigation/PageContext';
import { useStoreState } from '~/store/store';
import { evaluationTags } from '../states';
import { CheckupRows } from './CheckupRows';

/** Check-ups whose attendees are being scored, or were. */
export function EvaluateTab({ view }: { view: RecordView }) {
  const navigation = usePageNavigation();
  const list = useStoreState(({ appointmentList }) => appointmentList);
  // The tag table is the filter too: a status without an entry there gets no row.
  const rows = list.filter(({ status }) => evaluationTags[status]);
  return (
    <RequestStatusView {...view} hasData={!!rows.length}>
      <CheckupRows
        rows={rows}
        stateOf={({ status }) => evaluationTags[status]}
        onPress={(row) => navigation.navigate('EvaluateList', { title: row.name, data: row })}
      />
    </RequestStatusView>
  );
}
