import type { StyleProp, ViewStyle } from 'react-native';

export interface CodeScannerProps {
  /** Called for each code in view, again and again while it stays there. */
  onRead: (text: string) => void;
  /** The camera can't be used: refused, or missing. */
  onFail: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The text of the code in a picture of this phone. Fails with a message for the user. */
export type ReadPicture = (path: string) => Promise<string>;
