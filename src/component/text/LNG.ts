import { translations } from './translations';

/** The text to show for a Chinese text. A few of them take a value: `LNG('已签到v次', 12)`. */
export function LNG(key: string, value?: string | number): string {
  const { bo_CN, zh_CN } = translations[key] ?? {};
  return bo_CN || zh_CN?.replace('v', () => String(value ?? '')) || key;
}
