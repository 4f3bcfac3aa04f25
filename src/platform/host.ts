/*
 * Gathers the host's native modules in one typed object, where each key is also the name that
 * nativeModule is asked for.
 */
import type { Host } from './host.types';
import { nativeModule } from './nativeModule';

export const host: Host = {
  Splash: nativeModule('Splash'),
  RTModule: nativeModule('RTModule'),
  PermissionModule: nativeModule('PermissionModule'),
  Jump: nativeModule('Jump'),
  DownloadApk: nativeModule('DownloadApk'),
  AssetsLoad: nativeModule('AssetsLoad'),
  RNMeasureText: nativeModule('RNMeasureText'),
};
