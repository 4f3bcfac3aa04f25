import { settings } from '../core/settings';

/** A customer's release writes no log output; a sample build tells whoever tries it out what went wrong. */
export function silenceLog(): void {
  if (__DEV__ || settings.sampleHint) return;
  for (const level of ['log', 'info', 'debug', 'warn', 'error'] as const) console[level] = () => {};
}
