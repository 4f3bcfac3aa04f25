import { storage } from '../platform/storage';
import { tidied } from '../platform/tidied';
import { getConfig } from './environment';

const customerOf = (key: string) => `${key}@cid`;
/** Whose all is that earlier versions kept, without a customer's number beside it. */
const firstCustomer = customerOf('');

/**
 * What the phone keeps for a signed-in user. Ids are each server's own, so the customer's number is kept beside every
 * value: under another customer it doesn't count.
 */
export const ownStorage = {
  /** Before the phone turns from this customer to another one. */
  async leave(cid: string): Promise<void> {
    if ((await storage.getItem(firstCustomer)) === null) storage.save(firstCustomer, cid);
  },
  async getItem(key: string): Promise<string | null> {
    const cid = (await storage.getItem(customerOf(key))) ?? (await storage.getItem(firstCustomer));
    return cid === null || cid === String(getConfig().cid) ? storage.getItem(key) : null;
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
    await storage.setItem(customerOf(key), String(getConfig().cid));
    await storage.setItem(key, value);
  },
  /** Without waiting; a failure is of no matter. */
  save: (key: string, value: string): void => void ownStorage.setItem(key, value).catch(() => {}),
  remove: (key: string): void => storage.remove(key, customerOf(key)),
};
