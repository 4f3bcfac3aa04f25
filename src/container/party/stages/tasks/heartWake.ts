import { Toast } from '~/component/LGWidget/Toast';
import { loadTask } from '~/core/request/loading';
import { latest } from '~/store/tasks';
import { topicChannels } from '../api';
import { REQUEST_HEART_WAKE as type } from '../store';

/** Nobody shows what it brings: the page's list loads its own. */
export const getPartyHistoryAsync = loadTask({
  type,
  ask: () => topicChannels('cxhx'),
  onFailure: (text) => Toast.fail(text),
});

export function* partyConsultationss() {
  yield latest(type, getPartyHistoryAsync);
}
