import type { ImageStyle } from 'react-native';
import type { PictureSize } from './pictureSize';

export interface ReadablePictureProps {
  /** Of a file on the phone. */
  uri: string;
  size: PictureSize;
  /** Its place, in the shape of the picture. */
  style: ImageStyle;
  onLoad?: () => void;
  onError: () => void;
}
