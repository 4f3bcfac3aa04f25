import { Keyboard } from 'react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { Window, WindowLevel } from '~/component/LGWidget/Window';
import { getBaseConfig, getConfig, isForNoCustomer } from '~/core/environment';
import { failureText } from '~/core/request/failure';
import { request } from '~/core/request/request';
import { millToDate } from '~/core/timeUtils';
import { deviceInfo } from '~/platform/deviceInfo';
import { storage } from '~/platform/storage';
import { store } from '~/store/store';
import { appUpdateJSBundle } from './scriptBundle';
import { UpgradeDialog, type UpgradeOffer } from './UpgradeDialog';

async function askForUpgrade(auto: boolean): Promise<UpgradeOffer & { upgrade: boolean }> {
  // Only a login is told the number. Without one, or with one that ends here, it is that which has led to the server: the
  // start goes on with it. Who has asked is told why he is signed out, and nothing after that.
  const token = (auto && store.getState().token) || undefined;
  const known = await request<{ cid?: string }>('/api/sys/app/cid', { method: 'GET', token }).catch(() => undefined);
  const reply: unknown = await request(`${getConfig().updateServer}/Ostrel/v1/app/upgrade`, {
    method: 'POST',
    body: {
      cid: known?.data?.cid ?? getConfig().cid,
      osVer: deviceInfo.systemVersion,
      platform: 'android',
      version: `${deviceInfo.appVersion}.${deviceInfo.buildNumber}`,
      server: getBaseConfig(),
    },
  });
  return reply as UpgradeOffer & { upgrade: boolean };
}

/** An optional version is offered unasked once a day. */
async function isFirstOfferToday(version: string): Promise<boolean> {
  const key = 'StorageLastCheckUpdate';
  const mark = `${millToDate(Date.now())}【${version}】`;
  if ((await storage.getItem(key)) === mark) return false;
  storage.save(key, mark);
  return true;
}

/** Offers a newer package of the app. Unasked it stays silent without one, and looks for a newer script bundle then. */
export async function updateApp(auto = false): Promise<void> {
  if (isForNoCustomer()) return;
  try {
    if (!auto) Toast.loading('正在检查更新');
    const offer = await askForUpgrade(auto);
    if (!offer.upgrade) {
      if (auto) void appUpdateJSBundle();
      else Toast.success('当前已是最新版本!');
      return;
    }
    if (auto && !offer.must && !(await isFirstOfferToday(offer.version))) return;
    if (!auto) Toast.hide();
    Keyboard.dismiss();
    Window.addWindow(<UpgradeDialog {...offer} />, WindowLevel.GUIDE);
  } catch (error) {
    if (!auto) Toast.fail(failureText(error));
  }
}
