/*
 * Holds the ids of the hidden entries and whether they have been read yet. Loading and saving both
 * report through GET_HIDDEN_MENU_SUCCESS, so one list serves both.
 */
import { listOf } from '~/core/request/loading';
import type { DataAction } from '~/store/actions';

const own = (name: string) => `@@editPartySpirit/${name}`;
export const editPartySpiritTypes = {
  GET_HIDDEN_MENU: own('GET_HIDDEN_MENU'),
  GET_HIDDEN_MENU_SUCCESS: own('GET_HIDDEN_MENU_SUCCESS'),
  GET_HIDDEN_MENU_FAIL: own('GET_HIDDEN_MENU_FAIL'),
  SET_HIDDEN_MENU: own('SET_HIDDEN_MENU'),
};

export const menuSlices = {
  hiddenMenu: listOf(editPartySpiritTypes.GET_HIDDEN_MENU),
  // Nothing here leads back to 'init', so a later reload or failure does not take the grid away.
  initMenuState: (state: 'init' | 'success' = 'init', { type }: DataAction) =>
    type === editPartySpiritTypes.GET_HIDDEN_MENU_SUCCESS ? 'success' : state,
};

declare module '~/store/state' {
  interface RootState {
    /** Ids of the entries that the user has taken off the party-affairs tab. */
    hiddenMenu: string[];
    initMenuState: 'init' | 'success';
  }
}
