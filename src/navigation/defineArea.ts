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

/** Everything that areas bring has one owner; a second one stops the start, before anything of it is registered. */
function claim(area: string, kind: string, names: object = {}): void {
  for (const name of Object.keys(names)) {
    const thing = `${kind} "${name}"`;
    const owner = owners.get(thing);
    if (owner)
      throw new Error(`The ${thing} belongs to ${owner}: the area ${area} uses it there, or takes another name`);
    owners.set(thing, `the area ${area}`);
  }
}

for (const key of Object.keys(store.getState())) owners.set(`slice "${key}"`, 'the root state');

/** The areas that have begun: they do so in one go, and only an edit runs one of them again, or this file with it. */
const begun: Set<string> = ((globalThis as any)['@@areas'] ??= new Set());
const refresh = (globalThis as any).__ReactRefresh;

/** Registers what an area brings; its `index.ts` holds nothing else. */
export function defineArea(name: string, { pages, modals, tabs, slices = {}, tasks }: Area): void {
  if (__DEV__ && refresh) {
    // What an area has registered stays, so an edit of it loads the whole app anew.
    if (begun.has(name)) return refresh.performFullRefresh(`The area ${name} has changed`);
    queueMicrotask(() => begun.add(name));
  }
  if (owners.has(name)) throw new Error(`A second area is called ${name}: its tasks would never run`);
  owners.set(name, name);
  claim(name, 'route', pages);
  claim(name, 'route', modals);
  claim(name, 'tab', tabs);
  claim(name, 'slice', slices);
  if (pages) addNav(pages as Record<string, RouteEntry>);
  if (modals) addModalPage(modals as Record<string, RouteEntry>);
  if (tabs) addTabs(tabs);
  store.addAsyncReducer(slices);
  if (tasks) store.addAsyncSaga({ [name]: tasks });
}
