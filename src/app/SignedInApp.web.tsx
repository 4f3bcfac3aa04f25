import { lazyPart } from '../component/lazyPage';
import { ServerVersion } from '../core/serverVersion';

const load = () => import('./navigator/RootNavigator');

/** The browser fetches all that signed-in users see as a part of its own, beside whatever else goes on. */
export const prepareSignedInApp = (): void => {
  load().catch(() => {}); // asked for again when it is needed
};

export const SignedInApp = lazyPart(async () => {
  // A page that opens by its address comes before the home page, which else asks for the server's release.
  const release = window.location.pathname === '/' ? undefined : ServerVersion.updateServerVersion();
  const [{ RootNavigator }] = await Promise.all([load(), release]);
  return { default: RootNavigator };
});
