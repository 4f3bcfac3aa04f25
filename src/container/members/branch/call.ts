/*
 * Hands a number to another app as a tel: address; without a number it only shows a toast.
 */
import { Toast } from '~/component/LGWidget/Toast';
import { callOnceInInterval } from '~/core/tapGuard';
import { openWithOtherApp } from '~/platform/otherApps';

/** Opens the phone's dialler. */
export const call = (number?: string): void => {
  if (!number) Toast.info('手机号码为空');
  else callOnceInInterval(() => void openWithOtherApp(`tel:${number}`));
};
