import type { LocalMedia } from './api';

/** Of a film's preview, which keeps the film's shape as far as it fits; nothing when the shape isn't known. */
export function filmSize({ width, height }: LocalMedia, windowWidth: number) {
  if (!width || !height) return undefined;
  const shape = width / height;
  if (shape >= 1) return { height: 100, width: shape > 3 ? windowWidth - 32 : 100 * shape };
  return { height: 150, width: shape < 0.3 ? 50 : 150 * shape };
}
