/*
 * Shows any paged source of warnings as rows, so that the caller alone decides whose warnings they
 * are and whether they carry the supervise button.
 */
import { RefreshList } from '~/component/lists/RefreshList';
import type { Paged, PagedReply } from '~/core/request/paged';
import type { WarningRecord } from '../api';
import { WarningRow } from './WarningRow';

interface WarningListProps {
  warnings: Paged<WarningRecord>;
  mayUrge?: boolean;
  onTotal?: (total?: number) => void;
}

export const WarningList = ({ warnings, mayUrge, onTotal }: WarningListProps) => (
  <RefreshList
    {...warnings}
    getStandardData={(page: PagedReply) => {
      // Called for each page that arrives; the page itself goes on unchanged.
      onTotal?.(page.total);
      return page;
    }}
    renderItem={({ item }) => <WarningRow warning={item} mayUrge={mayUrge} />}
  />
);
