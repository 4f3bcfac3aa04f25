import { call, put } from 'redux-saga/effects';
import { request } from '../core/request/request';
import * as types from '../store/actions';
import { loadData } from '../store/actions';
import type { PartySpiritTitles } from '../store/state';
import { store } from '../store/store';
import { latest } from '../store/tasks';

/** The customer's own names for the party-spirit pages. */
export function* getPartySpiritTitle(): Generator<any, void, any> {
  try {
    const reply = yield call(request, '/api/setting/bykey', { method: 'GET', query: { key: 'partySpirit' } });
    const titles = JSON.parse(reply.data[0].value) as PartySpiritTitles | null;
    if (!titles || typeof titles !== 'object') throw new Error('No titles');
    yield put(loadData(types.GET_PARTY_SPIRIT_TITLE_SUCCESS, titles));
  } catch {
    yield put(loadData(types.GET_PARTY_SPIRIT_TITLE_FAIL));
  }
}

store.addAsyncSaga({
  root: [
    function* root() {
      yield latest(types.GET_PARTY_SPIRIT_TITLE, getPartySpiritTitle);
    },
  ],
});
