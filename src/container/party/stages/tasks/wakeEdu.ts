import { loadTask } from '~/core/request/loading';
import { latest } from '~/store/tasks';
import { topicChannels } from '../api';
import { GET_ALL_CHANNEL as type } from '../store';

/** Nobody shows what it brings: the page's list loads its own. */
export const getAllChannelAsync = loadTask({ type, ask: () => topicChannels('jxjy') });

export function* wakeEdu() {
  yield latest(type, getAllChannelAsync);
}
