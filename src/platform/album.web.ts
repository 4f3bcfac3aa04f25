import { saveAs } from './web/saveAs';

/** A browser has no album: the picture goes to the downloads. */
export async function saveToAlbum(address: string): Promise<void> {
  const picture = await (await fetch(address)).blob();
  const copy = URL.createObjectURL(picture);
  saveAs(copy, `图片${Date.now()}.${picture.type.replace(/^image\/|\+.*$/g, '').replace('jpeg', 'jpg') || 'jpg'}`);
  setTimeout(() => URL.revokeObjectURL(copy), 60_000);
}
