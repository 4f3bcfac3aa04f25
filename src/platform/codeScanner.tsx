import { requireNativeComponent, type NativeSyntheticEvent, type StyleProp, type ViewStyle } from 'react-native';
import type { CodeScannerProps, ReadPicture } from './codeScanner.types';
import { nativeModule } from './nativeModule';

interface NativeProps {
  onRead: (event: NativeSyntheticEvent<{ text: string }>) => void;
  onFail: () => void;
  style?: StyleProp<ViewStyle>;
}

const NativeScanner = requireNativeComponent<NativeProps>('QRScannerView');
const reader = nativeModule<{ readerQR: ReadPicture }>('QRScanReader');

/** What the camera sees, with the codes in it read aloud to the owner. */
export const CodeScanner = ({ onRead, ...view }: CodeScannerProps) => (
  <NativeScanner {...view} onRead={({ nativeEvent }) => onRead(nativeEvent.text)} />
);

export const readPicture: ReadPicture = async (path) => reader.readerQR(path);
