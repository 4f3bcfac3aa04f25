import type { ConnectionType } from './connection';

/** A browser doesn't tell mobile data from other ways: `window.phone.mobileData = true` says so in its place. */
export const connectionType = async (): Promise<ConnectionType> => {
  if (!navigator.onLine) return 'none';
  return (window as { phone?: { mobileData?: boolean } }).phone?.mobileData ? 'mobile' : 'other';
};
