import { ArcHeader } from '../component/bars/ArcHeader';
import { CachedImage } from '../component/CachedImages';
import { DrawSepLine } from '../component/rows/DrawSepLine';
import { GetThumbnail } from '../component/pictures/GetThumbnail';
import { IMAGEPICKINGFAILED } from '../component/pictures/IMAGEPICKINGFAILED';
import { Toast } from '../component/LGWidget/Toast';
import { LNG } from '../component/text/LNG';
import { SPLITER } from '../component/rows/SPLITER';
import { COLOR, STYLE } from '../theme/STYLE';
import { TabBar } from '../component/bars/TabBar';
import { Tabs } from '../component/bars/Tabs';
import { BOTTOM, FLATLISTFIXIPHONEX, HEIGHT, iPhoneX, STATUSHEIGHT, WIDTH } from '../theme/window';
import { deviceInfo } from '../platform/deviceInfo';
import { getBaseConfig, getConfig } from '../core/environment';
import { settings } from '../core/settings';
import { callOnceInInterval } from '../core/tapGuard';
import { dayjs } from '../core/timeUtils';

/** What pages share, under the names by which the whole app speaks of it. Code imports the single modules. */
export const appGlobals = {
  /** The server's base address; follows the customer lookup. */
  get DOMAIN(): string {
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
