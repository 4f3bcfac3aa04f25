import { all, call, put, select } from 'redux-saga/effects';
import { Toast } from '~/component/LGWidget/Toast';
import { failureText } from '~/core/request/failure';
import { surely } from '~/core/surely';
import { topPage } from '~/navigation/topPage';
import { loadData, type AsyncAction } from '~/store/actions';
import type { RootState } from '~/store/state';
import { each, latest } from '~/store/tasks';
import { activityDetail, activityList, activityPhotos, activityVideos, ownAttendance, signCounts } from './api';
import { activityTypes as types } from './types';

const parts = [
  [activityDetail, types.GET_ACTIVITY_DETAIL_SUCCESS],
  [activityPhotos, types.GET_ACTIVITY_IMAGES_SUCCESS],
  [signCounts, types.GET_ACTIVITY_STATUS_NUM_SUCCESS],
  [ownAttendance, types.GET_ACTIVITY_USER_SUCCESS],
  [activityVideos, types.GET_ACTIVITY_VIDEO_SUCCESS],
] as const;

let loads = 0;
/** By activity, the newest load that has been answered: what an older one still brings comes too late. */
const answered = new Map<string, number>();

/**
 * The activity first, which answers who asked; then, one after the other, what its page shows besides. Of these each may
 * fail for itself, and the user is told once. Who asks for the album, too, is answered once that has been read.
 */
function* loadActivity({
  param,
  resolve,
  reject,
}: AsyncAction<{ id?: string; isQuiet?: boolean; isChanged?: boolean; withAlbum?: boolean }>): Generator<
  any,
  void,
  any
> {
  const id = param?.id ?? (yield select((state: RootState) => state.activityDetail.id));
  const own = ++loads;
  let isTold = !!param?.isQuiet;
  /** The page in front as the activity came: a form that is filled with it opens above. */
  let front: string | undefined;
  for (const [ask, type] of parts) {
    try {
      const data = yield call(surely, () => ask(id), !!param?.isChanged);
      front ??= topPage()?.state.key;
      const isLate = own < (answered.get(id) ?? 0);
      if (isLate || ask !== activityDetail || !param?.withAlbum) resolve?.(data);
      if (isLate) return;
      answered.set(id, own);
      yield put(loadData(type, data, { id }));
    } catch (error) {
      // whoever has left the activity meanwhile has no use for it, nor who is sending the next thing by now
      const { key, params } = topPage()?.state ?? {};
      if (!isTold && !Toast.isSending() && params?.id === id && (front ?? key) === key) Toast.fail(failureText(error));
      isTold = true;
      if (ask === activityDetail) {
        yield put(loadData(types.GET_ACTIVITY_DETAIL_FAIL));
        // the album may have been opened meanwhile, and would look empty
        yield put(loadData(types.GET_ACTIVITY_PART_FAIL, types.GET_ACTIVITY_IMAGES_SUCCESS, { id }));
        return reject?.(error);
      }
      yield put(loadData(types.GET_ACTIVITY_PART_FAIL, type, { id }));
      resolve?.(); // nobody waits for an album that can't be had
    }
  }
}

/** One page of a category's list, for the store; the lists themselves load with `activities`. */
const loadList = (more: boolean) =>
  function* load({ param, resolve, reject }: AsyncAction<{ type?: string }>): Generator<any, void, any> {
    const { activityList: held }: RootState = yield select();
    try {
      const reply = yield call(activityList, param?.type ?? '', more ? (held.current ?? 0) + 1 : 1);
      yield put(loadData(more ? types.GET_ACTIVITY_LIST_MORE_SUCCESS : types.GET_ACTIVITY_LIST_SUCCESS, reply.data));
      resolve?.(reply);
    } catch (error) {
      if (!more) yield put(loadData(types.GET_ACTIVITY_LIST_FAIL));
      Toast.fail(failureText(error));
      reject?.();
    }
  };

export const activityTasks = [
  function* root() {
    yield all([
      each(types.GET_ACTIVITY_DETAIL, loadActivity),
      each(types.REFRESH_ACTIVITY_DETAIL, loadActivity),
      each(types.REFRESH_ACTIVITY_DETAIL_FUNC, loadActivity),
      latest(types.GET_ACTIVITY_LIST, loadList(false)),
      latest(types.REFRESH_ACTIVITY_LIST, loadList(false)),
      latest(types.GET_ACTIVITY_LIST_MORE, loadList(true)),
    ]);
  },
];
