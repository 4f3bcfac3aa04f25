import { lazyPage } from '../../navigation/lazyPage';
import { addNav } from '../../navigation/registry';
import { neighbourRoutes, ownRoutes } from './routes';
import './session';

addNav({ ...ownRoutes, ...neighbourRoutes });

/** The user's own page, which older servers show as a tab. */
export default lazyPage(() => require('./pages/Mine'));
