import type { PictureCut } from './cropPicture.types';
import { nativeModule } from './nativeModule';

const native = nativeModule<{ crop(path: string, cut: PictureCut): Promise<string> }>('PictureTools');

/** Cuts a rectangle out of a local picture into a file of its own. */
export const cropPicture = async (path: string, cut: PictureCut): Promise<string> => native.crop(path, cut);
