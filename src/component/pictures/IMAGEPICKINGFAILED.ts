import type { PickingFailure } from '~/platform/mediaPicker.types';
import { Toast } from '../LGWidget/Toast';
import { ask } from '../popups/ask';

/** Nobody cancels this fast: the phone itself refused to open the picker. */
const refusedWithin = 150;

const askForAccess = () => ask('请在[设置]中打开对应权限', '', [{ text: '确定' }]);

/** Tells the user why no picture was picked. False when the caller has to. */
export function IMAGEPICKINGFAILED(error: { code?: string } | undefined, openedAt: number): boolean {
  switch (error?.code as PickingFailure) {
    case 'noLibraryAccess':
    case 'noCameraAccess':
    case 'fileMissing':
      askForAccess();
      return true;
    case 'noCamera':
      Toast.fail('别闹了，模拟器没有相机');
      return true;
    case 'cancelled':
      if (Math.abs(Date.now() - openedAt) < refusedWithin) askForAccess();
      return true;
    default:
      return false;
  }
}
