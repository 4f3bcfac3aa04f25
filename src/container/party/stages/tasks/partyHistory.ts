import { Toast } from '~/component/LGWidget/Toast';
import { loadTask } from '~/core/request/loading';
import { latest } from '~/store/tasks';
import { GET_PARTY_HISTORY as type } from '../store';

/** Nobody shows what it brings: the page's list loads its own. */
export const getPartyHistoryAsync = loadTask({
  type,
  path: '/api/cms/content',
  query: { channelCode: 'zwds' },
  onFailure: (text) => Toast.fail(text),
});

export function* partyHistory() {
  yield latest(type, getPartyHistoryAsync);
}
