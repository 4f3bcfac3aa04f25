import type { Reducer } from 'redux';
import type { AsyncAction, DataAction } from '~/store/actions';
import { replacedBy } from '~/store/state';
import type { ActivityPage, ActivityPhotos, ActivityRecord, OwnAttendance, SignCounts } from './api';
import { activityTypes as types } from './types';

/** Something about the open activity: gone as soon as another one opens. */
const ofActivity =
  <T>(type: string, empty: T): Reducer<T, any> =>
  (value = empty, action: DataAction<T>) => {
    if (action.type === type) return action.data ?? empty;
    return action.type === types.GET_ACTIVITY_DETAIL ? empty : value;
  };

const noRows: ActivityPage = { records: [] };

function activityList(list = noRows, action: DataAction): ActivityPage {
  switch (action.type) {
    case types.GET_ACTIVITY_LIST:
      return noRows;
    case types.GET_ACTIVITY_LIST_SUCCESS:
      return action.data ?? noRows;
    case types.GET_ACTIVITY_LIST_MORE_SUCCESS: {
      const next: ActivityPage = action.data;
      return next.current === (list.current ?? 0) + 1 ? { ...next, records: [...list.records, ...next.records] } : list;
    }
    case types.CHANGE_ACTIVITY_INDEX_DATA:
      return { ...list, records: list.records.map((row, index) => (index === action.index ? action.data : row)) };
    default:
      return list;
  }
}

/** What was opened last: replies for anything else come too late. */
function activityOpened(opened: Opened = {}, { type, param }: AsyncAction): Opened {
  if (type === types.GET_ACTIVITY_DETAIL) return { ...opened, id: param.id };
  return type === types.GET_ACTIVITY_LIST ? { ...opened, category: param?.type ?? '' } : opened;
}

export const activitySlices = {
  activityDetail: ofActivity<Partial<ActivityRecord>>(types.GET_ACTIVITY_DETAIL_SUCCESS, {}),
  activityImages: ofActivity<ActivityPhotos>(types.GET_ACTIVITY_IMAGES_SUCCESS, {
    photosOrigin: [],
    photosThumbnail: [],
  }),
  activitySignStatusNum: ofActivity<SignCounts>(types.GET_ACTIVITY_STATUS_NUM_SUCCESS, {}),
  activityUserData: ofActivity<OwnAttendance>(types.GET_ACTIVITY_USER_SUCCESS, {}),
  activityVideos: ofActivity<{ playUrl: string }[]>(types.GET_ACTIVITY_VIDEO_SUCCESS, []),
  activitySign: ofActivity<unknown[]>(types.GET_ACTIVITY_SIGN_SUCCESS, []),
  activityIndex: replacedBy(types.CHANGE_ACTIVITY_INDEX, -1),
  activityList,
  activityOpened,
};

interface Opened {
  id?: string;
  category?: string;
}

declare module '~/store/state' {
  interface RootState {
    /** The open activity; an empty record while it loads. */
    activityDetail: Partial<ActivityRecord>;
    activityImages: ActivityPhotos;
    activitySignStatusNum: SignCounts;
    activityUserData: OwnAttendance;
    activityVideos: { playUrl: string }[];
    activitySign: unknown[];
    /** Place in the list of the row whose activity is open; -1 for none. */
    activityIndex: number;
    activityList: ActivityPage;
    activityOpened: Opened;
  }
}
