import { Toast } from '~/component/LGWidget/Toast';
import { loadTask } from '~/core/request/loading';
import { latest } from '~/store/tasks';
import { REQUEST_HEART_WAKE as type } from '../store';

/** Nobody shows what it brings: the page's list loads its own. */
export const getPartyHistoryAsync = loadTask({
  type,
  path: '/api/cms/channel/cxhx',
  onFailure: (text) => Toast.fail(text),
});

export function* partyConsultationss() {
  yield latest(type, getPartyHistoryAsync);
}
