/*
 * Answers the requests for measures, treatment and published check-ups. The measures take two
 * steps, since the id of their channel must first be found in the channel list; the other requests
 * are plain loaders. The channel list is kept in the store and fetched for the measures only when
 * it is empty.
 */
import { all, call, put, select, take } from 'redux-saga/effects';
import { Toast } from '~/component/LGWidget/Toast';
import type { CmsChannel } from '~/container/information/news/api';
import { loaders } from '~/core/request/loading';
import { loadAsync, loadData, type AsyncAction } from '~/store/actions';
import type { RootState } from '~/store/state';
import { latest } from '~/store/tasks';
import { channelContents, publishedCheckups, publishedResults, topicChannels, treatment } from '../api';
import { heartHealthTypes as types } from '../store';

type Task = Generator<any, any, any>;

const channels = (state: RootState) => state.heartHealthChannel;

/** The measures are the articles of one channel, which is known by its name. */
function* getMeasureAsync({ resolve, reject }: AsyncAction): Task {
  try {
    if (!(yield select(channels)).length) {
      yield put(loadAsync(types.GET_CHANNEL));
      const { type } = yield take([`${types.GET_CHANNEL}_SUCCESS`, `${types.GET_CHANNEL}_FAIL`]);
      if (type === `${types.GET_CHANNEL}_FAIL`) {
        // The caller hears of the failure at once, but the task stays and goes on as soon as a
        // later request brings the channels.
        reject?.();
        yield take(`${types.GET_CHANNEL}_SUCCESS`); // whoever asks for it next
      }
    }
    // Selected anew, as the list may have come during the wait. If no channel bears this name,
    // nothing is stored and the caller still gets a success.
    const measures = (yield select(channels)).find(({ name }: CmsChannel) => name === '整改措施');
    if (measures) {
      const data = yield call(channelContents, { channelId: measures.id });
      yield put(loadData(`${types.GET_MEASURE_LIST}_SUCCESS`, data));
    }
    resolve?.();
  } catch (error) {
    yield put(loadData(`${types.GET_MEASURE_LIST}_FAIL`));
    reject?.(error);
  }
}

export function* heartHealth(): Task {
  yield all([
    latest(types.GET_MEASURE_LIST, getMeasureAsync),
    ...loaders([
      { type: types.GET_CHANNEL, ask: () => topicChannels('cxkf') },
      { type: types.GET_TREATMENT, ask: treatment, onFailure: (text) => Toast.fail(text) },
      {
        type: types.GET_PUBLIC_LIST,
        *ask(): Task {
          // put does not wait for the channels, so their failure does not fail this request.
          yield put(loadAsync(types.GET_CHANNEL)); // for the measures
          return yield call(publishedCheckups);
        },
      },
      { type: types.GET_PUBLIC_DETAIL, ask: publishedResults },
    ]),
  ]);
}
