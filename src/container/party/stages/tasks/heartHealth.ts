import { all, call, put, select, take } from 'redux-saga/effects';
import { Toast } from '~/component/LGWidget/Toast';
import type { CmsChannel } from '~/container/information/news/api';
import { failureText } from '~/core/request/failure';
import { loaders } from '~/core/request/loading';
import { request, segment } from '~/core/request/request';
import { loadAsync, loadData } from '~/store/actions';
import type { RootState } from '~/store/state';
import { latest } from '~/store/tasks';
import { heartHealthTypes as types } from '../store';

type Task = Generator<any, void, any>;

const say = (text: string) => Toast.fail(text);
const channels = (state: RootState) => state.heartHealthChannel;

/** The measures are the articles of one channel, which is known by its name. */
function* getMeasureAsync(): Task {
  try {
    if (!(yield select(channels)).length) {
      yield put(loadAsync(types.GET_CHANNEL));
      const { type } = yield take([`${types.GET_CHANNEL}_SUCCESS`, `${types.GET_CHANNEL}_FAIL`]);
      if (type === `${types.GET_CHANNEL}_FAIL`) yield take(`${types.GET_CHANNEL}_SUCCESS`);
    }
    const measures = (yield select(channels)).find(({ name }: CmsChannel) => name === '整改措施');
    if (!measures) return;
    const { data } = yield call(request, '/api/cms/content', { method: 'GET', query: { channelId: measures.id } });
    yield put(loadData(`${types.GET_MEASURE_LIST}_SUCCESS`, data));
  } catch {
    yield put(loadData(`${types.GET_MEASURE_LIST}_FAIL`));
  }
}

function* getPublicListAsync(): Task {
  yield put(loadAsync(types.GET_CHANNEL));
  try {
    const { data } = yield call(request, '/api/appointment/inPublicity', { method: 'GET', query: {} });
    yield put(loadData(`${types.GET_PUBLIC_LIST}_SUCCESS`, data));
  } catch (error) {
    say(failureText(error));
    yield put(loadData(`${types.GET_PUBLIC_LIST}_FAIL`));
  }
}

export function* heartHealth(): Task {
  yield all([
    latest(types.GET_MEASURE_LIST, getMeasureAsync),
    latest(types.GET_PUBLIC_LIST, getPublicListAsync),
    ...loaders([
      { type: types.GET_CHANNEL, path: '/api/cms/channel/cxkf' },
      { type: types.GET_TREATMENT, path: '/api/attendance/treatment', onFailure: say },
      {
        type: types.GET_PUBLIC_DETAIL,
        path: (id: string) => `/api/appointment/inPublicity/${segment(id)}/attendances`,
        onFailure: say,
      },
    ]),
  ]);
}
