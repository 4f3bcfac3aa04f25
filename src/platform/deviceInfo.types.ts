export interface DeviceInfo {
  /** Version name of the native build, such as "2.1.0". */
  appVersion: string;
  /** Native build number as text, such as "933". */
  buildNumber: string;
  packageId: string;
  systemVersion: string;
}
