import { Linking } from 'react-native';

/** Hands an address to whichever app of the phone knows its scheme; false when there is none. */
export const openWithOtherApp = (address: string): Promise<boolean> =>
  Linking.openURL(address).then(
    () => true,
    () => false,
  );
