import { Toast } from '~/component/LGWidget/Toast';
import { loadTask } from '~/core/request/loading';
import { latest } from '~/store/tasks';
import { channelContents } from '../api';
import { GET_PARTY_HISTORY as type } from '../store';

/** Nobody shows what it brings: the page's list loads its own. */
export const getPartyHistoryAsync = loadTask({
  type,
  ask: () => channelContents({ channelCode: 'zwds' }),
  onFailure: (text) => Toast.fail(text),
});

export function* partyHistory() {
  yield latest(type, getPartyHistoryAsync);
}
