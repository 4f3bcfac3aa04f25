import { deviceInfo } from '../platform/deviceInfo';
import { storage } from '../platform/storage';
import { settings, type AppConfig } from './settings';

export type { AppConfig } from './settings';

/** Resource version of this script bundle; equals the native build number of the build that ships with it. */
export const codePushVersion = '933';

const shippedKey = 'APP_CONFIG_CACHE_KEY';
const currentKey = 'AppConfigKey';
const placeholder = 'REPLACE';

let current: AppConfig = settings.environments.pro;
/** Decided by the first start that works: one that is tried again may already know the customer that the user named. */
let namesCustomer: boolean | undefined;
const trimmed = (address = '') => address.replace(/\/$/, '');

/** Makes the build's record current. A bundle of the hot-update service works with the record of the native build. */
export async function init(): Promise<void> {
  if (deviceInfo.buildNumber === codePushVersion) {
    storage.save(shippedKey, JSON.stringify(settings.environments.pro));
  } else {
    const shipped = await storage.getRecord<AppConfig>(shippedKey);
    if (shipped && typeof shipped === 'object') current = shipped;
  }
  namesCustomer ??= !isForNoCustomer();
}

/** The record in force itself, not a copy. */
export function getConfig(): AppConfig {
  current.server = trimmed(current.server);
  return current;
}

export function setConfig(record: AppConfig): void {
  current = record;
  storage.save(currentKey, JSON.stringify(getConfig()));
}

export const getConfigFromStorage = async (): Promise<Partial<AppConfig>> =>
  (await storage.getRecord<AppConfig>(currentKey)) ?? {};

/** Works on with the addresses known before, if they belong to this customer. */
export async function setConfigFromStorage(cid?: string): Promise<AppConfig | null> {
  if (!cid) return null;
  const stored = await getConfigFromStorage();
  const known = stored.cid === cid ? (stored as AppConfig) : namesCustomer && current.cid === cid ? current : null;
  if (known) setConfig(known);
  return known;
}

/** Whether the build, or the record it was installed with, names a customer. */
export const isResign = (): boolean => !!namesCustomer;

/** Whether no customer has been found yet. */
export const isForNoCustomer = (): boolean => (current.server ?? '').includes(placeholder);

/** The server's base address, without a "/" at its end. */
export const getBaseConfig = (): string => getConfig().server;

export const isTestEnvironment = (): boolean => settings.testServers.includes(getConfig().server);

export const appName = (): string => {
  const name = current.appName;
  return !name || name.includes(placeholder) ? 'Pavona' : name;
};
