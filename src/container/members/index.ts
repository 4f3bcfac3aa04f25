import { page } from '../../component/lazyPage';
import { defineArea } from '../../navigation/defineArea';
import { titleOr } from '../../navigation/titles';
import type { ForwardCandidate } from './letters/api';
import { memberSlices } from './store';
import { memberTasks } from './tasks';
import type { TransferApplication } from './transfer/api';

defineArea('members', {
  slices: memberSlices,
  tasks: memberTasks,
  pages: {
    // from one branch to another
    UserTransfer: page(() => require('./transfer/pages/UserTransfer'), titleOr('转党组织关系')),
    UserTransferList: page(() => require('./transfer/pages/UserTransferList'), titleOr('转党记录')),
    UserTransferDetail: page(() => require('./transfer/pages/UserTransferDetail'), titleOr('转党详情')),
    TransferPartyTab: page(() => require('./transfer/pages/TransferPartyTab'), titleOr('转党组织关系')),
    TransferPartyHistory: page(() => require('./transfer/pages/TransferPartyHistory'), '转党审批记录'),
    OrgTransferDetails: page(() => require('./transfer/pages/OrgTransferDetails'), titleOr('转党组织审批')),
    // letters to the secretary
    SecretaryLetterListPage: page(() => require('./letters/pages/SecretaryLetterListPage'), { header: null }),
    EditLetterPage: page(() => require('./letters/pages/EditLetterPage'), { header: null, gesturesEnabled: false }),
    LetterForwardMemberList: page(() => require('./letters/pages/LetterForwardMemberList'), { header: null }),
  },
});

interface Titled {
  title?: string;
}

declare module '../../navigation/routes' {
  interface Routes {
    UserTransfer: Titled;
    UserTransferList: Titled;
    UserTransferDetail: Titled & { data?: TransferApplication };
    TransferPartyTab: Titled;
    TransferPartyHistory: { flowType?: 'TRANSFER_IN' | 'TRANSFER_OUT' };
    OrgTransferDetails: Titled & {
      data?: TransferApplication;
      isRecord?: boolean;
      refresh?: (approved: boolean) => void;
    };
    SecretaryLetterListPage: Titled;
    EditLetterPage: Titled & { id?: string };
    LetterForwardMemberList: { id?: string; onChanged?: (chosen: ForwardCandidate) => void };
  }
}
