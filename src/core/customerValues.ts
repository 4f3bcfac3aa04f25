import { getConfig } from './environment';

const values = new Map<string, Map<string, any>>();

/** Remembers a value for the customer in force, as long as the app runs. */
export function setCidValue(key: string, value: unknown, cid = getConfig().cid): void {
  values.set(cid, (values.get(cid) ?? new Map()).set(key, value));
}

export const getCidValue = <T>(key: string): T | undefined => values.get(getConfig().cid)?.get(key);
