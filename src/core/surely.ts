import { isRefusal } from './request/failure';
import { wait } from './wait';

/**
 * Reads what a step of the user's may have changed, and once more when that fails at first: what was sent would else be
 * missing, and be sent again. Where it hangs, once is enough, and the server's own words are not asked for twice.
 */
export async function surely<T>(read: () => Promise<T>, isChanged = true): Promise<T> {
  const begun = Date.now();
  try {
    return await read();
  } catch (error) {
    if (!isChanged || isRefusal(error) || Date.now() - begun > 5000) throw error;
    await wait(2000); // a short gap of the network is over, and the success has been read
    return read();
  }
}
