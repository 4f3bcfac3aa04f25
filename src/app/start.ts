// What has to be in place before anything is drawn.
import { initAssetsLoader } from './assetsLoader';
import { discardErrors, silenceLog } from './errors';

discardErrors();
silenceLog();
initAssetsLoader();
