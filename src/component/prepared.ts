import { Keyboard } from 'react-native';
import { failureText } from '~/core/request/failure';
import { topPage } from '~/navigation/topPage';
import { Toast } from './LGWidget/Toast';

/**
 * Reads or makes ready, under a mask, what the user waits for before he can go on. Nothing comes back when that has failed,
 * which is told, or when he has left meanwhile: the mask that stands then is another page's.
 */
export async function prepared<T>(waiting: string, read: () => Promise<T>): Promise<T | undefined> {
  const page = topPage();
  const isLeft = () => !!page && !page.isOpen();
  Keyboard.dismiss();
  Toast.preparing(waiting);
  try {
    const found = await read();
    if (isLeft()) return undefined;
    Toast.leave();
    return found;
  } catch (error) {
    if (!isLeft()) Toast.fail(failureText(error));
    return undefined;
  }
}
