import { lazyPage } from '../../navigation/lazyPage';
import { addNav } from '../../navigation/registry';
import { store } from '../../store/store';
import { neighbourRoutes, ownRoutes } from './routes';
import { mineSlices } from './store';
import { mineJob } from './tasks';

store.addAsyncReducer(mineSlices);
store.addAsyncSaga({ mineJob });
addNav({ ...ownRoutes, ...neighbourRoutes });

/** The user's own page, which older servers show as a tab. */
export default lazyPage(() => require('./pages/Mine'));
