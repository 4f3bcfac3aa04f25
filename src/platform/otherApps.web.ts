/*
 * Imitates a phone with a few apps installed: web addresses open a new tab, and other schemes
 * succeed only if listed in `installed`.
 */
import { phone, record } from './recorder.web';
import { isPayApp, openPayApp } from './web/payApp';

/** Schemes of the apps that the phone has: `phone.otherApps.push('studyapp')` installs one. */
const installed: string[] = (phone.otherApps ??= ['weixin', 'alipays']);

export async function openWithOtherApp(address: string): Promise<boolean> {
  record('openWithOtherApp', address);
  const scheme = address.split(':')[0]!;
  if (/^https?$/i.test(scheme)) {
    window.open(address, '_blank', 'noopener');
    return true;
  }
  if (!installed.includes(scheme)) return false;
  if (isPayApp(scheme)) openPayApp(address);
  return true;
}
