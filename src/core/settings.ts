/*
 * Puts the development server's address in place of {local} in every text of the build's settings,
 * once, as the module loads.
 */
import built, { type BuildSettings } from 'build-settings';
import { localServer } from '../platform/localServer';

export type { AppConfig, BuildSettings } from 'build-settings';

/** Sample settings name the development server as {local}. */
const expand = (text: string): string =>
  text.includes('{local}')
    ? text.replace('{local}', text.startsWith('ws:') ? localServer().replace(/^https?:/, '') : localServer())
    : text;

/**
 * Lists and objects are rebuilt at each depth, so the imported settings stay as they were;
 * numbers, booleans and null pass through.
 */
function expandAll<T>(value: T): T {
  if (typeof value === 'string') return expand(value) as T;
  if (Array.isArray(value)) return value.map(expandAll) as T;
  if (value && typeof value === 'object') {
    return Object.fromEntries(Object.entries(value).map(([key, item]) => [key, expandAll(item)])) as T;
  }
  return value;
}

export const settings: BuildSettings = expandAll(built);
