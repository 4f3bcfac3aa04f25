import type { Reducer } from 'redux';
import type { AsyncAction, DataAction } from '~/store/actions';
import type { ActivityPhotos, ActivityRecord, OwnAttendance, SignCounts } from './api';
import { activityTypes as types } from './types';

export type ByActivity<T> = Readonly<Record<string, T | undefined>>;

/** Something about activities, by their ids: any number of them may be open. Missing from when one opens until it has come. */
const byActivity =
  <T>(type: string): Reducer<ByActivity<T>, any> =>
  (held = {}, action: DataAction<T> & AsyncAction<{ id: string }> & { id: string }) => {
    if (action.type === type) return { ...held, [action.id]: action.data };
    return action.type === types.GET_ACTIVITY_DETAIL ? { ...held, [action.param!.id]: undefined } : held;
  };

export const activitySlices = {
  activityDetail: byActivity<Partial<ActivityRecord>>(types.GET_ACTIVITY_DETAIL_SUCCESS),
  activityImages: byActivity<ActivityPhotos>(types.GET_ACTIVITY_IMAGES_SUCCESS),
  activitySignStatusNum: byActivity<SignCounts>(types.GET_ACTIVITY_STATUS_NUM_SUCCESS),
  activityUserData: byActivity<OwnAttendance>(types.GET_ACTIVITY_USER_SUCCESS),
  activityVideos: byActivity<{ playUrl: string }[]>(types.GET_ACTIVITY_VIDEO_SUCCESS),
  activitySign: byActivity<unknown[]>(types.GET_ACTIVITY_SIGN_SUCCESS),
};

declare module '~/store/state' {
  interface RootState {
    activityDetail: ByActivity<Partial<ActivityRecord>>;
    activityImages: ByActivity<ActivityPhotos>;
    activitySignStatusNum: ByActivity<SignCounts>;
    activityUserData: ByActivity<OwnAttendance>;
    activityVideos: ByActivity<{ playUrl: string }[]>;
    activitySign: ByActivity<unknown[]>;
  }
}
