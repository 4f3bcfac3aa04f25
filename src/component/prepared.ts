import { Keyboard } from 'react-native';
import { failureText } from '~/core/request/failure';
import { topPage } from '~/navigation/topPage';
import { Toast } from './LGWidget/Toast';

/**
 * Reads or makes ready, under a mask, what the user waits for before he can go on. Nothing comes back when that has failed,
 * which is told, or when he has gone on meanwhile, to a notice's page for example.
 */
export async function prepared<T>(waiting: string, read: () => Promise<T>): Promise<T | undefined> {
  const page = topPage();
  /** Who has left has taken the mask along: the one that stands now is another's. */
  const unmask = () => (!page || page.isOpen()) && Toast.leave();
  const isHere = () => !page || page.isFocused();
  Keyboard.dismiss();
  Toast.preparing(waiting);
  try {
    const found = await read();
    unmask();
    return isHere() ? found : undefined;
  } catch (error) {
    unmask();
    if (isHere()) Toast.fail(failureText(error));
    return undefined;
  }
}
