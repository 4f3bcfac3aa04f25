import type { RouteName } from '../navigation/routes';
import { storage } from '../platform/storage';
import { store } from '../store/store';
import { getConfig } from './environment';
import { request } from './request/request';

export interface ServerInfo {
  /** The server's release. */
  devVer?: string;
  name?: string;
  /** Its clock, in epoch milliseconds. */
  ts?: number;
}

/** Server version to the page made for it. */
export type VersionRouteTable = Record<string, { routeName: RouteName; params?: Record<string, unknown> }>;

/** What a server is taken for until it has said more. */
const oldest = '1.8.0';
let current = oldest;
let fetchedFor = '';

const storageKey = (cid: string) => `${cid}-@App_verStorageKey`;

function part(text = '0'): number {
  const number = Number(text);
  return Number.isNaN(number) ? text.charCodeAt(0) : number;
}

function versionCompare(a = '', b = ''): -1 | 0 | 1 {
  const [left, right] = [a.split('.'), b.split('.')];
  for (let position = 0; position < Math.max(left.length, right.length); position++) {
    const difference = part(left[position]) - part(right[position]);
    if (difference) return difference < 0 ? -1 : 1;
  }
  return 0;
}

/** Asks the customer's server for its release, once for each customer. Never fails. */
async function updateServerVersion(): Promise<string> {
  const { cid } = getConfig();
  if (cid === fetchedFor) return current;
  const take = (version: string) => {
    if (getConfig().cid !== cid) return; // another customer was chosen meanwhile
    current = version;
    fetchedFor = cid;
  };
  const stored = await storage.getItem(storageKey(cid)).catch(() => null);
  if (stored) take(stored);
  else if (getConfig().cid === cid && fetchedFor !== cid) {
    current = oldest; // what another customer's server is says nothing of this one
    fetchedFor = '';
  }
  try {
    const { data } = await request<ServerInfo>('/api/sys/info', { method: 'GET', timeout: 5000 });
    if (typeof data?.devVer === 'string' && data.devVer) {
      take(data.devVer);
      storage.save(storageKey(cid), data.devVer);
    }
  } catch {
    // the version known before stays
  }
  return current;
}

const serverIsGreaterThanOrEqualTo = (version: string): boolean => versionCompare(current, version) >= 0;

/** The highest version of the table that the server reaches, else the lowest. */
function getMostAdaptableVersion(table: VersionRouteTable | string[]): string {
  const versions = (Array.isArray(table) ? table : Object.keys(table)).sort(versionCompare).reverse();
  return versions.find(serverIsGreaterThanOrEqualTo) ?? versions.at(-1) ?? '';
}

/** Knows the release of the customer's server, by which pages and requests differ. */
export const ServerVersion = {
  updateServerVersion,
  serverCurrentVersion: (): string => current,
  versionCompare,
  serverIsGreaterThanOrEqualTo,
  compatible_2_0_0: (): boolean => serverIsGreaterThanOrEqualTo('2.0.0'),
  compatible_2_1_0: (): boolean => serverIsGreaterThanOrEqualTo('2.1.0'),
  getMostAdaptableVersion,
  navigateByConfig(table: VersionRouteTable): void {
    const target = table[getMostAdaptableVersion(table)];
    if (target) store.getState().nav.navigate?.(target.routeName, target.params ?? {});
  },
};
