/** A notification that the user opened. */
export interface PushTapPayload {
  alertContent?: string;
  /** JSON text of {routeName, extras}, whose `extras` is again JSON text, of {id, content}. */
  extras?: string;
}

/** The phone's push service. It delivers notices while the app is closed, and holds the number at the app's icon. */
export interface PushService {
  /** These replace all tags that the device had. */
  setTags(tags: string[]): void;
  setAlias(alias: string): void;
  deleteAlias(): void;
  /** Names this device to the servers; empty until the service has given it one. */
  getRegistrationId(): Promise<string>;
  setBadge(count: number): void;
  getBadge(): Promise<number>;
  onOpened(listener: (payload: PushTapPayload) => void): void;
  /** From now on opened notifications are delivered, the one that started the app first. */
  scriptLoaded(): void;
  scriptUnloaded(): void;
}
