import { phone, record } from './recorder.web';

/** Schemes of the apps that the phone has: `phone.otherApps.push('studyapp')` installs one. */
const installed: string[] = (phone.otherApps ??= []);

export async function openWithOtherApp(address: string): Promise<boolean> {
  record('openWithOtherApp', address);
  if (!/^https?:/i.test(address)) return installed.includes(address.split(':')[0]!);
  window.open(address, '_blank', 'noopener');
  return true;
}
