import { tidied } from '~/platform/tidied';

/** The record that a JSON text holds; nothing for any other text, such as "null" or "5". */
export function jsonRecord(text: unknown): Record<string, any> | undefined {
  try {
    const value: unknown = JSON.parse(text as string);
    return value && typeof value === 'object' ? tidied(value) : undefined;
  } catch {
    return undefined;
  }
}
