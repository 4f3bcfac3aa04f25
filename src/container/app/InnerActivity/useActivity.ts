import { prepared } from '~/component/prepared';
import { changesSoFar, isChanged } from '~/core/changes';
import { usePageNavigation } from '~/navigation/PageContext';
import { loadAsync, loadData } from '~/store/actions';
import type { RootState } from '~/store/state';
import { store, useStoreState } from '~/store/store';
import type { ActivityRecord, SignCounts } from './api';
import type { ByActivity } from './store';
import { activityTypes } from './types';

/**
 * What is known of the activity that a page is about, for all parts of the page. Its own page and those above it are
 * opened with its id, so each of them shows and changes that one, whatever else has been opened since.
 */
const partOf =
  <T>(sliceOf: (state: RootState) => ByActivity<T>, missing: NoInfer<T>) =>
  (): T => {
    const { id } = usePageNavigation().state.params;
    return useStoreState((state) => sliceOf(state)[id]) ?? missing;
  };

export const useActivity = partOf(({ activityDetailById }) => activityDetailById, {});
export const useActivityPhotos = partOf(({ activityImagesById }) => activityImagesById, {
  photosOrigin: [],
  photosThumbnail: [],
});
export const useSignCounts = partOf<{ [count in keyof SignCounts]: number | '--' }>(
  ({ activitySignStatusNumById }) => activitySignStatusNumById,
  { signIn: '--', notSignIn: '--', sum: '--', vacate: '--' },
);
export const useOwnAttendance = partOf(({ activityUserDataById }) => activityUserDataById, {});
export const useActivityVideos = partOf(({ activityVideosById }) => activityVideosById, []);

/** Whether the album couldn't be had, or anything else that an activity's page shows besides the activity. */
export function useMissingParts(): { album: boolean; others: boolean } {
  const { id } = usePageNavigation().state.params;
  return {
    album: useStoreState((state) => state.activityImagesById[id] === null),
    others: useStoreState((state) =>
      [state.activitySignStatusNumById, state.activityUserDataById, state.activityVideosById].some(
        (held) => held[id] === null,
      ),
    ),
  };
}

/** What a step has changed stands on all pages of the activity, whether or not it can be read again. */
export function noteActivity(id: string, change: Partial<ActivityRecord>): void {
  const held = store.getState().activityDetailById[id];
  if (held) void store.dispatch(loadData(activityTypes.GET_ACTIVITY_DETAIL_SUCCESS, { ...held, ...change }, { id }));
}

/** How many changes there had been when an activity was last asked for: what comes is there for all its pages. */
const askedAt = new Map<string, number>();

/**
 * Loads an activity anew for all pages that show it; what they show stays until then. Failures are told, unless the user
 * has asked for nothing. `withAlbum`: who asks waits for that, too.
 */
export async function refreshActivity(id: string, isQuiet = false, withAlbum = false): Promise<boolean> {
  const before = askedAt.get(id) ?? 0;
  askedAt.set(id, changesSoFar());
  try {
    await store.dispatch(
      loadAsync(activityTypes.REFRESH_ACTIVITY_DETAIL, {
        id,
        isQuiet,
        isChanged: isChanged('activity', before),
        withAlbum,
      }),
    );
    return true;
  } catch {
    askedAt.set(id, before);
    return false;
  }
}

/** The same, unless another of its pages has asked since the last change. */
export const renewActivity = async (id: string): Promise<boolean> =>
  !isChanged('activity', askedAt.get(id) ?? 0) || refreshActivity(id);

/**
 * The activity as it is now, for a form that is filled with it: what another manager has corrected meanwhile would else be
 * taken back. Nothing where it can't be had, which the user is told.
 */
export async function currentActivity(id: string): Promise<Partial<ActivityRecord> | undefined> {
  const hasCome = await prepared('加载中...', () => refreshActivity(id));
  return hasCome ? (store.getState().activityDetailById[id] ?? undefined) : undefined;
}
