// What signing in needs of this area; its pages follow with the signed-in app.
import { store } from '../../store/store';
import { mineSlices } from './store';
import { mineJob } from './tasks';

store.addAsyncReducer(mineSlices);
store.addAsyncSaga({ mineJob });
