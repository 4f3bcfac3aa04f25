import { AppState } from 'react-native';

const most = 500;
const files = new Map<string, string>();

/**
 * Addresses whose local file was seen a moment ago, so that a row that scrolls back into view has its picture in its
 * first drawing. Forgotten with the files, and whenever the app leaves the front: the phone may then clear them itself.
 */
export const picturesAtHand = {
  get: (address: string): string | undefined => files.get(address),
  keep(address: string, file: string): void {
    files.set(address, file);
    if (files.size > most) files.delete(files.keys().next().value!);
  },
  clear: (): void => files.clear(),
};

AppState.addEventListener('change', picturesAtHand.clear);
