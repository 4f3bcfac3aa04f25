/*
 * Puts booking, evaluation and publicity side by side in tabs. The appointment list is requested
 * here once for the first two, which read it from the store; the publicity tab makes its own
 * request.
 */
import { Tab } from '~/component/bars/Tab';
import { Tabs } from '~/component/bars/Tabs';
import { useRecord } from '~/component/status/useRecord';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { EvaluateTab } from '../components/EvaluateTab';
import { OrderListTab } from '../components/OrderListTab';
import { PublicityTab } from '../components/PublicityTab';
import { partyAppointmentTypes as types } from '../store';

/** The organisation's side of the check-ups. */
export default function PhysicalAppointment() {
  /** Check-ups begin and end by themselves. */
  const { view } = useRecord(() => store.dispatch(loadAsync(types.GET_APPOINTMENT_LIST)), {
    shows: 'checkupBooking',
    renewsOnReturn: true,
  });
  // Both appointment tabs get the same view, so they agree on whether the list is loading or has
  // failed.
  return (
    <Tabs eager>
      <Tab tabLabel="体检预约">
        <OrderListTab view={view} />
      </Tab>
      <Tab tabLabel="组织综评">
        <EvaluateTab view={view} />
      </Tab>
      <Tab tabLabel="公示审批">
        <PublicityTab />
      </Tab>
    </Tabs>
  );
}
