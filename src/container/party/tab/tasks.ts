import { all, call, put, race, take } from 'redux-saga/effects';
import { storage } from '~/platform/storage';
import { loadData, type AsyncAction } from '~/store/actions';
import { latest } from '~/store/tasks';
import { hiddenMenu, hideMenu } from './api';
import { editPartySpiritTypes as types } from './store';

type Task = Generator<any, void, any>;

/** One for the phone, so that the grid stands before the server has answered. */
const key = 'HIDDEN_MENU';

/** Older releases kept texts that hold JSON: such a list is thrown away. */
function isSpoilt([first]: unknown[]): boolean {
  try {
    JSON.parse(first as string);
    return true;
  } catch {
    return false;
  }
}

function* getHiddenMenu(): Task {
  try {
    const kept = yield call(storage.getRecord, key);
    yield put(loadData(types.GET_HIDDEN_MENU_SUCCESS, Array.isArray(kept) ? kept : []));
    // What is saved meanwhile is newer than the answer.
    const { found, saved } = yield race({ found: call(hiddenMenu), saved: take(types.SET_HIDDEN_MENU) });
    if (saved) return;
    const ids = Array.isArray(found) && !isSpoilt(found) ? found : [];
    yield put(loadData(types.GET_HIDDEN_MENU_SUCCESS, ids));
    yield call(storage.setItem, key, JSON.stringify(ids));
  } catch {
    yield put(loadData(types.GET_HIDDEN_MENU_FAIL));
  }
}

function* setHiddenMenu({ param }: AsyncAction<string[]>): Task {
  yield put(loadData(types.GET_HIDDEN_MENU_SUCCESS, param));
  storage.save(key, JSON.stringify(param));
  hideMenu(param!).catch(() => {}); // the next start tries to agree again
}

export function* editPartySpirit() {
  yield all([latest(types.GET_HIDDEN_MENU, getHiddenMenu), latest(types.SET_HIDDEN_MENU, setHiddenMenu)]);
}
