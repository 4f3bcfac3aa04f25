import { useRef } from 'react';
import { Keyboard } from 'react-native';
import { Toast } from '~/component/LGWidget/Toast';
import type { GridPicture } from '~/component/pictures/PictureGrid';
import { failureText } from '~/core/request/failure';
import { uploadFile } from '~/service/files/uploadFile';

interface Sending {
  waiting: string;
  done: string;
  send: () => Promise<unknown>;
}

/** Sends a form once. It stays as it is when that fails, and closes a second after it has succeeded. */
export function useSendForm(leave: (after: number) => void) {
  const sending = useRef(false);
  return async ({ waiting, done, send }: Sending): Promise<void> => {
    if (sending.current) return;
    sending.current = true;
    Keyboard.dismiss();
    Toast.loading(waiting);
    try {
      await send();
    } catch (error) {
      sending.current = false;
      Toast.fail(failureText(error));
      return;
    }
    Toast.success(done, 1);
    leave(1000);
  };
}

/** Sends pictures one after the other and answers their paths as the records hold them. */
export async function uploadPictures(pictures: GridPicture[], name = 'wxyPicture.jpg'): Promise<string> {
  const paths: string[] = [];
  for (const { url: path } of pictures) paths.push(await uploadFile({ path, name }));
  return paths.join(';');
}
