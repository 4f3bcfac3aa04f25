/*
 * Registers the warning pages under their route names and declares the params that each route
 * takes. Every page is required inside a function, so its module loads when that function is
 * called and not on registration. The two pages wrapped in needsProfile read the user's profile
 * from the store when they mount.
 */
import { page } from '~/component/lazyPage';
import { needsProfile } from '~/component/needsProfile';
import { defineArea } from '~/navigation/defineArea';

defineArea('PartyWarning', {
  pages: {
    MemberWarningList: needsProfile(page(() => require('./pages/MemberWarningList'), { header: null })),
    MemberWarningDetailList: page(() => require('./pages/MemberWarningDetailList'), { header: null }),
    PartyWarningList: needsProfile(page(() => require('./pages/PartyWarningList'), { header: null })),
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

/**
 * Merged into the app's own Routes by the type checker; it leaves nothing at run time.
 */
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
