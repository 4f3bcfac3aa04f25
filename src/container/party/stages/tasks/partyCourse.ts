import { Toast } from '~/component/LGWidget/Toast';
import { loadTask } from '~/core/request/loading';
import { each } from '~/store/tasks';
import { recommendedCourses } from '../api';
import { GET_PARTY_COURSE as type } from '../store';

export const getPartyHistoryAsync = loadTask({
  type,
  ask: recommendedCourses,
  onFailure: (text) => Toast.fail(text),
});

/** Pages may come side by side; none ends another. */
export function* partyCourse() {
  yield each(type, getPartyHistoryAsync);
}
