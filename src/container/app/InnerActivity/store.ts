/*
 * Reducers keep what is loaded about activities in two forms: maps by id, so that several can be
 * open at once, and single values for the one loaded last. Both are built by small factories that
 * take the action type of a successful answer. Opening an activity empties its entry in the maps
 * and resets the single values; answers then fill them. The list is a separate reducer that joins
 * pages in order.
 */
import type { Reducer } from 'redux';
import type { AsyncAction, DataAction } from '~/store/actions';
import { replacedBy } from '~/store/state';
import type { ActivityPage, ActivityPhotos, ActivityRecord, OwnAttendance, SignCounts } from './api';
import { activityTypes as types } from './types';

/** Nothing from when an activity opens until the answer has come; null when none came. */
export type ByActivity<T> = Readonly<Record<string, T | null | undefined>>;

/** Something about activities, by their ids: any number of them may be open. */
const byActivity =
  <T>(type: string): Reducer<ByActivity<T>, any> =>
  (held = {}, action: DataAction<T> & AsyncAction<{ id: string }> & { id: string }) => {
    // Answers carry the id on the action itself, whereas the opening action further down has it in
    // its param.
    if (action.type === type) return { ...held, [action.id]: action.data };
    // All parts share this failure type; its data names the success type that did not come, so
    // that one slice alone reacts.
    if (action.type === types.GET_ACTIVITY_PART_FAIL && action.data === type) {
      // What was loaded before outlives a failed refresh: { signIn: 3 } stays, while undefined
      // becomes null, which tells "failed" from "still waiting".
      return { ...held, [action.id]: held[action.id] ?? null };
    }
    // Other ids keep their entries, so opening b leaves an open a untouched.
    return action.type === types.GET_ACTIVITY_DETAIL ? { ...held, [action.param!.id]: undefined } : held;
  };

/** The same of the one that was loaded last; no page reads it. */
const ofActivity =
  <T>(type: string, empty: T): Reducer<T, any> =>
  (value = empty, action: DataAction<T>) => {
    // A successful answer without data gives the empty value, so readers never meet null here.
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
      // Only the page that follows directly is added. With page 2 held, page 3 is appended, while
      // page 2 again or page 4 leaves the list as it is. Without a current page the count starts
      // at 0, so page 1 fits.
      return next.current === (list.current ?? 0) + 1 ? { ...next, records: [...list.records, ...next.records] } : list;
    }
    case types.CHANGE_ACTIVITY_INDEX_DATA:
      // The row is replaced by its place, so the index must refer to the list as it stands now.
      return { ...list, records: list.records.map((row, index) => (index === action.index ? action.data : row)) };
    default:
      return list;
  }
}

export const activitySlices = {
  activityDetailById: byActivity<Partial<ActivityRecord>>(types.GET_ACTIVITY_DETAIL_SUCCESS),
  activityImagesById: byActivity<ActivityPhotos>(types.GET_ACTIVITY_IMAGES_SUCCESS),
  activitySignStatusNumById: byActivity<SignCounts>(types.GET_ACTIVITY_STATUS_NUM_SUCCESS),
  activityUserDataById: byActivity<OwnAttendance>(types.GET_ACTIVITY_USER_SUCCESS),
  activityVideosById: byActivity<{ playUrl: string }[]>(types.GET_ACTIVITY_VIDEO_SUCCESS),

  activityDetail: ofActivity<Partial<ActivityRecord>>(types.GET_ACTIVITY_DETAIL_SUCCESS, {}),
  activityImages: ofActivity<ActivityPhotos>(types.GET_ACTIVITY_IMAGES_SUCCESS, {
    photosOrigin: [],
    photosThumbnail: [],
  }),
  activitySignStatusNum: ofActivity<SignCounts>(types.GET_ACTIVITY_STATUS_NUM_SUCCESS, {}),
  activityUserData: ofActivity<OwnAttendance>(types.GET_ACTIVITY_USER_SUCCESS, {}),
  activityVideos: ofActivity<{ playUrl: string }[]>(types.GET_ACTIVITY_VIDEO_SUCCESS, []),
  activitySign: ofActivity<unknown[]>(types.GET_ACTIVITY_SIGN_SUCCESS, []),
  activityList,
  // No page reads this one.
  activityIndex: replacedBy(types.CHANGE_ACTIVITY_INDEX, -1),
};

/**
 * This merges into the RootState interface and concerns types alone, so a slice added or renamed
 * above has to be matched here by hand.
 */
declare module '~/store/state' {
  interface RootState {
    activityDetailById: ByActivity<Partial<ActivityRecord>>;
    activityImagesById: ByActivity<ActivityPhotos>;
    activitySignStatusNumById: ByActivity<SignCounts>;
    activityUserDataById: ByActivity<OwnAttendance>;
    activityVideosById: ByActivity<{ playUrl: string }[]>;

    activityDetail: Partial<ActivityRecord>;
    activityImages: ActivityPhotos;
    activitySignStatusNum: SignCounts;
    activityUserData: OwnAttendance;
    activityVideos: { playUrl: string }[];
    activitySign: unknown[];
    /** Place of a row in `activityList`; -1 for none. No page reads these two either: lists load themselves. */
    activityIndex: number;
    activityList: ActivityPage;
  }
}
