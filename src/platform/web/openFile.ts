import { saveAs } from './saveAs';

/** What a browser only shows. */
const isShown = /^(image\/(?!svg)|audio\/|video\/|application\/pdf|text\/plain)/;

/** Opens a file beside the app. Any other than these is saved: a page or a drawing would run as the app, and read the login. */
export async function openFile(address: string): Promise<void> {
  const { type } = await (await fetch(address)).blob();
  if (isShown.test(type)) window.open(address, '_blank', 'noopener');
  else saveAs(address, decodeURIComponent(address.split('#/')[1] ?? ''));
}
