import { page } from '~/component/lazyPage';
import { defineArea } from '~/navigation/defineArea';

defineArea('PartyWarning', {
  pages: {
    MemberWarningList: page(() => require('./pages/MemberWarningList'), { header: null }),
    MemberWarningDetailList: page(() => require('./pages/MemberWarningDetailList'), { header: null }),
    PartyWarningList: page(() => require('./pages/PartyWarningList'), { header: null }),
    PartyWarningDetailList: page(() => require('./pages/PartyWarningDetailList'), { header: null }),
    DuBanList: page(() => require('./pages/DuBanList'), { header: null }),
  },
  modals: {
    WarningPartySelect: page(() => require('./pages/WarningPartySelect')),
  },
});

interface Organisation {
  id: string;
  name: string;
}

declare module '~/navigation/routes' {
  interface Routes {
    MemberWarningList: { title?: string };
    MemberWarningDetailList: { id?: string; name?: string };
    PartyWarningList: { title?: string };
    PartyWarningDetailList: { id?: string; name?: string };
    DuBanList: { id?: string };
    WarningPartySelect: { selectedParty?: Organisation; selectParty?: (organisation: Organisation) => void };
  }
}
