import type { ScaledSize } from 'react-native';
import { getBaseConfig } from '~/core/environment';
import { coverHeight } from '~/theme/window';

/** The picture of an activity; without one of its own, the app's. */
export const coverOf = (path?: string) =>
  path ? { uri: getBaseConfig() + path } : (require('~/images/activity/cover.png') as number);

/** What a replay's tile needs. */
const least = 108;

/** The cover stands still above the tabs: with larger letters it leaves them more room, so that these say when and where. */
export function standingHeight(window: ScaledSize): number {
  const whole = coverHeight(window, 1.92);
  return Math.min(whole, Math.max(least, whole / Math.max(1, window.fontScale)));
}
