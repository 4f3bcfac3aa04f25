import AsyncStorage from '@react-native-async-storage/async-storage';
import { tidied } from './tidied';

/** The phone's key-value store; texts only. What a full one refuses fails with words for the user. */
export const storage = {
  keys: async (): Promise<readonly string[]> => AsyncStorage.getAllKeys(),
  getItem: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  async setItem(key: string, value: string): Promise<void> {
    try {
      await AsyncStorage.setItem(key, value);
    } catch (error) {
      const isFull = /\bfull\b|quota/i.test((error as Error).message);
      throw isFull ? new Error('手机存储空间不足，请清理后重试', { cause: error }) : error;
    }
  },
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
      return tidied(JSON.parse(text) as T) ?? undefined;
    } catch {
      return undefined;
    }
  },
};
