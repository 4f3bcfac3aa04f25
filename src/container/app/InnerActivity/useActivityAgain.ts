import { useReturn } from '../../../navigation/PageContext';
import { loadAsync } from '../../../store/actions';
import { store } from '../../../store/store';
import { activityTypes } from './types';

const loadNow = (id: string) =>
  void store.dispatch(loadAsync(activityTypes.GET_ACTIVITY_DETAIL, { id })).catch(() => {}); // the task has told the user

/** For pages that show the open activity: another one may have been opened above them, and theirs has to come back. */
export function useActivityAgain(id: string, load: (id: string) => void = loadNow): void {
  useReturn(() => {
    if (id && store.getState().activityOpened.id !== id) load(id);
  });
}
