/*
 * Registers the live pages and modals with the navigation and declares the params each route
 * takes. Each `require` sits in a function, so a page's module isn't loaded by registering it.
 */
import { page } from '~/component/lazyPage';
import type { PickedPerson } from '~/component/pickers/api';
import { defineArea } from '~/navigation/defineArea';
import type { NoParams } from '~/navigation/routes';

/**
 * `LiveDetail` lays its own back button over the stage, so a header would be one too many.
 */
const ownBar = { header: null } as const;

/** Live broadcasts outside activities. */
defineArea('live', {
  pages: {
    LiveList: page(() => require('./pages/LiveList'), ownBar),
    LiveDetail: page(() => require('./pages/LiveDetail'), ownBar, true),
  },
  modals: {
    PublishLive: page(() => require('./pages/PublishLive')),
    SelectPeoplePage: page(() => require('./pages/SelectPeoplePage')),
  },
});

/**
 * Merges into the shared `Routes` interface, which types the params.
 */
declare module '~/navigation/routes' {
  interface Routes {
    LiveList: NoParams;
    LiveDetail: { id: string; title?: string };
    PublishLive: NoParams;
    SelectPeoplePage: {
      selectMode?: 'single' | 'multiple';
      selectedUser?: PickedPerson[];
      onChange?: (chosen: PickedPerson[]) => void;
    };
  }
}
