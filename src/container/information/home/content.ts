/*
 * Turns raw replies of the home requests into the shapes that the page draws. Outside apps are
 * held back while isAppStoreUser says so, and MenuManager makes menu entries of the remaining
 * resources. The two loaders at the end join a request to its conversion and read a null reply as
 * an empty list.
 */
import { getBaseConfig } from '~/core/environment';
import { rowsOf } from '~/core/request/getList';
import { isAppStoreUser } from '~/core/reviewMode';
import type { MenuEntry, MenuGroup, ServerResource } from '~/service/menus/menu.types';
import { MenuManager } from '~/service/menus/MenuManager';
import { getAllMenus, getShortcuts, type BannerRecord, type DayNotice } from './api';

export interface BannerItem {
  id: string;
  /** Address of the picture; empty without one. */
  src: string;
  text: string;
  source?: string;
  link: 'SubjectLearn' | 'News';
}

/**
 * Without a picture src stays empty, since the base address alone would look like a picture to
 * load.
 */
export const toBanner = ({ id, coverPicture, title, origin }: BannerRecord): BannerItem => ({
  id,
  src: coverPicture ? getBaseConfig() + coverPicture : '',
  text: title,
  source: origin,
  link: origin === 'subjectLearnClient' ? 'SubjectLearn' : 'News',
});

export function toShortcuts(resources: readonly ServerResource[]): MenuEntry[] {
  // Both conditions must hold for a resource to be dropped, so the app's own functions stay in
  // either case.
  return MenuManager.resourceToMenu(resources.filter(({ isThirdApp }) => !(isThirdApp && isAppStoreUser())));
}

/**
 * Groups are tested for children after the mapping, because that can take the last one away and
 * leave a title above nothing.
 */
export const toGroups = (resources: readonly ServerResource[]): MenuGroup[] =>
  rowsOf(resources)
    .filter(({ resPath }) => resPath !== 'thirdAppCollections' || !isAppStoreUser())
    .map(({ resName, children }) => ({ title: resName ?? '', children: MenuManager.resourceToMenu(children ?? []) }))
    .filter(({ children }) => children.length);

/** Rows and cards of the day's greetings; an empty text for none. */
export interface Greetings {
  birthday: string;
  birthdayToastText: string;
  anniversary: string;
  anniversaryToastText: string;
}

export function toGreetings({ birthday, anniversary }: DayNotice): Greetings {
  const names = birthday?.join('、') ?? '';
  // The keys are strings, so they are compared as numbers: as text, 10 would stand before 2. A
  // year whose list is empty joins to '' and is dropped.
  const years = Object.entries(anniversary ?? {})
    .sort(([one], [other]) => Number(one) - Number(other))
    .map(([count, joined]) => ({ count, names: joined.join('、') }))
    .filter((year) => year.names);
  // With no names, && passes the empty string on, so a caller can test the text itself to learn
  // whether there is a greeting.
  return {
    birthday: names && `祝贺${names}生日快乐！`,
    birthdayToastText: names,
    anniversary: years.map((year) => `祝贺${year.names}加入中国共产党${year.count}周年;`).join(''),
    anniversaryToastText: years.map((year) => `${year.names}同志入党${year.count}周年;`).join(''),
  };
}

export const loadShortcuts = async () => toShortcuts((await getShortcuts()) ?? []);
export const loadAllMenus = async () => toGroups((await getAllMenus()) ?? []);
