import { getBaseConfig } from '~/core/environment';

/** The picture of an activity; without one of its own, the app's. */
export const coverOf = (path?: string) =>
  path ? { uri: getBaseConfig() + path } : (require('~/images/activity/cover.png') as number);
