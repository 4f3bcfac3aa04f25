/*
 * Shows the native scanner view and unwraps its events for onRead. Pictures go to a separate
 * native module, and a failure there rejects the promise of readPicture.
 */
import type { CodeScannerProps, ReadPicture } from './codeScanner.types';
import { nativeModule } from './nativeModule';
import QRScannerView from './QRScannerViewNativeComponent';

const reader = nativeModule<{ readerQR: ReadPicture }>('QRScanReader');

/** What the phone's camera sees. */
export const CodeScanner = ({ onRead, ...view }: CodeScannerProps) => (
  <QRScannerView {...view} onRead={({ nativeEvent }) => onRead(nativeEvent.text)} />
);

export const readPicture: ReadPicture = async (path) => reader.readerQR(path);
