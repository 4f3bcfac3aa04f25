import { lazy, Suspense } from 'react';
import { RequestStatusView } from '../component/status/RequestStatusView';

const load = () => import('./navigator/RootNavigator');

/** The browser fetches all that signed-in users see as a part of its own, beside whatever else goes on. */
export const prepareSignedInApp = (): void => {
  load().catch(() => {}); // asked for again when it is needed
};

const Loaded = lazy(async () => ({ default: (await load()).RootNavigator }));

export const SignedInApp = () => (
  <Suspense fallback={<RequestStatusView status="loading" />}>
    <Loaded />
  </Suspense>
);
