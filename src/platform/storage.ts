import AsyncStorage from '@react-native-async-storage/async-storage';
import { withoutNulls } from './withoutNulls';

/** The phone's key-value store; texts only. */
export const storage = {
  getItem: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  setItem: (key: string, value: string): Promise<void> => AsyncStorage.setItem(key, value),
  removeItem: (key: string): Promise<void> => AsyncStorage.removeItem(key),
  /** Writes without waiting; what could not be written is missing at the next start, and nobody is told. */
  save(key: string, value: string): void {
    AsyncStorage.setItem(key, value).catch(() => {});
  },
  remove(...keys: string[]): void {
    for (const key of keys) AsyncStorage.removeItem(key).catch(() => {});
  },
  /** The parsed record under a key, or nothing when it is absent or damaged. */
  async getRecord<T>(key: string): Promise<T | undefined> {
    const text = await AsyncStorage.getItem(key);
    if (!text) return undefined;
    try {
      return withoutNulls(JSON.parse(text) as T) ?? undefined;
    } catch {
      return undefined;
    }
  },
};
