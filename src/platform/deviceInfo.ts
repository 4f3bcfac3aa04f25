import { NativeModules, Platform } from 'react-native';
import type { DeviceInfo } from './deviceInfo.types';

// Constants that the host's module AppInfo carries; read once, they can't change while the app runs.
const info = (NativeModules.AppInfo?.getConstants?.() ?? NativeModules.AppInfo ?? {}) as Partial<DeviceInfo>;
const text = (value: unknown) => (value === undefined ? '' : String(value));

export const deviceInfo: DeviceInfo = {
  appVersion: text(info.appVersion),
  buildNumber: text(info.buildNumber),
  packageId: text(info.packageId),
  systemVersion: text(info.systemVersion ?? Platform.Version),
};

/** Where the running script was loaded from: a development server, a file of the hot-update service, or the package. */
export const scriptAddress = (): string => text(NativeModules.SourceCode?.getConstants?.().scriptURL);
