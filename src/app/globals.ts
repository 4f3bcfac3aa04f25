import { ArcHeader } from '../component/ArcHeader';
import { CachedImage } from '../component/CachedImages';
import { DrawSepLine } from '../component/DrawSepLine';
import { GetThumbnail } from '../component/GetThumbnail';
import { IMAGEPICKINGFAILED } from '../component/IMAGEPICKINGFAILED';
import { Toast } from '../component/LGWidget/Toast';
import { LNG } from '../component/LNG';
import { SPLITER } from '../component/SPLITER';
import { COLOR, STYLE } from '../component/STYLE';
import { TabBar } from '../component/TabBar';
import { Tabs } from '../component/Tabs';
import { BOTTOM, FLATLISTFIXIPHONEX, HEIGHT, iPhoneX, STATUSHEIGHT, WIDTH } from '../component/window';
import { deviceInfo } from '../platform/deviceInfo';
import { getBaseConfig, getConfig } from './environment';
import { settings } from './settings';
import { callOnceInInterval } from './tapGuard';
import { dayjs } from './timeUtils';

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
