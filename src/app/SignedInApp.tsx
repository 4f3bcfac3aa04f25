import { signedInPart } from './signedInPart';

/** On the phone everything lies in one bundle already; it is evaluated with the first signed-in user. */
export const prepareSignedInApp = (): void => {};

export function SignedInApp() {
  const { RootNavigator } = signedInPart();
  return <RootNavigator />;
}
