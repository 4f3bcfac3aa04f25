/*
 * Shows a sheet with two choices and, when the first is taken, gets an address for the picture,
 * hands it to the album and reports the outcome by toast.
 */
import { Toast } from '~/component/LGWidget/Toast';
import { Action } from '~/component/popups/Action';
import { saveToAlbum } from '~/platform/album';
import { IMAGEPICKINGFAILED } from '../IMAGEPICKINGFAILED';
import { pictureAddress } from './pictureFile';

async function save(url: string): Promise<void> {
  const began = Date.now();
  Toast.loading('正在保存...');
  try {
    await saveToAlbum(await pictureAddress(url));
    Toast.success('已保存到相册');
  } catch (error) {
    // Hidden first, because no other toast replaces it when the check below returns true.
    Toast.hide();
    if (!IMAGEPICKINGFAILED(error as { code?: string }, began)) Toast.fail('保存失败，请重试');
  }
}

/** Asks whether the picture shall go to the phone's album. */
export const offerToSave = (url: string): void =>
  Action.showActionSheetWithOptions({ options: ['保存到相册', '取消'], cancelButtonIndex: 1 }, (index) => {
    if (index === 0) void save(url);
  });
