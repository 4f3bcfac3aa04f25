import { lazyPage } from '../component/lazyPage';

const load = () => import('./navigator/RootNavigator');

/** The browser fetches all that signed-in users see as a part of its own, beside whatever else goes on. */
export const prepareSignedInApp = (): void => {
  load().catch(() => {}); // asked for again when it is needed
};

export const SignedInApp = lazyPage(async () => ({ default: (await load()).RootNavigator }));
