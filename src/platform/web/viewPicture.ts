/*
 * Renders a mounted element, found by its DOM id, as a PNG at double scale. `localAddress` holds
 * the picture until `forgetAddress` is called.
 */
import { domToBlob } from 'modern-screenshot';
import { localAddress } from './localAddress';

/** Draws an element as it is shown. */
export async function viewPicture(nativeID: string): Promise<string> {
  const element = document.getElementById(nativeID);
  if (!element) throw new Error(`There is no view ${nativeID}`);
  return localAddress(await domToBlob(element, { scale: 2, type: 'image/png' }), 'view.png');
}
