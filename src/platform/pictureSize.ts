import { Image } from 'react-native';

export interface PictureSize {
  width: number;
  height: number;
}

/** How many dots a picture has; what an image element says of it is how many the phone has drawn. */
export const pictureSize = (address: string): Promise<PictureSize> =>
  // Asked with callbacks: the browser's version answers in no other way.
  new Promise((resolve, reject) => {
    Image.getSize(address, (width, height) => resolve({ width, height }), reject);
  });
