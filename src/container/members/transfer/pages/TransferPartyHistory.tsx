import type { PageProps } from '~/navigation/navigation.types';
import { pastTransfers } from '../api';
import { TransferRecords } from '../components/TransferRecords';

/** What was decided about those who come, or those who go. */
export default function TransferPartyHistory({ params }: PageProps<'TransferPartyHistory'>) {
  return <TransferRecords isRecord transfers={pastTransfers({ flowType: params.flowType ?? 'TRANSFER_IN' })} />;
}
