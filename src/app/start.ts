// What has to be in place before anything is drawn.
import { initAssetsLoader } from './assetsLoader';
import { discardErrors } from './errors';
import { silenceLog } from './log';

discardErrors();
silenceLog();
initAssetsLoader();
