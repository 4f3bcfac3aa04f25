import { storage } from '../platform/storage';
import { tidied } from '../platform/tidied';
import { getConfig, isForNoCustomer } from './environment';

const customerOf = (key: string) => `${key}@cid`;
/** Empty while no customer is known. */
const ownCustomer = () => (isForNoCustomer() ? '' : String(getConfig().cid));

/**
 * What the phone keeps for a signed-in user. Ids are each server's own, so the customer's number is kept beside every
 * value: under another customer it doesn't count. What earlier versions kept has none, and belongs to the first customer
 * under whom it is asked for.
 */
export const ownStorage = {
  async getItem(key: string): Promise<string | null> {
    const own = ownCustomer();
    const cid = await storage.getItem(customerOf(key));
    if (cid && cid !== own) return null;
    const value = await storage.getItem(key);
    if (!cid && own && value !== null) storage.save(customerOf(key), own);
    return value;
  },
  async getRecord<T>(key: string): Promise<T | undefined> {
    const text = await ownStorage.getItem(key);
    try {
      return text ? (tidied(JSON.parse(text) as T | null) ?? undefined) : undefined;
    } catch {
      return undefined;
    }
  },
  async setItem(key: string, value: string): Promise<void> {
    await storage.setItem(customerOf(key), ownCustomer());
    await storage.setItem(key, value);
  },
  /** Without waiting; a failure is of no matter. */
  save: (key: string, value: string): void => void ownStorage.setItem(key, value).catch(() => {}),
  remove: (key: string): void => storage.remove(key, customerOf(key)),
};
