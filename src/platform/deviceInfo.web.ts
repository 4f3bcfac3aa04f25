import type { DeviceInfo } from './deviceInfo.types';

// The browser plays the phone with the build that this script shipped with.
export const deviceInfo: DeviceInfo = {
  appVersion: '2.1.0',
  buildNumber: '933',
  packageId: 'org.pavona.app',
  systemVersion: '14',
};

export const scriptAddress = (): string => '';
