import { all, call, put, select } from 'redux-saga/effects';
import { Toast } from '~/component/LGWidget/Toast';
import { failureText } from '~/core/request/failure';
import { loadAsync, loadData, type AsyncAction } from '~/store/actions';
import type { RootState } from '~/store/state';
import { store } from '~/store/store';
import { latest } from '~/store/tasks';
import {
  activityDetail,
  activityList,
  activityPhotos,
  activityVideos,
  ownAttendance,
  signCounts,
  type ActivityRecord,
} from './api';
import { activityTypes as types } from './types';

type Task = Generator<any, void, any>;

const companions = [
  [activityPhotos, types.GET_ACTIVITY_IMAGES_SUCCESS],
  [signCounts, types.GET_ACTIVITY_STATUS_NUM_SUCCESS],
  [ownAttendance, types.GET_ACTIVITY_USER_SUCCESS],
  [activityVideos, types.GET_ACTIVITY_VIDEO_SUCCESS],
] as const;

/** The list behind the open activity shows what has become of it. */
function* renewRow(record: ActivityRecord): Task {
  const { activityIndex, activityList: list }: RootState = yield select();
  if (activityIndex < 0) return;
  const index = list.records.findIndex(({ id }) => id === record.id);
  if (index >= 0) yield put(loadData(types.CHANGE_ACTIVITY_INDEX_DATA, record, { index }));
}

/** The activity first, then, one after the other, what its page shows besides. */
function* loadActivity({ param, resolve, reject }: AsyncAction<{ id: string }>): Task {
  const { id } = param!;
  const isOpen = (state: RootState) => (state.activityOpened.id ?? id) === id;
  try {
    const record = yield call(activityDetail, id);
    if (yield select(isOpen)) yield put(loadData(types.GET_ACTIVITY_DETAIL_SUCCESS, record));
    resolve?.(record);
    yield* renewRow(record);
    for (const [ask, type] of companions) {
      if (!(yield select(isOpen))) return;
      const data = yield call(ask, id);
      if (yield select(isOpen)) yield put(loadData(type, data));
    }
  } catch (error) {
    yield put(loadData(types.GET_ACTIVITY_DETAIL_FAIL));
    if (yield select(isOpen)) Toast.fail(failureText(error));
    reject?.(error);
  }
}

function* refreshActivity({ resolve, reject }: AsyncAction): Task {
  const id: string | undefined = yield select((state: RootState) => state.activityDetail.id);
  if (!id) return resolve?.();
  try {
    resolve?.(yield store.dispatch(loadAsync(types.REFRESH_ACTIVITY_DETAIL_FUNC, { id })));
  } catch (error) {
    reject?.(error);
  }
}

type ListAction = AsyncAction<{ type?: string } | undefined>;

/** One page of a category's list. */
const loadList = (more: boolean) =>
  function* load({ param, resolve, reject }: ListAction): Task {
    const category = param?.type ?? '';
    const isOpen = (state: RootState) => (state.activityOpened.category ?? category) === category;
    const { activityList: shown }: RootState = yield select();
    try {
      const reply = yield call(activityList, category, more ? (shown.current ?? 0) + 1 : 1);
      const type = more ? types.GET_ACTIVITY_LIST_MORE_SUCCESS : types.GET_ACTIVITY_LIST_SUCCESS;
      if (yield select(isOpen)) yield put(loadData(type, reply.data));
      resolve?.(reply);
    } catch (error) {
      if (!more) yield put(loadData(types.GET_ACTIVITY_LIST_FAIL));
      if (yield select(isOpen)) Toast.fail(failureText(error));
      reject?.();
    }
  };

export const activityTasks = [
  function* root() {
    yield all([
      latest(types.GET_ACTIVITY_DETAIL, loadActivity),
      latest(types.REFRESH_ACTIVITY_DETAIL_FUNC, loadActivity),
      latest(types.REFRESH_ACTIVITY_DETAIL, refreshActivity),
      latest(types.GET_ACTIVITY_LIST, loadList(false)),
      latest(types.REFRESH_ACTIVITY_LIST, loadList(false)),
      latest(types.GET_ACTIVITY_LIST_MORE, loadList(true)),
    ]);
  },
];
