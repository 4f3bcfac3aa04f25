/*
 * Puts three tabs over the same list component: the applications that wait, then the decided ones
 * coming in and those going out. Only the last two set isRecord, and flowType alone tells them
 * apart.
 */
import { Tab } from '~/component/bars/Tab';
import { Tabs } from '~/component/bars/Tabs';
import { pastTransfers, pendingTransfers } from '../api';
import { TransferRecords } from '../components/TransferRecords';

/** Members on their way from or to the user's organisation. */
export default function TransferPartyTab() {
  return (
    <Tabs eager>
      <Tab tabLabel="转党审批">
        <TransferRecords transfers={pendingTransfers()} />
      </Tab>
      <Tab tabLabel="转入申请记录">
        <TransferRecords isRecord transfers={pastTransfers({ flowType: 'TRANSFER_IN' })} />
      </Tab>
      <Tab tabLabel="转出申请记录">
        <TransferRecords isRecord transfers={pastTransfers({ flowType: 'TRANSFER_OUT' })} />
      </Tab>
    </Tabs>
  );
}
