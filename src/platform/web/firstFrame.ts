import type { FirstFrame } from '../host.types';
import { localAddress } from './localAddress';

/** Draws the first picture of a film. */
export async function firstFrame(address: string): Promise<FirstFrame> {
  const film = document.createElement('video');
  film.muted = true;
  film.preload = 'auto';
  await new Promise((resolve, reject) => {
    film.onloadeddata = resolve;
    film.onerror = () => reject(new Error('The film cannot be read'));
    film.src = address;
  });
  const { videoWidth: width, videoHeight: height } = film;
  const canvas = new OffscreenCanvas(width, height);
  canvas.getContext('2d')!.drawImage(film, 0, 0);
  const picture = await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.8 });
  return { path: localAddress(picture, 'frame.jpg'), width, height };
}
