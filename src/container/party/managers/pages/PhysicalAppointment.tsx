import { Tab } from '~/component/bars/Tab';
import { Tabs } from '~/component/bars/Tabs';
import { EvaluateTab } from '../components/EvaluateTab';
import { OrderListTab } from '../components/OrderListTab';
import { PublicityTab } from '../components/PublicityTab';

/** The organisation's side of the check-ups. */
export default function PhysicalAppointment() {
  return (
    <Tabs eager>
      <Tab tabLabel="体检预约">
        <OrderListTab />
      </Tab>
      <Tab tabLabel="组织综评">
        <EvaluateTab />
      </Tab>
      <Tab tabLabel="公示审批">
        <PublicityTab />
      </Tab>
    </Tabs>
  );
}
