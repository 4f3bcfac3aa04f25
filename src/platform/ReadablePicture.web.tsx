/*
 * Draws a plain image of whatever length; `size` is taken out and not handed on.
 */
import { Image } from 'react-native';
import type { ReadablePictureProps } from './ReadablePicture.types';

export const ReadablePicture = ({ uri, size: _size, ...image }: ReadablePictureProps) => (
  <Image source={{ uri }} {...image} />
);
