const mark = '@@signedInPart';

/**
 * All that only signed-in users see. In the phone's script it stands in a function of its own, so that starting costs the
 * same however many pages there are: scripts/startFirst.mjs finds it by the mark.
 */
export function signedInPart(): typeof import('./navigator/RootNavigator') {
  (globalThis as Record<string, any>)[mark]?.();
  return require('./navigator/RootNavigator');
}
