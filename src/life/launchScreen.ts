/*
 * Hides the host's splash screen, ignoring any error it throws.
 */
import { host } from '../platform/host';

export function hideLaunchScreen(): void {
  try {
    host.Splash.hide();
  } catch {
    // gone already
  }
}
