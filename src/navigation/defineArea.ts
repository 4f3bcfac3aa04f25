import type { Reducer } from 'redux';
import type { Saga } from 'redux-saga';
import { store } from '../store/store';
import type { Page, RouteEntry } from './navigation.types';
import { addModalPage, addNav, addTabs } from './registry';
import type { RouteName } from './routes';

type Pages = { [Name in RouteName]?: RouteEntry };

interface Area {
  /** Pages of the card stack. */
  pages?: Pages;
  /** Pages that slide up over everything. */
  modals?: Pages;
  /** Pages for the bottom bar of the home page, whose table says where and under which sign they stand. */
  tabs?: Record<string, Page>;
  /** What the pages of the area share, by its key in the store. */
  slices?: Record<string, Reducer<any, any>>;
  tasks?: Saga[];
}

const owners = new Map<string, string>();

/** Registers what an area brings; its `index.ts` holds nothing else. */
export function defineArea(name: string, { pages, modals, tabs, slices = {}, tasks }: Area): void {
  for (const key of Object.keys(slices)) {
    const owner = owners.get(key) ?? (key in store.getState() ? 'the root state' : name);
    if (owner !== name) {
      throw new Error(
        `"${key}" in the store belongs to ${owner}: the area ${name} reads it there, or takes another key`,
      );
    }
    owners.set(key, name);
  }
  if (pages) addNav(pages as Record<string, RouteEntry>);
  if (modals) addModalPage(modals as Record<string, RouteEntry>);
  if (tabs) addTabs(tabs);
  store.addAsyncReducer(slices);
  if (tasks) store.addAsyncSaga({ [name]: tasks });
}
