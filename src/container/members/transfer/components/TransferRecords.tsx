/*
 * Lists applications from the Paged object it is given and opens OrgTransferDetails on a tap.
 * `isRecord` runs through all of it: it goes into the status and its colour, picks progress or
 * date for the last line, and travels on to the details page.
 */
import { RefreshList } from '~/component/lists/RefreshList';
import type { Paged } from '~/core/request/paged';
import { timeText } from '~/core/timeUtils';
import { usePageNavigation } from '~/navigation/PageContext';
import type { TransferApplication } from '../api';
import { approvalOf, progressText } from '../states';
import { TransferCell } from './TransferCell';

interface TransferRecordsProps {
  transfers: Paged<TransferApplication>;
  /** These have been decided; the others wait. */
  isRecord?: boolean;
}

export function TransferRecords({ transfers, isRecord = false }: TransferRecordsProps) {
  // A tap hands over the whole record, so the details page opens with what the list had loaded.
  const navigation = usePageNavigation();
  return (
    <RefreshList
      {...transfers}
      renderItem={({ item: data }) => {
        // A waiting application without approvedAt gets an empty time, and TransferCell then drops
        // that line.
        const { text, color } = approvalOf(data, isRecord);
        return (
          <TransferCell
            name={`姓名：${data.approvedName ?? ''}`}
            status={text}
            statusColor={color}
            source={data.sourceOrgName}
            target={data.targetOrgName}
            time={
              isRecord
                ? progressText(data)
                : data.approvedAt
                  ? `申请时间：${timeText(data.approvedAt, 'YYYY-MM-DD')}`
                  : ''
            }
            onPress={() =>
              navigation.navigate('OrgTransferDetails', isRecord ? { data, isRecord, title: '转党申请详情' } : { data })
            }
          />
        );
      }}
    />
  );
}
