/*
 * Fetches the party-spirit titles from the server settings whenever the store asks for them, and
 * answers with a success action that carries them or a bare fail action.
 */
import { call, put } from 'redux-saga/effects';
import { getServerSetting } from '../core/request/serverSetting';
import * as types from '../store/actions';
import { loadData } from '../store/actions';
import type { PartySpiritTitles } from '../store/state';
import { latest } from '../store/tasks';

/** The customer's own names for the party-spirit pages. */
export function* getPartySpiritTitle(): Generator<any, void, any> {
  try {
    const titles: PartySpiritTitles | undefined = yield call(getServerSetting<PartySpiritTitles>, 'partySpirit');
    // An empty or non-object answer joins failed requests in the catch, so both end in the same
    // fail action.
    if (!titles || typeof titles !== 'object') throw new Error('No titles');
    yield put(loadData(types.GET_PARTY_SPIRIT_TITLE_SUCCESS, titles));
  } catch {
    yield put(loadData(types.GET_PARTY_SPIRIT_TITLE_FAIL));
  }
}

export const titleTasks = [
  function* root() {
    yield latest(types.GET_PARTY_SPIRIT_TITLE, getPartySpiritTitle);
  },
];
