/*
 * Gathers components, styles, sizes and helpers from their own modules into one object with fixed
 * key names. Apart from DOMAIN, the entries are settled when this module is first loaded. The
 * const assertion makes them read-only to the type checker alone; nothing is frozen at run time.
 */
import { ArcHeader } from '../component/bars/ArcHeader';
import { TabBar } from '../component/bars/TabBar';
import { Tabs } from '../component/bars/Tabs';
import { CachedImage } from '../component/CachedImages';
import { Toast } from '../component/LGWidget/Toast';
import { GetThumbnail } from '../component/pictures/GetThumbnail';
import { IMAGEPICKINGFAILED } from '../component/pictures/IMAGEPICKINGFAILED';
import { DrawSepLine } from '../component/rows/DrawSepLine';
import { SPLITER } from '../component/rows/SPLITER';
import { LNG } from '../component/text/LNG';
import { getBaseConfig, getConfig } from '../core/environment';
import { settings } from '../core/settings';
import { callOnceInInterval } from '../core/tapGuard';
import { dayjs } from '../core/timeUtils';
import { deviceInfo } from '../platform/deviceInfo';
import { COLOR, STYLE } from '../theme/STYLE';
import { BOTTOM, FLATLISTFIXIPHONEX, HEIGHT, iPhoneX, STATUSHEIGHT, WIDTH } from '../theme/window';

/** What pages share, under names that are fixed. Nothing here reads them: code imports the single modules. */
export const appGlobals = {
  /** The server's base address; follows the customer lookup. */
  get DOMAIN(): string {
    // Asked anew on each read, because the address can change after this module is loaded. A plain
    // property would keep the one in force at load time, so this has to stay a getter.
    return getBaseConfig();
  },
  GetConfig: getConfig,
  WIDTH,
  HEIGHT,
  BORDER_COLOR: '#EDEFF4',
  isiOS: false,
  isAndroid: true,
  isiOSStore: !!settings.appStoreId && deviceInfo.packageId === settings.appStoreId,
  iPhoneX,
  STATUSHEIGHT,
  BOTTOM,
  FLATLISTFIXIPHONEX,
  TOAST: Toast,
  MOMENT: dayjs,
  CAllONCEININTERVAL: callOnceInInterval,
  callOnceInInterval,
  TABS: Tabs,
  TABS_SCROLLABLETABBAR: TabBar,
  ARC: ArcHeader,
  CACHEDIMAGE: CachedImage,
  LNG,
  IMAGEPICKINGFAILED,
  STYLE,
  COLOR,
  SPLITER,
  DrawSepLine,
  GetThumbnail,
} as const;
