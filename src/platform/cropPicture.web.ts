/*
 * Cuts the rectangle while the picture is decoded, so the bitmap already has the wanted size and
 * is drawn at 0, 0. The cut is encoded as JPEG and answered as a local address.
 */
import type { PictureCut } from './cropPicture.types';
import { localAddress } from './web/localAddress';

export async function cropPicture(path: string, { x, y, width, height }: PictureCut): Promise<string> {
  const picture = await createImageBitmap(await (await fetch(path)).blob(), x, y, width, height);
  const canvas = new OffscreenCanvas(width, height);
  canvas.getContext('2d')!.drawImage(picture, 0, 0);
  return localAddress(await canvas.convertToBlob({ type: 'image/jpeg' }), 'face.jpg');
}
