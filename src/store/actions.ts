/*
 * Builds the plain objects that go through the store and holds the type strings by which slices
 * and tasks know them. `loadData` puts a result into `data`, where slices look for it; `loadAsync`
 * puts a request into `param`, which a task reads. Neither sets `resolve` or `reject`: the store's
 * first middleware writes both onto the dispatched object itself. Make a new object for each
 * dispatch, since a second one would overwrite the first pair.
 */
import type { UnknownAction } from 'redux';

/** For reducers: carries a result. */
export interface DataAction<T = any> extends UnknownAction {
  type: string;
  /**
   * A slice made by `replacedBy` takes this as it is, so leaving it out there makes the slice
   * undefined, at which `combineReducers` throws.
   */
  data?: T;
}

/** For tasks: starts work. `resolve` and `reject` settle the promise that the dispatch returned. */
export interface AsyncAction<P = any> extends UnknownAction {
  type: string;
  param?: P;
  resolve?: (value?: unknown) => void;
  reject?: (reason?: unknown) => void;
}

/**
 * `extra` is spread first, so that it can't replace `type` or `data`.
 */
export const loadData = <T>(type: string, data?: T, extra?: Record<string, unknown>): DataAction<T> => ({
  ...extra,
  type,
  data,
});

/** Further arguments travel under their index: "0", "1", ... */
export const loadAsync = <P>(type: string, param?: P, ...more: unknown[]): AsyncAction<P> => ({
  ...Object.fromEntries(more.entries()),
  type,
  param,
});

export const LOGIN_REQUEST = '@@app/LOGIN_REQUEST';
export const TOAST = '@@app/TOAST';
export const TOAST_SHOW = '@@app/TOAST_SHOW';
export const LOGIN_SUCCESS = '@@app/LOGIN_SUCCESS';
export const LOGIN_FAIL = '@@app/LOGIN_FAIL';
export const LOGIN_OUT = '@@app/LOGIN_OUT';
export const INIT_SYSTEM = '@@init/INIT_SYSTEM';
export const GET_DETAIL = '@@app/GET_DETAIL';
export const GET_DETAIL_SUCCESS = '@@app/GET_DETAIL_SUCCESS';
export const GET_DETAIL_FAIL = '@@app/GET_DETAIL_FAIL';
export const GET_MENUS = '@@app/GET_MENUS';
export const GET_MENUS_SUCCESS = '@@app/GET_MENUS_SUCCESS';
export const GET_LEARN_MENUS_SUCCESS = '@@app/GET_LEARN_MENUS_SUCCESS';
export const GET_GROUP_MENUS_SUCCESS = '@@app/GET_GROUP_MENUS_SUCCESS';
export const GET_INTERACTION_MENUS_SUCCESS = '@@app/GET_INTERACTION_MENUS_SUCCESS';
export const GET_MY_MENUS_SUCCESS = '@@app/GET_MY_MENUS_SUCCESS';
export const GET_SERVICE_MENUS_SUCCESS = '@@app/GET_SERVICE_MENUS_SUCCESS';
export const GET_MENUS_FAIL = '@@app/GET_MENUS_FAIL';
export const SAVE_CURRENT_AUTH = '@@app/SAVE_CURRENT_AUTH';
export const REMOVE_CURRENT_AUTH = '@@app/REMOVE_CURRENT_AUTH';
export const CHECK_LOGIN = '@@app/CHECK_LOGIN';
export const SAVE_NAV = '@@app/SAVE_NAV';
/**
 * Empties the token and ends guarded runs that still wait; other root slices stay as they are.
 */
export const RM_TOKEN = '@@app/RM_TOKEN';
/**
 * While the token is null this restores a session and keeps the state; otherwise only `nav` and
 * `statusBar` survive it.
 */
export const SAVE_TOKEN = '@@app/SAVE_TOKEN';
/**
 * The slice reads `param`, so build this one with `loadAsync`.
 */
export const SET_IMAGES_OBJECT = '@@app/SET_IMAGES_OBJECT';
export const CHANGE_STATUSBAR = '@@app/CHANGE_STATUSBAR';
export const SET_BADGE_COUNT = '@@app/SET_BADGE_COUNT';
export const UPDATE_BADGE_COUNT = '@@app/UPDATE_BADGE_COUNT';
export const UPDATE_UNREAD_MESSAGE = '@@app/UPDATE_UNREAD_MESSAGE';
export const GET_TOTAL_NUMBER_OF_COMMENTS = '@@app/GET_TOTAL_NUMBER_OF_COMMENTS';
export const GET_TOTAL_NUMBER_OF_COMMENTS_SUCCESS = '@@app/GET_TOTAL_NUMBER_OF_COMMENTS_SUCCESS';
export const GET_PARTY_SPIRIT_TITLE = '@@app/GET_GET_PARTY_SPIRIT_TITLE';
export const GET_PARTY_SPIRIT_TITLE_SUCCESS = '@@app/GET_PARTY_SPIRIT_TITLE_SUCCESS';
export const GET_PARTY_SPIRIT_TITLE_FAIL = '@@app/GET_PARTY_SPIRIT_TITLE_FAIL';
export const SET_MENU_ALIAS = '@@app/SET_MENU_ALIAS';
