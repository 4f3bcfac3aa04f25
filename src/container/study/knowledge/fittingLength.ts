import { host } from '~/platform/host';
import { look } from '../look';

const tallest = 300;

/** How much of a text fits on a page of that width, in characters. */
export async function fittingLength(text: string, width: number, isWanted: () => boolean): Promise<number> {
  let shown = text;
  while (shown && isWanted()) {
    const [height = 0] = await host.RNMeasureText.measure({ texts: [shown], width, fontSize: look.bookSize });
    if (height <= tallest) break;
    shown = shown.slice(0, -2);
  }
  return shown.length;
}
